// Numbers and names shared by the fight's files; `Calculator` offers them to everybody else.

export const MaxRage = 100;
/** The player's side. */
export const PartyLeft = 0;
export const PartyRight = 1;
export const MaxNumberOfConsumables = 3;
/** Object id of the presentation's command player. */
export const PlayerObjectID = "player";
/** Slots of each party. */
export const FieldSize = 3;
/** The slot of the enemy party in which a boss stands; others fight in the slots beside it. */
export const BossSlot = 2;
