/*
 * Sets three units against three and keeps both sides attacking until the pitch stops. Each round
 * queues two attacks and waits for the queue to empty before the next.
 */
import type { PlayScene } from "#tools/playground/play_scene";
import { openPitch, seconds } from "./testing/open_pitch";
import { pushAttack } from "./testing/play_commands";

/** One for each way to attack: sparks, shots, blows and flames. */
const ATTACKERS = ["korvald_base", "zerethan_base", "marit_base", "brannoc_base", "tessk_base"];

export const scene: PlayScene = {
  title: "Attacks of every kind, from both sides, for ever",
  async open() {
    const pitch = await openPitch();
    const [left, right] = [ATTACKERS.slice(0, 3), ["nimra_base", ...ATTACKERS.slice(3)]];
    pitch.start(left, right);
    left.forEach((id, index) => void pitch.putUnit(0, index, id));
    right.forEach((id, index) => void pitch.putUnit(1, index, id));
    const play = async () => {
      let round = 0;
      do {
        // In round 2, left2 attacks right0, and right2 attacks left2.
        pushAttack(pitch, `left${round}`, `right${(round + 1) % 3}`);
        pushAttack(pitch, `right${round}`, `left${round}`);
        round = (round + 1) % 3;
        // Pauses at least once a round, so the loop cannot block the page even when the queue is
        // empty.
        do await seconds(0.1);
        while (pitch.queue.length > 0);
      } while (pitch.isRunning());
    };
    void play();
  },
};
