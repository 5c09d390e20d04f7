import { effects } from '#core/effects';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import { type BaseRoleInfo, BaseRoleList } from '#data/tables';
import type { Node } from '#engine/Node';
import type { HeroHeadItem, HeroListVO } from '#modules/battle/api';
import { isFree } from '#modules/heroes/api';
import { HeroRows } from './HeroRows';
import { type Shown, XuyuanDisplace } from './XuyuanDisplace';
import type { XuyuanView } from './XuyuanView';

/** Where the feet of both heroes are: who is changed, and whom he becomes. */
const FEET = { selectRole: 155, displaceRole: 472 } as const;
const FEET_Y = 457;
/** Lights play at the heroes' hearts. */
const HEART = 50;
const GONE = 500;

/** One way to change a hero: a tab of the page with the player's heroes. */
export interface HeroArt {
  /** Whom it can change. */
  lists(role: BaseRoleInfo): boolean;
  /** Says so while the player has none of them. */
  readonly none: number;
  /** What it does, as long as nobody is chosen. */
  readonly about: number;
  /** Nobody is chosen: at first, and once it is done. */
  begin(): void;
  /** False while nobody else may be chosen. */
  readonly isOpen: boolean;
  choose(hero: HeroListVO): void;
  /** Others are owned or busy now. */
  refresh?(): void;
  /** Another tab comes, or the screen closes. */
  end?(): void;
}

/** The list of the player's heroes, and the chosen one beside what he becomes. */
export class HeroPage {
  readonly rows: HeroRows;
  art: HeroArt | null = null;
  hero: HeroListVO | null = null;
  selectRole: XuyuanDisplace | null = null;
  displaceRole: XuyuanDisplace | null = null;
  /** The player's heroes have changed while one of them was being changed here. */
  private isStale = false;

  constructor(private readonly view: XuyuanView) {
    this.rows = new HeroRows(view.heroList, view.zhihuanScr, view.notHasTen);
  }

  /** Only these of what belongs to single tabs are there. */
  show(...parts: Node[]): void {
    const { view } = this;
    const buttons = [view.zhihuanBtn, view.saveZhihuanBtn, view.cancelZhihuanBtn, view.exchangeBtn, view.heroBackBtn];
    for (const part of [...buttons, view.allHeroBtn, view.selectG, view.heroBackG, view.zhihuanDesTxt])
      part.visible = parts.includes(part);
  }

  enter(art: HeroArt): void {
    this.clear();
    this.art = art;
    this.view.notHasTen.titleMsg = art.none;
    this.view.zhihuanDesTxt.msg = art.about;
    this.rows.initHeroList((role) => art.lists(role));
    art.begin();
  }

  // Who is chosen

  /** A row was tapped. Those of other screens say so by the same event. */
  readonly changeHero = ({ vo }: HeroHeadItem): void => {
    const { art, view, hero } = this;
    if (!vo || !art || this.rows.find(vo.uid) !== vo || !art.isOpen || view.proxy.isChanging) return;
    if (vo.uid === hero?.uid) return;
    if (this.selectRole) this.selectRole.visible = false;
    this.flash(effects.blueBlossom, 'selectRole');
    this.teamAddHero(vo);
  };
  private teamAddHero(hero: HeroListVO): void {
    this.take(hero);
    this.art?.choose(hero);
  }
  take(hero: HeroListVO): void {
    this.hero = hero;
    this.rows.mark(hero.uid);
  }
  /** Nobody is chosen any more. Whoever stands on a pedestal leaves it in a while. */
  leave(ms = GONE): void {
    this.hero = null;
    this.rows.mark('');
    const hide = (): void => {
      if (!this.hero) for (const card of [this.selectRole, this.displaceRole]) if (card) card.visible = false;
    };
    if (ms) this.view.later(ms, hide);
    else hide();
    this.art?.begin();
  }
  get heroInfo(): BaseRoleInfo | undefined {
    return BaseRoleList.getInfo(this.hero?.heroId ?? 0);
  }
  /** Whether the chosen hero can be changed now; says what he is busy with. */
  isHeroFree(): boolean {
    const { hero } = this;
    if (!hero) return false;
    if (isFree(Number(hero.uid))) return true;
    App.HeroData.loctedAlert(hero.uid);
    return false;
  }

  // The pedestals

  card(side: keyof typeof FEET): XuyuanDisplace {
    const known = this[side];
    if (known) return known;
    const card = this.view.roleC.addChild(ObjectPool.pop<XuyuanDisplace>('XuyuanDisplace'));
    Object.assign(card, { x: FEET[side], y: FEET_Y });
    card.init();
    return (this[side] = card);
  }
  /** As the chosen hero is, but with another role. */
  get shown(): Shown | null {
    return this.hero && { heroId: this.hero.heroId, level: this.hero.level, uid: this.hero.uid };
  }
  flash(name: string, side: keyof typeof FEET): void {
    const light = new UIEffect(name, 1);
    this.view.roleC.addChild(Object.assign(light, { x: FEET[side], y: FEET_Y - HEART }));
  }

  // The player's heroes

  /** Their list has come anew. While one of them is being changed, the answer comes first. */
  readonly heroesChanged = (): void => {
    this.isStale = true;
    this.settle();
  };
  readonly settle = (): void => {
    const { art, hero, view } = this;
    if (!this.isStale || !art || view.proxy.isChanging) return;
    this.isStale = false;
    this.rows.refresh();
    const now = hero && this.rows.find(hero.uid);
    if (now) this.hero = now;
    else if (hero) this.leave(0);
    art.refresh?.();
  };
  readonly heroLocked = (): void => {
    this.rows.redraw();
    this.art?.refresh?.();
  };

  clear(): void {
    this.art?.end?.();
    this.art = this.hero = null;
    this.isStale = false;
    GlobalData.removeGroupChildren(this.view.roleC);
    this.selectRole = this.displaceRole = null;
  }
  close(): void {
    this.clear();
    this.rows.clear();
  }
}
