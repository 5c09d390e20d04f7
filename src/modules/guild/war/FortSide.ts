import type { Cleanup } from '#core/Cleanup';
import { objDiff } from '#core/objDiff';
import { pause } from '#core/taps';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';
import type { GB_FightPlayerVo } from './GB_FightVo';
import { GuildBattleUnit, MIDDLE, THEIRS } from './GuildBattleUnit';

/** Where a fort's foot stands in its picture. */
const FOOT = { x: 80, y: 142 };
/** A finger that moves farther drags; taps that follow sooner are the same one, in milliseconds. */
const [STILL, GUARD] = [2, 300];

/** What a fight may have changed about a fighter. */
const changing = [
  ...(['mTxid', 'mLevel', 'mCombat', 'mAtkArr', 'mDefArr', 'mAtkTime', 'mDefTime', 'mHeros', 'mCanBeat'] as const),
  ...(['mRoundType', 'mIsOb', 'mScore', 'mBeAtkTime', 'mChariotID'] as const),
];

const fortAt = (target: unknown): GuildBattleUnit | null => {
  for (let at = target as Node | null; at; at = at.parent) if (at instanceof GuildBattleUnit) return at;
  return null;
};

/** The forts of one guild on the war's map. */
export class FortSide {
  /** The next drawing only changes what is different. */
  isRefresh = false;
  private readonly units: GuildBattleUnit[];
  private began: { x: number; y: number } | null = null;
  private readonly mayTap = pause(GUARD);

  constructor(
    private readonly box: Group,
    /** 1 ours, 2 theirs. */
    readonly type: number,
    places: readonly (readonly [x: number, y: number])[],
  ) {
    this.units = places.map(([x, y]) => {
      const place = { x: x - FOOT.x + MIDDLE.x, y: y - FOOT.y + MIDDLE.y, originX: MIDDLE.x, originY: MIDDLE.y };
      return box.addChild(Object.assign(new GuildBattleUnit(), place, { type }));
    });
  }

  clear(): void {
    this.isRefresh = false;
    this.show([]);
  }
  dispose(): void {
    for (const unit of this.units) unit.dispose();
  }

  draw(team: readonly GB_FightPlayerVo[]): void {
    if (this.isRefresh) this.update(team);
    else this.show(team);
    this.isRefresh = false;
  }

  private show(team: readonly GB_FightPlayerVo[]): void {
    this.units.forEach((unit, at) => {
      unit.init(at + 1);
      unit.setVo(team[at] ?? null);
    });
  }

  private update(team: readonly GB_FightPlayerVo[]): void {
    for (const unit of this.units) {
      const { vo } = unit;
      const now = vo && team.find((one) => one.mIndex === vo.mIndex && one.mUid === vo.mUid);
      if (!now || objDiff(vo, now)) continue;
      for (const field of changing) Object.assign(vo, { [field]: now[field] });
      unit.setVo(vo, this.type === THEIRS);
    }
  }

  /** `tapped` hears who is in the fort, if anybody. */
  listen(whileOpen: Cleanup, tapped: (vo: GB_FightPlayerVo | null) => void): void {
    const begin = ({ target, stageX: x, stageY: y }: TouchEvent): void => {
      const fort = fortAt(target);
      this.began = fort && { x, y };
      fort?.press();
    };
    const end = ({ target, stageX, stageY }: TouchEvent): void => {
      const { began } = this;
      const fort = fortAt(target);
      if (!fort || !began || Math.hypot(stageX - began.x, stageY - began.y) > STILL) return;
      if (this.mayTap()) tapped(fort.vo);
    };
    this.box.addEventListener(TouchEvent.BEGIN, begin);
    this.box.addEventListener(TouchEvent.END, end);
    whileOpen.add(() => {
      this.box.removeEventListener(TouchEvent.BEGIN, begin);
      this.box.removeEventListener(TouchEvent.END, end);
    });
  }
}
