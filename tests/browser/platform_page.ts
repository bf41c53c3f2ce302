// Runs in the page of platform.test.ts: a game with listeners that write down what reaches them.
import { ColorLayer } from "#platform/nodes/color_layer";
import { Scene } from "#platform/nodes/scene";
import { platform, startPlatform } from "#platform/platform";
import { TextBox } from "#platform/text/text_box";

/**
 * What the tests may ask of the page. Answers travel out of the browser, so they have to be plain
 * values.
 */
export interface Probe {
  /**
   * One line for each event in order of arrival; the tests compare the exact words.
   */
  told: string[];
  /** From the latest beginning of a touch until it was heard of. */
  latestDelayMs: number;
  removeBox(): void;
  addBox(): void;
  fullScreen(): void;
  /** Whether the page can be, and whether it is. */
  askFullScreen(): [boolean, boolean];
  /** Asks for the music that is on, and for one blow on three. */
  soundAgain(): void;
}

/**
 * Builds a silent WAV file, a header of 44 bytes and then one byte a sample, and gives an address
 * for it. For 3 s that is 24000 samples and 24044 bytes. The tests tell sounds apart by their
 * length.
 */
function soundFile(seconds: number): string {
  const rate = 8000;
  const samples = rate * seconds;
  const view = new DataView(new ArrayBuffer(44 + samples));
  const write = (at: number, text: string) =>
    [...text].forEach((letter, index) => {
      view.setUint8(at + index, letter.charCodeAt(0));
    });
  write(0, "RIFF");
  // The size of what follows these first 8 bytes, so 44 - 8 = 36 and the samples. The numbers are
  // little-endian, hence the true.
  view.setUint32(4, 36 + samples, true);
  write(8, "WAVEfmt ");
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true);
  view.setUint16(22, 1, true);
  view.setUint32(24, rate, true);
  view.setUint32(28, rate, true);
  view.setUint16(32, 1, true);
  view.setUint16(34, 8, true);
  write(36, "data");
  view.setUint32(40, samples, true);
  // Samples of 8 bits are unsigned, so silence is the middle, 128, and not 0.
  for (let at = 44; at < view.byteLength; at += 1) view.setUint8(at, 128);
  return URL.createObjectURL(new Blob([view.buffer]));
}

const told: string[] = [];
const start = AudioBufferSourceNode.prototype.start;
// Replaced before the platform starts, so that no sound escapes the log. The true start runs
// first, with the same node and arguments.
AudioBufferSourceNode.prototype.start = function (this: AudioBufferSourceNode, ...when) {
  start.apply(this, when);
  const { context, buffer } = this;
  console.log(`sound of ${Math.round(buffer?.duration ?? 0)} s, ${context.state}`);
  // Each start adds a listener to its context, so the number of "sound running" lines is the
  // number of sounds started before the change.
  context.addEventListener("statechange", () => console.log(`sound ${context.state}`));
};
const stop = AudioBufferSourceNode.prototype.stop;
// This line too begins with "sound", so a stop that a test does not expect breaks its list.
AudioBufferSourceNode.prototype.stop = function (this: AudioBufferSourceNode, ...when) {
  stop.apply(this, when);
  console.log("sound stopped");
};
/**
 * Kept, because soundFile makes a new address at each call, and asking again for the same music
 * takes the same address.
 */
const music = soundFile(3);
const blow = soundFile(2);

await startPlatform(document.getElementById("gameCanvas")!);
platform.view.setDesignResolution(1024, 768);
const scene = new Scene();
scene.addChild(new ColorLayer({ r: 40, g: 87, b: 207, a: 255 }));
const box = new TextBox({ width: 300, height: 40 });
box.setPosition(362, 400);
box.maxLength = 30;
box.onTextChanged = (text) => told.push(`text ${text.length}`);
box.onReturn = (text) => told.push(`return ${text.length}`);
scene.addChild(box);
platform.director.runScene(scene);

const place = ({ x, y }: { x: number; y: number }) => `${Math.round(x)} ${Math.round(y)}`;
platform.input.addListener(
  {
    kind: "touch",
    onTouchBegan: (touch) => {
      // probe is declared further down, which is fine: no event can come in before the module has
      // run to its end.
      probe.latestDelayMs = platform.now() - touch.time;
      // push gives the new length, at least 1, so the answer is true for every touch.
      return told.push(`began ${place(touch.getLocation())}`) > 0;
    },
    onTouchMoved: (touch) => told.push(`moved by ${place(touch.getDelta())}`),
    onTouchEnded: (touch) => {
      const { x, y } = touch.getLocation();
      // For an end below the picture the exact depth is left out, so tests need not know it.
      told.push(y < 0 ? `ended ${x} far below` : `ended ${place({ x, y })}`);
    },
  },
  scene,
);
platform.input.addListener(
  { kind: "wheel", onMouseScroll: (event) => told.push(`wheel ${event.scrollY}`) },
  scene,
);
platform.input.addListener(
  {
    kind: "keys",
    onKeyPressed: (key) => told.push(`${key} down`),
    onKeyReleased: (key) => told.push(`${key} up`),
  },
  scene,
);

const probe: Probe = {
  told,
  latestDelayMs: 0,
  // The variable holds on to the box, so addBox puts back the same one, with its text and
  // handlers.
  removeBox: () => box.removeFromParent(),
  addBox: () => scene.addChild(box),
  fullScreen: () => platform.host.requestFullScreen(() => told.push("full screen")),
  askFullScreen: () => [platform.host.canBeFullScreen(), platform.host.isFullScreen()],
  soundAgain: () => {
    platform.audio.playMusic(music, true);
    for (let hit = 0; hit < 3; hit++) platform.audio.playEffect(blow);
  },
};
// A module's constants are not global; the tests' functions find probe only through the window.
Object.assign(window, { probe });

// Asked for before any touch. A test that asked would count as the player's gesture.
platform.audio.playMusic(soundFile(1), true);
// Comes while the first music can hardly have loaded, so the later request has to win.
platform.audio.playMusic(music, true);
platform.audio.playEffect(undefined);
// Must stay last: the tests take this line as the sign that listeners and probe are in place.
console.log("open");
