/*
 * Stages the idle battle: it loads the fighters' art, sets them on the road and sends wave after
 * wave. `updateMyHeros` is the way in; it places the heroes and asks for a first wave. After that
 * control runs in a circle: the beat in `ctr` finds no enemy and sends ZHAN_CALL_DIREN,
 * `onInitDiRen` loads new ones, `sendWave` lets them walk in, and `begin` starts the beat again.
 * The fighters themselves live in the shared `App.ZhanYiManager`, so loading callbacks check
 * `isOver` and their call number before they touch it.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BattleConst } from '#data/BattleConst';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import type { HeroVo } from '#data/HeroVo';
import { Box } from '#engine/Node';
import { BattleUtils } from '#modules/battle/api';
import { ZhanYiUtils } from '#modules/campaign/api';
import { ZhanYiCtr } from './ZhanYiCtr';
import type { ZhanDisplay } from './ZhanDisplay';
import type { Member } from './ZhanYiManager';
import './DropItem';
import './HeroTipsCompnent';
import './ZhanYiManager';

const { ACTION_Stand, DIREN_MOVE_TO, LEFT_POSI, RIGHT_POSI } = BattleConst;
const HEROES = 2;
const FIRST_ENEMY = 7;
/** Enemies begin so far to the right of their place. */
const ENTRY = 1000;

/**
 * Adds before it removes, so that a key in both lists has its new hold before the old one goes.
 */
function hold(keys: readonly string[], before: readonly string[]): void {
  for (const key of keys) App.RESDestroyMgr.add(key);
  for (const key of before) App.RESDestroyMgr.remove(key);
}

/**
 * The little battle on the campaign's lower band. It decides nothing and never ends. Its fighters stand on the road when
 * it lies 73 above the upper edge of the land there.
 */
export class ZhanYiHook extends Box {
  roles: Member[] = [];
  private team: Pick<HeroVo, 'urid' | 'role_id'>[] = [];
  diRenIdArr: Member[] = [];
  lefts: ZhanDisplay[] = [];
  diRenArr: ZhanDisplay[] = [];
  /** Art in use by the heroes and by the enemies. */
  urlArr: string[] = [];
  enemyUrlsArr: string[] = [];
  /** The next wave stands there at once. */
  isInit = true;
  isOver = false;
  /** How many enemies have arrived. */
  moveNum = 0;
  readonly ctr = new ZhanYiCtr();
  private isPaused = false;
  /** The wave has taken its places. */
  private isReady = false;
  /** Only the latest call for heroes, and for a wave, counts when its art has come. */
  private heroCall = 0;
  private waveCall = 0;

  constructor() {
    super();
    this.takesTouch = this.childrenTakeTouch = false;
    // Clears the shared manager first, so a new hook takes the field from an older one.
    this.addChild(App.ZhanYiManager.initBattleLayer());
    App.SendEvent.addEventListener(EventConst.ZHAN_CALL_DIREN, this.onCallDiRen, this);
    App.SendEvent.addEventListener(GameEvent.HERO_DATA_UPDATE, this.onHeroes, this);
  }

  // Our heroes

  /** Whoever was released leaves the road, too. */
  private onHeroes(): void {
    const { memberList } = App.HeroData;
    // A released hero has no entry, and undefined differs from his `role_id`. A hero turned into
    // another role is noticed too, while other changes pass.
    if (this.team.some(({ urid, role_id }) => memberList[urid]?.role_id !== role_id)) this.updateMyHeros();
  }

  updateMyHeros(): void {
    this.isPaused = false;
    const { memberList, indexArr } = App.HeroData;
    const placed = Object.values(ZhanYiUtils.hookTeamData?.pos ?? []);
    // Empty places and heroes no longer owned drop out before the cut. With 10, 11 and 12 owned,
    // the places 0, 99, 12, 0, 10, 11 give 12 and 10.
    const chosen = placed.flatMap((urid) => memberList[urid] ?? []).slice(0, HEROES);
    let keys = this.choose(chosen);
    // Sorts a copy, since `indexArr` belongs to the shared hero data.
    if (!keys.length) keys = this.choose([...indexArr].sort((a, b) => a.urid - b.urid).slice(0, HEROES));
    // Counted up before the empty case below as well, so that a load still running cannot bring
    // heroes back afterwards.
    const call = (this.heroCall += 1);
    if (!this.roles.length) {
      App.ZhanYiManager.clearHero();
      this.lefts = [];
      hold([], this.urlArr);
      this.urlArr = [];
      return;
    }
    App.ResourceUtils.loadResource(keys, [], () => {
      if (this.isOver || call !== this.heroCall) return;
      hold(keys, this.urlArr);
      this.urlArr = keys;
      this.placeHeroes();
    });
  }

  /** Their art. */
  private choose(heroes: readonly HeroVo[]): string[] {
    const keys: string[] = [];
    // The record itself changes with the hero.
    this.team = heroes.map(({ urid, role_id }) => ({ urid, role_id }));
    this.roles = heroes.map((hero) => ({ roleId: hero.role_id, skinId: App.HeroData.getHeroShowSkinId(hero) }));
    // Adds the art of this role to `keys`.
    for (const { roleId, skinId } of this.roles) BattleUtils.getHeroResById(roleId, keys, true, skinId);
    return keys;
  }

  private placeHeroes(): void {
    const manager = App.ZhanYiManager;
    manager.clearHero();
    this.lefts = this.roles.map((member, at) => {
      const hero = manager.createHero(member, at + 1);
      const [x, y] = LEFT_POSI[at] ?? [0, 0];
      // Home is taken from the shifted position, so the shift must come before `setOriginal`.
      hero.setPos(x, y + (GlobalData.isPad ? 0 : 50));
      hero.setOriginal(hero.x, hero.y);
      return hero;
    });
    this.place(this.lefts);
    // New heroes also get a new wave, which stands there without walking in. The beat stops until
    // its art has come.
    this.isInit = true;
    this.ctr.dispose();
    this.onInitDiRen();
  }

  private place(fighters: readonly ZhanDisplay[]): void {
    // Later children are drawn on top, so whoever stands lower is in front.
    for (const one of [...fighters].sort((a, b) => a.y - b.y)) App.ZhanYiManager.roleLayer?.addChild(one);
  }

  // The waves

  private onCallDiRen(): void {
    this.ctr.dispose();
    this.onInitDiRen();
  }

  onInitDiRen(): void {
    const { showData } = ZhanYiUtils;
    if (!showData || this.isOver) return;
    const members = App.ZhanYiManager.getDiRen(showData.hook_scene_id);
    if (!members.length) return;
    this.diRenIdArr = members;
    // Until `begin`, `resetBattle` may not start the beat: the wave is still loading or walking.
    this.isReady = false;
    const keys: string[] = [];
    for (const { roleId } of members) BattleUtils.getHeroResById(roleId, keys, true);
    const call = (this.waveCall += 1);
    App.ResourceUtils.loadResource(keys, [], () => {
      if (this.isOver || call !== this.waveCall) return;
      hold(keys, this.enemyUrlsArr);
      this.enemyUrlsArr = keys;
      this.sendWave();
    });
  }

  private sendWave(): void {
    const manager = App.ZhanYiManager;
    App.SendEvent.dispatchEventWith(EventConst.ZHAN_MAP_START_MOVE);
    // Reads `isInit` before the end of this method clears it. At the first wave the heroes keep
    // standing.
    if (!this.isInit) for (const hero of this.lefts) hero.march();
    manager.clearEnemies();
    this.diRenArr = this.diRenIdArr.map((member, at) => {
      // Enemies take the places 7 and 8; `isBattleOver` and `clearEnemies` look for 7 and above.
      const enemy = manager.createEnemy(member, FIRST_ENEMY + at);
      const [x, y] = RIGHT_POSI[at] ?? [0, 0];
      enemy.setOriginal(x, y + (GlobalData.isPad ? -30 : 50));
      // An enemy whose place is at 400 starts at 1400 and walks back to 400.
      enemy.setPos(this.isInit ? x : x + ENTRY, enemy.originalY);
      return enemy;
    });
    this.place(this.diRenArr);
    this.moveNum = 0;
    if (this.isInit) this.begin();
    else for (const enemy of this.diRenArr) enemy.walkHome(DIREN_MOVE_TO, () => this.onArrival());
    this.isInit = false;
  }

  private onArrival(): void {
    this.moveNum += 1;
    // Of two enemies, the first raises the count to 1 and waits; the second makes it 2 and the
    // fight begins.
    if (this.moveNum < this.diRenArr.length) return;
    for (const hero of this.lefts) hero.play(ACTION_Stand);
    this.begin();
  }

  private begin(): void {
    this.isReady = true;
    App.SendEvent.dispatchEventWith(EventConst.ZHAN_CALL_DIREN_END);
    // Nobody fights while nobody looks.
    if (!this.isPaused && this.stage) this.ctr.startGuaJi();
  }

  pauseBattle(): void {
    this.isPaused = true;
    this.ctr.dispose();
  }

  /** A wave that is still on its way begins by itself. */
  resetBattle(): void {
    this.isPaused = false;
    // `startGuaJi` drops a running timer before it sets a new one, so a repeated call does not
    // double the beat.
    if (this.isReady) this.ctr.startGuaJi();
  }

  dispose(): void {
    if (this.isOver) return;
    this.isOver = true;
    App.SendEvent.removeEventListener(EventConst.ZHAN_CALL_DIREN, this.onCallDiRen, this);
    App.SendEvent.removeEventListener(GameEvent.HERO_DATA_UPDATE, this.onHeroes, this);
    // Gives up the holds on all art of both sides.
    hold([], [...this.urlArr, ...this.enemyUrlsArr]);
    this.urlArr = [];
    this.enemyUrlsArr = [];
    // Closes the ZHAN_MAP_START_MOVE of a wave that is still walking in.
    App.SendEvent.dispatchEventWith(EventConst.ZHAN_CALL_DIREN_END);
    this.ctr.dispose();
    // A newer battle may have taken the field already.
    if (App.ZhanYiManager.roleLayer?.parent === this) App.ZhanYiManager.dispose();
    this.lefts = [];
    this.diRenArr = [];
    this.parent?.removeChild(this);
  }
}
defineClass('ZhanYiHook', ZhanYiHook);
