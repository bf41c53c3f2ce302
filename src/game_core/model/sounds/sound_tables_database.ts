// What a unit's body sounds like when it is hit, by the attacker's kind of attack.

export type SoundsTable = Map<string, string>;

const FLESH = {
  meleeWeapon: "audio:hitBluntOnFlesh",
  rangedBullet: "audio:hitBulletOnFlesh",
  magicBlast: "audio:hitMagicOnFlesh",
  plasma: "audio:hitEnergyOnFlesh",
};

const METAL = {
  meleeWeapon: "audio:hitBladeOnMetal",
  rangedBullet: "audio:hitBulletOnMetal",
  magicBlast: "audio:hitMagicOnMetal",
  // The file's name has a space.
  meleeUnarmed: "audio:hitUnarmedOnMetal v2",
  plasma: "audio:hitEnergyOnMetal",
};

/** Material of each body, and its own voice for all other attacks. */
const BODIES: Readonly<Record<string, readonly [Readonly<Record<string, string>>, string]>> = {
  fleshDaemon: [FLESH, "audio:hitDaemon"],
  fleshHuman: [FLESH, "audio:hitMan_3"],
  fleshHumanWoman: [FLESH, "audio:hitWoman"],
  metalHuman: [METAL, "audio:hitMan_3"],
  fleshDog: [FLESH, "audio:hitDog"],
  fleshPoloz: [FLESH, "audio:hitDefaultPoloz"],
  metalPoloz: [METAL, "audio:hitPoloz"],
  metalRobot: [METAL, "audio:hitDefaultPolozScorpions"],
  oskelt: [METAL, "audio:hitDefaultPolozoskelt"],
};

export class SoundTablesDatabase {
  /** A new table at every call, empty for a body that is not known. */
  getSoundsTable(tableId: string | undefined): SoundsTable {
    if (tableId === undefined || !Object.hasOwn(BODIES, tableId)) return new Map();
    const [material, voice] = BODIES[tableId]!;
    const voiced = { default: voice, meleeUnarmed: voice, throwingWeapon: voice };
    return new Map(Object.entries({ ...voiced, ...material }));
  }
}
