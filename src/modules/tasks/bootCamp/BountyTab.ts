/*
 * Shows the bounties' missions as chests, one bounty at a time, and sends the claims for them. A
 * reply is cached, sorted into one list per bounty and drawn for the chosen tab; choosing another
 * tab draws from the same lists without a new request. The chests hold the very mission objects of
 * those lists, so a claim changes the state there and then has the chest redrawn.
 * `bountyMissionTabGroupExt` has to be set before the first reply is shown, since its index says
 * which bounty to draw.
 */
import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import type { ButtonGroup } from '#core/ButtonGroup';
import { GlobalData } from '#core/GlobalData';
import type { Opening } from '#core/peers';
import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { FunctionType } from '#data/FunctionType';
import * as words from '#data/words';
import type { Node } from '#engine/Node';
import type { TouchEvent } from '#engine/touch';
import { BootCampUtil } from '#modules/battle/api';
import { BountyMissionsPrizeItem } from './BountyMissionsPrizeItem';
import { BOUNTY } from './CampBase';
import { ChallengeTab } from './ChallengeTab';
import { isReady, type Mission, sortMissions } from './missions';
import { BOUNTIES, type Claimed, LAST_DAY, type MissionsDetail, TAKEN } from './replies';

interface Track {
  title: number;
  /** The function that has to be open, and what opens. */
  needs: number;
  opens: Opening;
  /** Its news count as seen. */
  isSeen?: true;
}
const F = FunctionType;
/**
 * The index of a row is also that of the tab, of the list in `bountyMissionsArr` and, plus one, of
 * the background picture. Moving a row means moving all of these, and GRAND_TRACK with them.
 */
const tracks: readonly Track[] = [
  { title: words.summonAtTheWishing302648, needs: F.HEROSUMMON, opens: ['XuyuanController', null] },
  { title: words.summonHeroes302649, needs: F.TAVERN, opens: ['HeroSummonController'] },
  { title: words.wishAtTheSuper302650, needs: F.SENIORCASINO, opens: ['WillPoolControl', 2] },
  { title: words.wishAtTheWish302651, needs: F.CASINO, opens: ['WillPoolControl', 1] },
  { title: words.fightInTheArena302652, needs: F.ARENA, opens: ['ArenaControl'], isSeen: true },
  { title: words.beAGoodFriend302653, needs: F.FRIEND, opens: ['FriendController'], isSeen: true },
];
/** The super pool opens by this VIP level, too. */
const SUPER_VIP = 3;
/**
 * Three above and two below, the lower ones moved by about half of the 203 between neighbours.
 */
const places = [
  [0, 0],
  [203, 0],
  [406, 0],
  [101, 214],
  [304, 214],
] as const;
/** The summons' chests are smaller, on a ground that is drawn larger, and one of them is great. */
const [GRAND_TRACK, GRAND_CHEST, SMALL] = [1, 2, 0.66];
/**
 * In the units of `chest2C`, which is itself scaled. With its 1.36 a chest at 0.66 comes out at
 * about 0.9 of its full size.
 */
const grandPlaces = [
  [6, 0],
  [160, 0],
  [312, 0],
  [6, 142],
  [160, 142],
] as const;

/** A tablet has less height. */
const PAD = [
  { scaleX: 0.56, scaleY: 0.56, left: 154, top: 368 },
  { scaleX: 0.76, scaleY: 0.76, left: 155, top: 374 },
];

/** Points for what is done in the game, and chests that they open. */
export abstract class BountyTab extends ChallengeTab {
  protected bountyMissionTabGroupExt!: ButtonGroup;
  private bountyMissionsArr: Mission[][] = BOUNTIES.map(() => []);
  private bountyType = 0;
  /**
   * The chests now on the page. They are made anew for every drawing, so nothing else should hold
   * on to one.
   */
  private scoreItemArr: BountyMissionsPrizeItem[] = [];

  protected wireBounty(): void {
    this.goBtn.msg = words.go20183;
    // PAD follows the order of this array. Both grounds stay centred: 592 times 0.56 is about 332,
    // and 154 is left on either side of it in 640.
    if (GlobalData.isPad) [this.chestC, this.chest2C].forEach((chests, at) => Object.assign(chests, PAD[at]));
    // Listens on the grounds and not on the chests, because those come and go with each drawing.
    this.onTap(this.chestC, this.clickAwardList);
    this.onTap(this.chest2C, this.clickAwardList);
    this.onTap(this.goBtn, this.clickGoBtn);
    this.cleanup.add(() => this.clearChests());
  }

  showBountyMissions(detail: MissionsDetail, isForced = false): void {
    // Where `objDiff` answers true for the new reply and the cached one, nothing is drawn again.
    // `isForced` skips that test.
    if (!isForced && this.objDiff(detail, GlobalData.bountyMissionsCacheData)) return;
    GlobalData.bountyMissionsCacheData = detail;
    this.bountyMissionsArr = sortMissions(detail, BOUNTIES);
    this.markBounties();
    this.handerBountyBoxPrize(this.bountyMissionTabGroupExt.selectIndex);
  }
  private markBounties(): void {
    this.bountyTabs.forEach((tab, at) => tab.showDian(!!this.bountyMissionsArr[at]?.some(isReady)));
  }

  handerBountyBoxPrize(at: number): void {
    this.bountyType = at;
    const missions = this.bountyMissionsArr[at] ?? [];
    this.bountyBg.source = `bootCamp_bountyMissionBg${at + 1}_jpg`;
    this.bountyTitleTxt.msg = tracks[at]?.title ?? 0;
    // The score of a bounty is read from its first mission; an empty list counts as 0.
    const score = missions[0]?.progress ?? 0;
    // Takes the first chest above the score, so the list has to rise in points. With 30 points and
    // chests at 20, 40 and 60 it finds 40, and the text asks for 10 more. A missing minimum
    // becomes NaN, which is never greater, and is passed over.
    const next = missions.find(({ limit }) => Number(limit.min) > score);
    this.scoreTxt.text = next
      ? messageWith(words.morePointsToThe302702, Number(next.limit.min) - score)
      : BaseMessagesList.getMessage(words.youveReachedEveryChest302704);
    this.showChests(at, missions, score);
    this.showWay(at);
  }

  private clearChests(): void {
    for (const chest of this.scoreItemArr) chest.dispose();
    this.scoreItemArr = [];
  }
  private showChests(track: number, missions: readonly Mission[], score: number): void {
    this.clearChests();
    const isGrand = track === GRAND_TRACK;
    for (const [at, mission] of missions.entries()) {
      // A mission without a minimum gets no chest, but still counts in `at`, so the others keep
      // their places.
      if (mission.limit.min === undefined) continue;
      const chest = new BountyMissionsPrizeItem();
      // In the grand track the third chest gets the skin ending in 1 and the others the one ending
      // in 2. Other tracks use the name without a number.
      chest.setSkinName(`BountyMissionsPrizeItemSkin${isGrand ? (at === GRAND_CHEST ? 1 : 2) : ''}`);
      // Has to come before `vo` is set, which writes `score` into the text.
      Object.assign(chest, { score: mission.limit.min, currScore: score });
      (isGrand ? this.chest2C : this.chestC).addChild(chest);
      const [x, y] = (isGrand ? grandPlaces : places)[at] ?? [0, 0];
      Object.assign(chest, { x, y }, isGrand && { scaleX: SMALL, scaleY: SMALL });
      chest.vo = mission;
      this.scoreItemArr.push(chest);
    }
  }

  /** The way to where the points are earned, or why there is none. */
  private showWay(at: number): void {
    const { level, vip } = GlobalData.selfRoleVo;
    const needs = tracks[at]?.needs ?? 0;
    const needed = App.FunctionData.GetFuncOpenLevel(needs);
    const isSuper = needs === F.SENIORCASINO;
    const isOver = BootCampUtil.currentDay > LAST_DAY;
    // The super pool has two ways in: a role below the needed level still gets the button from VIP
    // 3 on.
    const isOpen = level >= needed || (isSuper && vip >= SUPER_VIP);
    this.goBtn.visible = isOpen && !isOver;
    this.bountyLockTxt.visible = !this.goBtn.visible;
    // The end of the event outranks the other reasons, since no level helps then.
    const why = isOver ? words.thisEventHasEnded302448 : isSuper ? words.theSuperWishPool21394 : words.opensAtLv390042;
    this.bountyLockTxt.text = messageWith(why, needed);
  }

  bountyMissionsExtHandler(at: number): void {
    this.handerBountyBoxPrize(at);
  }

  clickAwardList({ target }: TouchEvent): void {
    // The tap lands on something inside a chest, so this climbs to the chest around it. A tap
    // beside the chests ends at null and sends nothing.
    let chest = target as Node | null;
    while (chest && !(chest instanceof BountyMissionsPrizeItem)) chest = chest.parent;
    if (chest?.vo && isReady(chest.vo)) this._controller.proxy.req10805(ActType.BountyMissions, chest.vo.mission_id);
  }

  updataBountyAwardList({ aiid }: Claimed): void {
    const all = this.bountyMissionsArr.flat();
    const claimed = all.find(({ mission_id }) => mission_id === Number(aiid));
    if (!claimed) return;
    claimed.state = TAKEN;
    // Assigning the same mission again is what redraws the chest. If another bounty is shown by
    // now, no chest matches and just the data changes.
    for (const chest of this.scoreItemArr) if (chest.vo === claimed) chest.vo = claimed;
    this.markBounties();
    // Looks at all bounties, not just the shown one, so the camp's tab keeps its point while a
    // reward waits elsewhere.
    this.settle(BOUNTY, all.some(isReady));
  }

  clickGoBtn(): void {
    const track = tracks[this.bountyType];
    if (!track) return;
    const [name, arg]: readonly [string, unknown?] = track.opens;
    App.ControllerManager.close('BootCampController');
    // Clears the news count for the tracks marked `isSeen`, as the player is on the way there.
    if (track.isSeen) App.FunctionData.setFuncIdStatus(track.needs, 0);
    App.ControllerManager.open(name, arg);
  }
}
