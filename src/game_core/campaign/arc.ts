/** One act of the story: a map of points. */
export class Arc {
  /** "arc" and two digits. */
  id: string;
  arcNameKey = "";
  arcDescriptionKey = "";
  iconResId = "";
  backgroundResId = "";
  /** Carried; nothing reads it. */
  chaptersIds: string[] = [];
  /** In map order; the arc starts at the first. */
  pointsUids: string[] = [];

  constructor(id: string) {
    this.id = id;
  }

  getId(): string {
    return this.id;
  }

  getArcNameKey(): string {
    return this.arcNameKey;
  }

  getArcDescriptionKey(): string {
    return this.arcDescriptionKey;
  }

  addChapterId(id: string): void {
    this.chaptersIds.push(id);
  }

  findFinalPointUid(): string | undefined {
    return this.pointsUids.find((uid) => uid.includes("end"));
  }
}
