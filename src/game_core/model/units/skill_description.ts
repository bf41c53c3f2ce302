import { PropertyMap, type PropertyValue } from "../property_map";

/** One passive skill. */
export class SkillDescription {
  uid: string;
  /** Name of the fight's class that performs it. */
  declare className: string;
  /** Absent for a skill without tuning values. */
  declare properties?: PropertyMap;

  constructor(uid: string) {
    this.uid = uid;
  }

  setProperties(map: Map<string, PropertyValue>): void {
    this.properties = new PropertyMap(map);
  }
}
