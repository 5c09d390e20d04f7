import { App } from '#core/App';
import { ViewConst } from '#data/ViewConst';
import type { Group } from '#engine/Group';
import type { Picture } from '#engine/Picture';
import { TouchEvent } from '#engine/touch';
import { HeroHeadItem, type HeroListVO, LineupAura, monster, petArt } from '#modules/battle/api';

/** Where six heads stand, and how large they are. */
export interface StripPlaces {
  at: readonly (readonly [x: number, y: number])[];
  scale: number;
}

/** What a layout needs to show a team; `stripParts` lays them out in one line. */
export interface StripParts {
  headC: Group;
  buffGroup: Group;
  buff0: Picture;
  buff1: Picture;
  buff2: Picture;
  buff3: Picture;
  buff4: Picture;
  buff5: Picture;
  buff_on: Picture;
  /** The light of a whole aura. */
  auraC: Group;
  petImg: Picture;
}

/** A hero of whom only his role and level are told; nobody without a role. */
export const fighter = (role: number | undefined, level = 1): HeroListVO | null =>
  role ? monster({ heroId: Number(role), level: Number(level), type: 2 }) : null;

/**
 * A team as the windows of the arenas show it: up to six heroes, the elements of their aura, and their pet. It draws into
 * the parts of a row or a window:
 *
 * ```ts
 * private readonly strip = new LineupStrip(this, { at: ArenaUtil.ZD_LINE_UP_POS, scale: 0.63 });
 * this.strip.show(member.th.map(({ ra, rc }) => fighter(ra, rc)), member.tc);
 * ```
 */
export class LineupStrip {
  readonly heads: readonly HeroHeadItem[];
  private readonly aura: LineupAura;

  constructor(
    private readonly parts: StripParts,
    { at, scale }: StripPlaces,
  ) {
    this.heads = at.map(([x, y]) =>
      parts.headC.addChild(Object.assign(new HeroHeadItem(), { x, y, scaleX: scale, scaleY: scale })),
    );
    const { buff0, buff1, buff2, buff3, buff4, buff5 } = parts;
    this.aura = new LineupAura([buff0, buff1, buff2, buff3, buff4, buff5], parts.auraC);
    parts.buffGroup.addEventListener(TouchEvent.TAP, this.explain, this);
    this.show([]);
  }

  /** By place; an empty one has nobody. */
  show(heroes: readonly (HeroListVO | null | undefined)[], pet = 0): void {
    this.heads.forEach((head, at) => {
      head.data = heroes[at] ?? null;
      if (!head.data) head.hide();
    });
    this.drawAura();
    this.showPet(pet);
  }

  drawAura(): void {
    this.parts.buff_on.visible = this.aura.draw(this.heads).every((element) => element);
  }

  showPet(pet: number): void {
    this.parts.petImg.source = petArt(pet);
    for (const head of this.heads) if (head.data) head.showPetEff(0, pet);
  }

  private explain(): void {
    App.ViewManager.open(ViewConst.LineupGuanghuanView, this.heads);
  }

  /** For a row that goes, or at the closing of its window: nothing moves or is held any more. */
  dispose(): void {
    this.parts.buffGroup.removeEventListener(TouchEvent.TAP, this.explain, this);
    this.aura.dispose();
    for (const head of this.heads) head.dispose();
    this.parts.headC.removeChildren();
  }
}
