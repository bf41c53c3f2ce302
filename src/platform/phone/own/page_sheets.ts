// The phone's sheets as a plain box over the game, in which a person agrees, cancels or lets it fail.
import type { Device } from "./device";
import { type SheetAnswer, SheetQueue, type Sheets } from "./sheets";

const TEXTS = {
  en: { cancel: "Cancel", fail: "Let it fail" },
  ru: { cancel: "Отмена", fail: "Вызвать сбой" },
};

export function pageSheets(holder: HTMLElement, language: Device["language"]): Sheets {
  const queue = new SheetQueue(({ kind, title, text, agree }) => {
    const box = document.createElement("dialog");
    box.className = "pay_box phone_sheet";
    box.dataset.kind = kind;
    box.append(element("h2", title), element("p", text));
    // Stays "cancel" when the dialog closes without a button, as on Escape.
    let chosen: SheetAnswer = "cancel";
    const labels = { agree, ...TEXTS[language] };
    for (const answer of ["agree", "cancel", "fail"] as const) {
      const button = Object.assign(element("button", labels[answer]), { value: answer });
      button.addEventListener("click", () => {
        chosen = answer;
        box.close();
      });
      box.append(button);
    }
    // Buttons and Escape both end here, so a sheet gets one answer. The box goes first, because
    // `queue.answer` may open the next sheet before it returns.
    box.addEventListener("close", () => {
      box.remove();
      queue.answer(chosen);
    });
    // `showModal` throws for an element outside the document, so the box is put in before it
    // opens.
    holder.append(box);
    box.showModal();
  });
  return queue;
}

function element(tag: string, text: string): HTMLElement {
  return Object.assign(document.createElement(tag), { textContent: text });
}
