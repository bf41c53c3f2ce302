import { IntMap } from "../../serialization/int_map";
import type { AttackType } from "../enums";
import type { CharacterLevel } from "./character_level";

/** What a hero's character and a mob have in common: levels, abilities, sounds and model. */
export abstract class UnitDescription {
  levels = new IntMap<CharacterLevel>();
  abilitiesIds: string[] = [];
  /** Passive skills; the fight takes the first. */
  skillsIds: string[] = [];
  /** The ability that the unit casts, one of the list; a mob without one never casts. */
  declare primaryAbilityId?: string | null;
  declare attackType?: AttackType;
  /** Attack kind by which the hit sound of its targets is chosen. */
  declare weaponType?: string;
  /** Table of the sounds of this unit being hit. */
  declare soundsTableId?: string;
  /** The sound when damage lands, then that of the weapon. */
  declare attackSoundsResourcesIds: (string | null)[];
  declare meshResourceId?: string;
  declare animationSetId?: string;
  declare skinId?: string;
  declare iconResourceId?: string;
  /** A lasting particle effect and the bone that carries it: both or none. */
  declare effectResourceId?: string | null;
  declare effectBoneAttachment?: string | null;
  /** Carried as the data give it. */
  declare projectiles?: unknown;

  getLevel(levelId: number): CharacterLevel | undefined {
    return this.levels.get(levelId);
  }

  setLevel(level: CharacterLevel): void {
    this.levels.set(level.id, level);
  }

  getAbilitiesIds(): string[] {
    return this.abilitiesIds;
  }

  getSkillsIds(): string[] {
    return this.skillsIds;
  }

  addAbilityId(id: string): void {
    this.abilitiesIds.push(id);
  }

  addSkillId(id: string): void {
    this.skillsIds.push(id);
  }

  setPrimaryAbilityId(id: string): void {
    this.primaryAbilityId = id;
  }

  getAttackType(): AttackType | undefined {
    return this.attackType;
  }

  setAttackType(type: AttackType): AttackType {
    this.attackType = type;
    return type;
  }

  addAttackSoundResourceId(id: string): void {
    this.attackSoundsResourcesIds.push(id);
  }

  getAttackSoundsResourcesIds(): (string | null)[] {
    return this.attackSoundsResourcesIds;
  }

  getMeshResourceId(): string | undefined {
    return this.meshResourceId;
  }

  setMeshResourceId(id: string): void {
    this.meshResourceId = id;
  }

  getAnimationSetId(): string | undefined {
    return this.animationSetId;
  }

  setAnimationSetId(id: string): void {
    this.animationSetId = id;
  }

  getSkinId(): string | undefined {
    return this.skinId;
  }

  setSkinId(id: string): void {
    this.skinId = id;
  }

  getIconResourceId(): string | undefined {
    return this.iconResourceId;
  }

  setIconResourceId(id: string): void {
    this.iconResourceId = id;
  }

  getEffectResourceId(): string | null | undefined {
    return this.effectResourceId;
  }

  setEffectResourceId(id: string): void {
    this.effectResourceId = id;
  }

  getEffectBoneAttachment(): string | null | undefined {
    return this.effectBoneAttachment;
  }

  setEffectBoneAttachment(id: string): void {
    this.effectBoneAttachment = id;
  }
}
