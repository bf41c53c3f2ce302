/** Whatever the presentation addresses by object id: units, effects, behaviours. */
export abstract class FightObject {
  /** Its address on the screen, which the parts of a boss share: units are compared by identity. */
  objectId: string;

  constructor(objectId: string) {
    this.objectId = objectId;
  }
}
