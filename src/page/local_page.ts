// What a portal's page would say about its player, and a small box to pay in that takes no real money.
const locale = navigator.language.startsWith("ru") ? "ru" : "en";
const TEXTS = {
  en: { note: "This game runs on your own machine: nothing is charged.", pay: "Pay", no: "Cancel" },
  ru: { note: "Игра идёт на вашей машине: деньги не списываются.", pay: "Оплатить", no: "Отмена" },
}[locale];

type OrderCallback = (orderId: string) => void;

const callbacks = new Map<string, OrderCallback>();

/** The calls that the game makes of the portal around it. */
const portal = {
  isLocal: true,

  addCallback(name: string, callback: OrderCallback): void {
    callbacks.set(name, callback);
  },

  callMethod(name: string, orderId: string, price: string): void {
    if (name !== "showOrderBox") return;
    const outcome = askToPay(price).then((agrees) =>
      agrees ? pay(orderId) : ("onOrderCancel" as const),
    );
    outcome.then((callback) => callbacks.get(callback)?.(orderId));
  },
};

async function pay(orderId: string): Promise<"onOrderSuccess" | "onOrderFailure"> {
  const request = { method: "POST", body: JSON.stringify({ orderId }) };
  const headers = { "Content-Type": "application/json" };
  const answer = await fetch("/game/dev/pay", { ...request, headers }).catch(() => undefined);
  return answer?.ok ? "onOrderSuccess" : "onOrderFailure";
}

function askToPay(price: string): Promise<boolean> {
  const box = document.createElement("dialog");
  box.className = "pay_box";
  const text = document.createElement("p");
  text.textContent = `${price}. ${TEXTS.note}`;
  const button = (label: string, value: string) => {
    const made = document.createElement("button");
    made.textContent = label;
    made.addEventListener("click", () => box.close(value));
    return made;
  };
  box.append(text, button(TEXTS.pay, "pay"), button(TEXTS.no, "cancel"));
  // Within the game's element, or it would not be seen in full screen.
  document.getElementById("gameCanvas")?.append(box);
  box.showModal();
  return new Promise((resolve) => {
    box.addEventListener("close", () => {
      box.remove();
      resolve(box.returnValue === "pay");
    });
  });
}

Object.assign(window, {
  profile: { platform: "local", name: "Player", uid: "", token: "", avatar_url: "", locale },
  portal,
});
