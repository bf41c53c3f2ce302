/*
 * Poses six units on the playground's pitch, one state for each. Damage, shield and death go
 * through the command queue, while the pending ability and the effect icons are set on the units
 * directly. Units are addressed by side and place, so "left1" is the second hero of the left side;
 * "right0" gets no command and shows the state at rest.
 */
import type { PlayScene } from "#tools/playground/play_scene";
import { openPitch, seconds } from "./testing/open_pitch";

export const scene: PlayScene = {
  title: "Six units: at rest, hit, shielded, about to cast, and dying",
  async open() {
    const pitch = await openPitch();
    const left = ["korvald_base", "zerethan_base", "orveil_base"];
    const right = ["brannoc_base", "nimra_base", "cindra_base"];
    pitch.start(left, right);
    left.forEach((id, index) => void pitch.putUnit(0, index, id));
    right.forEach((id, index) => void pitch.putUnit(1, index, id));
    const { queue } = pitch;
    const hit = { weapon_type: "rangedBullet", dodged: false };
    queue.push("left0", "on_damage_received", { ...hit, health_value: 0.35 });
    queue.push("left0", "show_popup_text", { is_number: true, text: "-1234", style: "physical" });
    queue.push("left1", "on_shield_appeared", {
      value: 3000,
      res_low: "fight:ui/hp_bar/health_bar_full_yellow_4px.png",
      res_top: "fight:ui/hp_bar/health_bar_full_blue_4px.png",
    });
    // Follows the shield's appearance, as there must be a shield before it can lose part of its
    // value.
    queue.push("left1", "on_shield_damage", { health_value: 0.6 });
    pitch.player.getUnit("left2").addPendingAbility("fight:icons/fire");
    pitch.player.getUnit("right1").getStatusBar()?.addEffectIcon("stun", "fight:icons/stun");
    pitch.player.getUnit("right1").getStatusBar()?.addEffectIcon("bleed", "fight:icons/bleed");
    queue.push("right2", "on_death", { weapon_type: "rangedBullet" });
    // Lets the queued commands play for a moment of game time before the page counts as open.
    await seconds(0.2);
  },
};
