/** Whatever the presentation addresses by object id: units, effects, behaviours. */
export abstract class FightObject {
  objectId: string;

  constructor(objectId: string) {
    this.objectId = objectId;
  }
}
