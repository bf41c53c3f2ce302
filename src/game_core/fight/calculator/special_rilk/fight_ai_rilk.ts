/*
 * Two guest fights that differ only in line-up: one hero in slot 2, or the same hero with a second
 * in slot 1.
 */
import { FightAIGuestHeroes } from "../generic/fight_ai_guest_heroes";

export class FightAIRilk01 extends FightAIGuestHeroes {
  protected readonly guests = [{ heroId: "rilk_base", levelId: 16, slot: 2 }];
}

export class FightAIRilk02 extends FightAIGuestHeroes {
  protected readonly guests = [
    { heroId: "rilk_base", levelId: 16, slot: 2 },
    { heroId: "solvane_base", levelId: 14, slot: 1 },
  ];
}
