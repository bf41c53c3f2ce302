// The menu over the halted fight: leave, go on, sound.
import type { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Frame } from "#engine/ui/frame";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import { CreateAudioToggle } from "../../../client/ui/buttons/audio_toggle";

/**
 * The buttons do nothing but notify the two events that the caller passes in, so pausing, closing
 * and leaving stay with the listeners. Each call builds a new widget, which the caller attaches
 * and later removes.
 */
export function makeFightScenePauseMenu(quit: Event, back: Event): Widget {
  const menu = loadLayout("ui:fight/fight_scene/fight_menu.json");
  menu.requireChild("btn_quit", Button).onClicked.connect(() => quit.notify());
  menu.requireChild("btn_back", Button).onClicked.connect(() => back.notify());
  const holder = menu.requireChild("audio_holder", Widget);
  const toggle = CreateAudioToggle();
  toggle.setSizePolicy(SizePolicy.Fixed);
  // The size comes from the place that the layout keeps for the toggle.
  toggle.setSize(holder.getWidth(), holder.getHeight());
  holder.addChild(toggle);

  const mask = new Frame();
  mask.setName("pause_mask");
  mask.setBitmap("textures:ui/frames/fr_modal_transparent00.png");
  // Here 1vw and 1vh stand for the whole width and height.
  mask.setSize("1vw", "1vh");
  mask.setSizePolicy(SizePolicy.Maximum);

  const widget = new Widget();
  // The mask goes in first, so that the menu lies above it.
  for (const part of [mask, menu]) widget.addChild(part);
  return widget;
}
