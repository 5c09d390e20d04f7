import { onTap } from '#core/taps';
import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import { ChildPanel } from '#core/ComponentBase';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import type { HeroVo } from '#data/HeroVo';
import { BaseRoleList, BaseRoleStepList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { say } from '#ui/alerts/say';
import type { HeroInfoController } from '#modules/heroes/info/HeroInfoController';
import { NEEDED_LEVEL } from '#data/starMaterials';
import { MaterialSlots } from './MaterialSlots';
import type { HeroStarUpgradeSkin } from './StarSkins';
import { changedSkills, drawGain, drawSkill, drawStarGains, drawStars } from './drawing';
import { needsOf } from './slots';
import { drawStarCost, starPrice, stones } from './starPrice';

export interface HeroStarUpgradePanel extends Parts<typeof HeroStarUpgradeSkin> {}

/** Raises a hero of six to nine stars: other heroes are spent for the next one. */
export class HeroStarUpgradePanel extends ChildPanel<HeroInfoController> {
  vo: HeroVo | null = null;
  c_urid = 0;
  /** The stars that were drawn. */
  c_role_quality = 0;
  readonly slots: MaterialSlots;
  private readonly cleanup = new Cleanup(this);

  constructor(controller: HeroInfoController) {
    super(controller);
    this.skinName = 'HeroStarUpgradeSkin';
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0, takesTouch: false });
    this.slots = new MaterialSlots(this.slotC, (cell) => this.slots.openPicker(cell));
    this.slots.listen(this.cleanup);
    onTap(this.starBtn, () => this.mbtnHandler(), 300);
    this.cleanup.event(GameEvent.BAG_DATA_UPDATE, () => this.vo && drawStarCost(this, this.c_role_quality));
  }

  initView(): void {
    drawStars(this.starC1, 0);
    drawStars(this.starC2, 0);
  }

  updateView(hero: HeroVo): void {
    const role = BaseRoleList.getInfo(hero.role_id);
    if (!role) return;
    const next = BaseRoleList.getInfo(role.next_role_id);
    const { role_quality: quality } = role;
    Object.assign(this, { vo: hero, c_urid: hero.urid, c_role_quality: quality });
    drawStars(this.starC1, quality);
    drawStars(this.starC2, next?.role_quality ?? 0);
    const [before, after] = changedSkills(role, next);
    drawSkill(this.skillC1, before);
    drawSkill(this.skillC2, after);
    drawStarGains(hero, this.healthTxt, this.attackTxt);
    drawGain(this.levelTxt, words.levelCap23044, BaseRoleStepList.GetLvMaxByQuality(quality + 1));
    drawStarCost(this, quality);
    this.slots.show(hero, quality < 10 ? needsOf(role) : []);
  }

  private mbtnHandler(): void {
    const { vo, c_urid: urid, c_role_quality: quality, slots } = this;
    const proxy = this._controller?.proxy;
    if (!vo || !proxy) return;
    const listed = BaseRoleList.getInfo(App.HeroData.memberList[urid]?.role_id ?? 0)?.role_quality;
    if (vo.level < NEEDED_LEVEL) say(words.raiseThisHeroTo190152);
    else if (!slots.isReady()) say(words.chooseEnoughHeroesFor23042);
    else if (listed !== undefined && listed !== quality) proxy.roleInfoRequst(urid);
    else if (stones() < starPrice(quality)) say(words.notEnoughTierStones190153);
    else proxy.req10637(urid, slots.attr);
  }

  override dispose(): void {
    this.cleanup.run();
    this.vo = null;
    for (const place of [this.skillC1, this.skillC2]) GlobalData.cacheGroupChildren(place);
    this.slots.dispose();
    super.dispose();
  }
}
defineClass('HeroStarUpgradePanel', HeroStarUpgradePanel);
