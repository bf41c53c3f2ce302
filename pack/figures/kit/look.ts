// The colours of one figure. Parts name them by use, so that one drawing serves every people.

import { darker, type Hex, mix } from "../../art/colour";

export interface Look {
  /** Dominant colour: cloth, paint, shell. */
  main: Hex;
  second: Hex;
  metal: Hex;
  /** Edges, buckles, ornaments. */
  trim: Hex;
  skin: Hex;
  leather: Hex;
  hair: Hex;
  /** Lamps, crystals, burning eyes. */
  glow: Hex;
  gem: Hex;
  cape: Hex;
  /** Suit below the armour. */
  under: Hex;
  bone: Hex;
  blade: Hex;
  /** Eyes without iris burn in this colour. */
  burning?: Hex;
  /** Crystals of this colour grow out of the body. */
  infection?: Hex;
}

const GOLD: Hex = "#f0ab2a";

export function lookOf(colours: Partial<Look> & { main: Hex }): Look {
  const metal = colours.metal ?? "#b4c6e4";
  return {
    second: "#e8d6b0",
    metal,
    trim: GOLD,
    skin: "#f2b48a",
    leather: "#6e3f28",
    hair: "#5b331d",
    glow: "#7fe6ff",
    gem: "#e0353f",
    cape: colours.main,
    under: "#4a5578",
    bone: "#efe4cc",
    blade: metal,
    ...colours,
  };
}

/** Dark doubles of heroes: their colours drowned in night, with a cold glow that no place of theirs has. */
export function darkLook(look: Look): Look {
  const night = (colour: Hex) => darker(colour, 0.45);
  return {
    ...look,
    main: night(look.main),
    second: night(look.second),
    metal: "#3c4650",
    trim: "#4af0c8",
    skin: "#d4e6e2",
    hair: "#16242a",
    leather: night(look.leather),
    glow: "#5affd8",
    gem: "#2ae0b8",
    cape: "#12464a",
    under: "#141e24",
    blade: "#9ad8d0",
    burning: "#3affd0",
  };
}

const CRYSTAL: Hex = "#ff5ae0";

/** Enemies eaten by the crystal sickness: ashen flesh, which stands out from their purple places, magenta crystals and eyes. */
export function infectedLook(look: Look): Look {
  return {
    ...look,
    main: mix(look.main, "#3f7f80", 0.5),
    second: mix(look.second, "#e0f0e0", 0.4),
    skin: mix(look.skin, "#b4e4d0", 0.8),
    hair: mix(look.hair, "#3f7f80", 0.5),
    cape: mix(look.cape, "#3f7f80", 0.5),
    glow: CRYSTAL,
    burning: CRYSTAL,
    infection: CRYSTAL,
  };
}
