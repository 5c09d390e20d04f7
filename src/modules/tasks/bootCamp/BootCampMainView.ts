import { showHelp } from '#ui/tips/showHelp';
import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { LangType } from '#data/LangType';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import { parseMarkup } from '#engine/markup';
import type { Picture } from '#engine/Picture';
import { BootCampUtil } from '#modules/battle/api';
import type { BoxRow } from '#modules/battle/boxes/boxes';
import { BOUNTY, CHALLENGE, PACKS, parts, STAGES } from './CampBase';
import { NoviceTab } from './NoviceTab';
import { FIRST_PACKS, LAST_DAY, type MissionsDetail, type PacksDetail } from './replies';

const tabs = [words.dayChallenge302679, words.bounties302621, words.stageChallenge302685, words.rookieDeals302622];
const numbered = (name: string, count: number): string[] =>
  Array.from({ length: count }, (_, at) => `bootCamp_${name}${at + 1}_jpg`);
const art = [
  'bootCamp_atlas_json',
  'tenDays_atlas_json',
  'tenDaysLoginBG',
  ...numbered('bountyMissionBg', 6),
  ...numbered('levelChallege', 3),
  ...numbered('tenDayChallengeBg', 7),
  'bootCampMainBg_jpg',
  'bootCamp_noviceBg_jpg',
];

/** The newcomers' camp, in place of the town: goals, bounties, the stages' boxes and packs. */
export class BootCampMainView extends NoviceTab {
  static override readonly art = ['BootCampMainSkin', 'bootCamp'];
  override hidesTown = true;
  tabIndex: number = CHALLENGE;
  tenDayChallengeIndex = 0;

  override initUI(): void {
    super.initUI();
    this.noviceTitleImg.source = LangType.getLangSuffix('act_304a', GlobalData.LANGUAGE);
    this.holdArt(...art);
    this.onTap(this.backBtn, this.leave);
    this.onTap(this.helpBtn, () => showHelp(words.bootCampLastsTen302681));
    this.onTap(this.goldBtn, () => App.ControllerManager.open('DianjinController'));
    this.onTap(this.diamondBtn, () => App.ControllerManager.open('VipController'));
    this.wireChallenge();
    this.wireBounty();
    this.wireLevels();
    this.wirePacks();
  }

  override open(place?: readonly [tab: number, track?: number]): void {
    super.open();
    this.tabIndex = Number(place?.[0] ?? CHALLENGE);
    this.tenDayChallengeIndex = this.tabIndex === CHALLENGE ? Number(place?.[1] ?? 0) : 0;
    this.last_scene_id = Number(GlobalData.selfRoleVo.last_scene_id) || 0;
    this.makeGroups();
    this.moneyUpdate();
    this.showTab(this.tabIndex);
    this.bottomTabRedPoint();
    const { whileOpen } = this;
    whileOpen.event(GameEvent.PAY_SUCCESSFUL, this.noviceRefreshAfterPay);
    whileOpen.event(GameEvent.BOOTCAMP_REDPOINT_REFRESH, this.redDotHander);
    whileOpen.renewal(this.ask);
    whileOpen.message(EventConst.MAIN_RES_UPDATE, this.moneyUpdate);
    whileOpen.message(EventConst.BATTLEGIFT_PRIZE_STATE_REFRESH, this.getGiftFunc);
    whileOpen.add(() => this.restList());
    whileOpen.add(() => this.handerMainIconBootcampBtnRedpoint());
    this.emptyAtClose(this.challengeList, this.levelList, this.noviceList);
  }

  private makeGroups(): void {
    this.showTendayChallengeTabItem();
    const group = (this.tabGroupExt = this.group(this.tabGroup, this.tabIndex, this.tabGroupExtHandler));
    tabs.forEach((message, at) => {
      const button = group.showTarget(at) as Button;
      button.msg = message;
      (button.part('tabImg') as Picture).source = `bootCamp_icon${at + 2}`;
    });
    this.tenDayChallengeTabGroupExt = this.group(
      this.challengeTabC,
      this.tenDayChallengeIndex,
      this.tenDayChallengeExtHandler,
    );
    this.bountyMissionTabGroupExt = this.group(this.bountyTabC, 0, this.bountyMissionsExtHandler);
    this.makeDays();
    const today = BootCampUtil.currentDay;
    const packs = group.showTarget(PACKS);
    if (packs && (today < FIRST_PACKS || today > LAST_DAY)) this.tabGroup.removeChild(packs);
  }

  // Tabs

  tabGroupExtHandler(tab: number): void {
    if (tab === CHALLENGE) {
      this.tenDayChallengeTabGroupExt.setSelectIndex(0);
      this.challengeTabC.scrollX = 0;
      this.restList();
    } else if (tab === BOUNTY) {
      this.bountyMissionTabGroupExt.setSelectIndex(0);
      this.bountyTabC.scrollX = 0;
    } else if (tab === PACKS) {
      this.novicePreferentialTabGroupExt.setSelectIndex(0);
      this.markDays();
    }
    this.showTab(tab);
  }

  /** What was known last is there at once; the server tells what is new. */
  private showTab(tab: number): void {
    [this.challengeG, this.bountyG, this.levelG, this.noviceG].forEach((page, at) => (page.visible = at === tab));
    this.showDays();
    const { tenDayChallengeCacheData, bountyMissionsCacheData } = GlobalData;
    const { levelsChallengeCacheData, novicePreferentialCacheData } = GlobalData;
    if (tab === CHALLENGE) {
      this.showTendayChallenge((tenDayChallengeCacheData ?? {}) as MissionsDetail, true);
    } else if (tab === BOUNTY) {
      this.showBountyMissions((bountyMissionsCacheData ?? {}) as MissionsDetail, true);
    } else if (tab === STAGES) {
      this.showLevelsChallenge((levelsChallengeCacheData ?? []) as BoxRow[], true);
    } else if (novicePreferentialCacheData)
      this.showNovicePreferential(novicePreferentialCacheData as PacksDetail, true);
    this.ask();
  }
  private ask(): void {
    const { proxy } = this._controller;
    const tab = this.tabGroupExt.selectIndex;
    if (tab === STAGES) proxy.req10427();
    else proxy.req10803(Number(parts[tab]));
  }

  private showDays(): void {
    const left = LAST_DAY - BootCampUtil.currentDay;
    this.dayTxt.visible = left > 0 && !this.levelG.visible;
    this.dayTxt.runs = parseMarkup(messageWith(words.daysLeftInCamp302657, left));
  }

  // Red points

  bottomTabRedPoint(): void {
    for (const { act_id, a } of this.sections) {
      const tab = parts.findIndex((part) => part === Number(act_id));
      if (tab >= 0) this.tabGroupExt.showDian(tab, Number(a) === 1);
    }
  }
  redDotHander(): void {
    this.bottomTabRedPoint();
    // A new day may have come, or a goal was reached.
    this.showDays();
    this.markDays();
    this.ask();
  }
  /** However the camp is left: with nothing to claim any more, the way there has no red point. */
  private handerMainIconBootcampBtnRedpoint(): void {
    const { sections } = this;
    if (sections.length && !sections.some(({ a }) => Number(a) === 1))
      App.SendEvent.dispatchEvent(new GameEvent(GameEvent.BOOTCAMP_REDPOINT_REMOVE));
  }

  // Above and below

  moneyUpdate(): void {
    const { gold, diamond } = GlobalData.selfRoleVo;
    this.goldTxt.text = App.MathUtils.numberStr(gold);
    this.diamondTxt.text = App.MathUtils.numberStr(diamond);
  }

  override destroy(): void {
    if (this.isInit()) this.leadToFusion();
    super.destroy();
  }
}
defineClass('BootCampMainView', BootCampMainView);
