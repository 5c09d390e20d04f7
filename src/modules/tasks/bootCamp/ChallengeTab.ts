/*
 * Shows the challenge tracks and the shop of offers in one list, and handles claiming and buying.
 * A reply is cached and sorted into one list per track, then the chosen track is drawn; choosing
 * another redraws from those lists. Rows share their mission objects with the lists, so later
 * replies change the objects in place and tell the collection which row to refresh. The tab
 * buttons have to be made and `tenDayChallengeTabGroupExt` set before missions are shown, as both
 * marks and drawing go by index.
 */
import { App } from '#core/App';
import type { ButtonGroup } from '#core/ButtonGroup';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseActivityMissionTypeList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { Collection } from '#engine/Collection';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import type { Picture } from '#engine/Picture';
import type { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { BootCampUtil, BountyMissionsTabItem, TenDayChallengerTabItem } from '#modules/battle/api';
import { CampBase, CHALLENGE } from './CampBase';
import { arrangeOffers, Choice, isReady, type Mission, type Offer, sortMissions } from './missions';
import { type AllClaimed, CHALLENGES, type Claimed, LAST_DAY, type MissionsDetail, OFFERS, TAKEN } from './replies';
import { TendayChallengeBuyItem } from './TendayChallengeBuyItem';
import { TendayChallengeItem } from './TendayChallengeItem';

/** Below the pictures of the tracks, and of the bounties. */
const names = {
  challenge: [
    ...[words.level302642, words.power302643, words.campaign190027, words.cloudTower20055],
    ...[words.heroes23228, words.arena20058, words.specialOffer302279],
  ],
  mission: [
    ...[words.wishingTree20159, words.summon190058, words.superWishPool430005],
    ...[words.wishPool20062, words.arena20058, words.friends306015],
  ],
};
/** What each track is called, and what it counts. */
const tracks: readonly [title: number, goal: number][] = [
  [words.growWithEveryBattle302636, words.level302642],
  [words.buildAMightyTeam302638, words.power302643],
  [words.marchThroughTheCampaign302639, words.progress20137],
  [words.climbTheCloudTower302641, words.floor302645],
  [words.gatherShiningHeroes302640, 0],
  [words.makeANameIn302637, words.arenaPoints302647],
];
/**
 * The shop has to stay the last track: what comes before it is taken as claimable below, and
 * `tracks` has no row for it.
 */
const SHOP = CHALLENGES.indexOf(OFFERS);
/** Rows stand so far apart. The list comes to the first that isn't taken, if it is this far down. */
const [PITCH, FAR, NEAR_END] = [87, 3, 7];

/** Ten days of goals in six tracks, and what is sold for diamonds. */
export abstract class ChallengeTab extends CampBase {
  protected tenDayChallengeTabGroupExt!: ButtonGroup;
  /** The tracks' buttons, and those of the bounties. */
  protected readonly challengeTabs: TenDayChallengerTabItem[] = [];
  protected readonly bountyTabs: BountyMissionsTabItem[] = [];
  /**
   * One empty list per track until the first reply, so an index is valid from the start.
   */
  private tenDayChallengeArr: Mission[][] = CHALLENGES.map(() => []);
  private tenDayChallengeType = 0;

  protected wireChallenge(): void {
    this.oneKeyGetBtn.msg = words.claimAll20118;
    this.overTxt.msg = words.thisEventHasEnded302448;
    this.dayTitleTxt.msg = words.day302684;
    this.prizeTitleTxt.msg = words.rewards21126;
    this.onTap(this.oneKeyGetBtn, this.oneKeyGetHander);
    this.onTap(this.challengeList, this.clickTenDayChallengeList);
  }

  /** A button for each kind of missions. */
  showTendayChallengeTabItem(): void {
    // The order of the ids decides the order of the buttons, which has to match CHALLENGES and
    // BOUNTIES, because a button's index picks its list of missions.
    const kinds = Object.values(BaseActivityMissionTypeList.list).sort(
      (one, other) => one.mission_type_id - other.mission_type_id,
    );
    for (const info of kinds) {
      const isChallenge = Number(info.act_id) === ActType.TenDayChallenge;
      if (!isChallenge && Number(info.act_id) !== ActType.BountyMissions) continue;
      const tab = isChallenge ? new TenDayChallengerTabItem(info) : new BountyMissionsTabItem(info);
      const tabs: (typeof tab)[] = isChallenge ? this.challengeTabs : this.bountyTabs;
      const kind = isChallenge ? 'challenge' : 'mission';
      // Read before the push, so the count is the index of this button, while the icon below is
      // numbered after it. The first button gets name 0 and icon 1.
      (tab.part('nameTxt') as Label).msg = names[kind][tabs.length] ?? 0;
      tabs.push(tab);
      (isChallenge ? this.challengeTabC : this.bountyTabC).addChild(tab);
      (tab.part('icon') as Picture).source = `bootCamp_${kind}Icon${tabs.length}`;
    }
  }

  showTendayChallenge(detail: MissionsDetail, isForced = false): void {
    // A true from `objDiff` for the new and the cached reply ends it here, unless the drawing is
    // forced.
    if (!isForced && this.objDiff(detail, GlobalData.tenDayChallengeCacheData)) return;
    GlobalData.tenDayChallengeCacheData = detail;
    this.tenDayChallengeArr = sortMissions(detail, CHALLENGES);
    this.markTracks();
    this.showTendayChallengeItem(this.tenDayChallengeTabGroupExt.selectIndex);
  }
  /** Offers are nothing to claim. */
  private markTracks(): void {
    this.challengeTabs.forEach((tab, at) => tab.showDian(at !== SHOP && !!this.tenDayChallengeArr[at]?.some(isReady)));
  }

  showTendayChallengeItem(track: number): void {
    this.tenDayChallengeType = track;
    const missions = this.tenDayChallengeArr[track] ?? [];
    const isShop = track === SHOP;
    const isOver = BootCampUtil.currentDay > LAST_DAY;
    // Holds the offers to choose from while the shop is shown, and is emptied for any other track.
    BootCampUtil.chooseArr = isShop ? missions.filter(({ isChoice }) => isChoice) : [];
    // Hiding the track's picture uncovers that of the deals, which lies beneath it in the skin.
    this.challengeBg.visible = this.helpBtn.visible = !isShop;
    this.oneKeyGetBtn.visible = this.prizeTitleTxt.visible = !isShop;
    // Title and progress give way to `overTxt` once the last day has passed. The shop shows none
    // of them.
    this.titleTxt.visible = this.progressTxt.visible = !isShop && !isOver;
    this.overTxt.visible = !isShop && isOver;
    if (isShop) this.goalTxt.msg = words.rewards21126;
    else this.drawTrack(track, missions);
    // Set ahead of the collection, so that new data doesn't meet the row class of the former
    // track.
    this.challengeList.rowClass = isShop ? TendayChallengeBuyItem : TendayChallengeItem;
    const rows: Offer[] = isShop
      ? arrangeOffers(missions)
      : [...missions].sort((one, other) => one.mission_order - other.mission_order);
    this.challengeList.collection = new Collection(rows);
    // When everything is taken the index is -1, and the list stays at its start.
    if (!isShop) this.comeTo(missions.findIndex(({ state }) => state !== TAKEN));
  }

  private drawTrack(track: number, missions: readonly Mission[]): void {
    const [title, goal] = tracks[track] ?? [0, 0];
    this.challengeBg.source = `bootCamp_tenDayChallengeBg${track + 1}_jpg`;
    this.titleTxt.msg = title;
    // A track whose goal is 0 counts nothing, so it shows no progress and gets the general heading
    // below. Otherwise the progress is that of the first mission, or 0 without any.
    this.progressTxt.text = goal ? `${BaseMessagesList.getMessage(goal)}: ${missions[0]?.progress ?? 0}` : '';
    this.goalTxt.msg = goal || words.goal190098;
    this.markClaim(missions.some(isReady));
  }
  private markClaim(isDue: boolean): void {
    this.oneKeyGetBtn.enabled = isDue;
    this.showButtonDian(this.oneKeyGetBtn, isDue);
  }

  private comeTo(row: number): void {
    // Covers -1 as well as the first four rows, which need no scrolling.
    if (row <= FAR) return;
    const { collection } = this.challengeList;
    this.later(100, () => {
      // The player may look at another track by now.
      if (this.challengeList.collection !== collection) return;
      // Leaves two rows above the target: row 4 gives 87 times 2 = 174, row 7 gives 435. From row
      // 8 on it goes to the very end. The minimum in the next line keeps a short list from
      // scrolling past its end.
      const scrollY = row <= NEAR_END ? PITCH * (row - 2) : this.challengeScr.maxY;
      Tween.of(this.challengeList).to({ scrollY: Math.min(scrollY, this.challengeScr.maxY) }, 300);
    });
  }

  tenDayChallengeExtHandler(track: number): void {
    // Comes first, so that a scroll still running for the old track can't move the new rows.
    this.restList();
    this.showTendayChallengeItem(track);
  }
  protected restList(): void {
    // Works because `comeTo` tweens the list itself; a tween on the scroller would go on.
    Tween.removeAll(this.challengeList);
    this.challengeScr.toStart();
  }

  oneKeyGetHander(): void {
    // The track's type, not its index, goes to the server, and it is compared again when the claim
    // is answered.
    const type = CHALLENGES[this.tenDayChallengeType];
    if (type) this._controller.proxy.req10817(ActType.TenDayChallenge, type);
  }

  refreshTenDayChallengeOneKeyGet({ mission_ids }: AllClaimed, type: number): void {
    // The ids may come as strings, or not at all, which gives an empty set and leaves the missions
    // as they are.
    const claimed = new Set(Object.values(mission_ids ?? {}).map(Number));
    for (const mission of this.tenDayChallengeArr.flat())
      if (claimed.has(mission.mission_id)) {
        mission.state = TAKEN;
        this.challengeList.collection?.updated(mission);
      }
    // The slice leaves out the offers, which would otherwise keep the point on the camp's tab.
    this.settle(CHALLENGE, this.tenDayChallengeArr.slice(0, SHOP).flat().some(isReady));
    this.markTracks();
    // The player may have changed tracks before the answer came, and the button of the new track
    // must keep its own state.
    if (type === CHALLENGES[this.tenDayChallengeType]) this.markClaim(false);
  }

  clickTenDayChallengeList({ target }: TouchEvent): void {
    const button = target as Node | null;
    const row = button?.parent;
    // Only direct children of an offer's row count. The rows of the other tracks pass through here
    // too and are turned away.
    if (!(row instanceof TendayChallengeBuyItem)) return;
    if (button?.name === 'buyBtn') row.buyHander();
    else if (button?.name !== 'look') return;
    else if (row.data.left) App.ViewManager.open(ViewConst.ChooseOneView);
    else App.ControllerManager.open('AdvancedRoadController', [1, true]);
  }

  /** One of those to choose from uses up the limit of all. */
  refreshTenDayChallengeBuy({ aiid }: Claimed): void {
    const offers = this.tenDayChallengeArr[SHOP] ?? [];
    const bought = offers.find(({ mission_id }) => mission_id === Number(aiid));
    if (!bought) return;
    // With three offers to choose from at progress 0, buying one sets all three to 1. An ordinary
    // offer counts alone.
    for (const offer of bought.isChoice ? offers.filter(({ isChoice }) => isChoice) : [bought]) offer.progress += 1;
    const rows = this.challengeList.collection;
    // Offers to choose from share a single Choice row, so the bought one isn't found among the
    // rows itself. With another track on show there may be no row, and the count alone changes.
    const row = rows?.source.find((one) => one === bought || (bought.isChoice && one instanceof Choice));
    if (row) rows?.updated(row);
  }
}
