import type { Widget } from "#engine/ui/widget";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { HeroFigure } from "../../../client/ui/heroes/hero_figure";

/** The team as it stands in the mission's place, a hero in each box. */
export class TeamFigures {
  private readonly stands: { box: Widget; figure: HeroFigure; hero?: PlayerHero | undefined }[];

  constructor(boxes: readonly Widget[]) {
    this.stands = boxes.map((box) => ({ box, figure: new HeroFigure(box) }));
  }

  /** A hero who stays keeps his figure; one who is alone takes the middle. */
  show(team: readonly PlayerHero[]): void {
    const heroes = team.length === 1 ? [undefined, ...team] : team;
    this.stands.forEach((stand, index) => {
      const hero = heroes[index];
      stand.box.setHidden(!hero);
      if (!hero) stand.figure.clear();
      else if (hero !== stand.hero) stand.figure.show(hero);
      stand.hero = hero;
    });
  }
}
