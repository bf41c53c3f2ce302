// The chapters into which acts were cut before they had maps. Our data hold none, but a text may name them:
// such records keep whatever fields it gives.
import { addEntry } from "../model/databases/add_entry";

export class Chapter {
  declare id: string;
}

export class ChapterPoint {
  declare id: string;
}

export class ChapterPointIcons {}

export class ChapterState {}

export class PointConnection {}

export class ChapterDatabase {
  map = new Map<string, Chapter>();

  add(chapter: Chapter): void {
    addEntry(this.map, chapter.id, chapter, "ChapterDatabase", "chapter");
  }

  getChapter(id: string): Chapter | undefined {
    return this.map.get(id);
  }
}

export class ChapterPointDatabase {
  map = new Map<string, ChapterPoint>();

  add(point: ChapterPoint): void {
    addEntry(this.map, point.id, point, "ChapterPointDatabase", "point");
  }

  getChapterPoint(id: string): ChapterPoint | undefined {
    return this.map.get(id);
  }
}
