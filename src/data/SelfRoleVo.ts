import { App } from '#core/App';
import { defineClass, theOne, peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { after } from '#engine/clock';
import { QudaoCons } from '#platform/QudaoCons';
import { EventConst } from './EventConst';
import { FunctionType } from './FunctionType';
import { GameEvent } from './GameEvent';
import { reportRole } from './roleReport';
import { ViewConst } from './ViewConst';

/** The members by the keys of the login reply. */
const loginKeys = {
  a: 'state',
  b: 'uid',
  c: 'pf',
  d: 'sid',
  e: 'ty',
  f: 'ucid',
  g: 'txid',
  h: 'username',
  i: 'nickname',
  j: 'vip',
  k: 'level',
  l: 'exp',
  m: 'diamond',
  n: 'gold',
  o: 'vip_exp',
  p: 'energy',
  q: 'hook_scene_id',
  r: 'fight_speed',
  s: 'hc_limit',
  t: 'mission_limit',
  u: 'is_hide_vip',
  v: 'last_guide_id',
  w: 'guild_id',
  x: 'guild_level',
  y: 'guild_name',
  z: 'guild_position',
  a1: 'leave_time',
  a3: 'countCz',
  b1: 'login_days',
  d1: 'created_time',
  e1: 'pfc',
  g1: 'is_first_login_today',
  h1: 'server_name',
  i1: 'identity',
  s1: 'double_gold',
  l1: 'guild_flag',
  t1: 'tran_key',
  ilf: 'is_buy_fund',
  gender: 'gender',
  set_gender_num: 'set_gender_num',
  z1: 'hook_second',
} as const;

/** Those that are a number in any case. */
const loginNumbers = {
  c1: 'setNameCount',
  f1: 'cz',
  j1: 'register_days',
  a2: 'last_scene_id',
  bgd: 'BMonthCardRestDay',
  sgd: 'SMonthCardRestDay',
  b2: 'onlinePrizeGetNum',
} as const;

type Members<Keys extends Record<string, keyof SelfRoleVo>> = { [Key in keyof Keys]: SelfRoleVo[Keys[Key]] };

/** The player's record, as the login reply brings it. */
export interface LoginRecord extends Members<typeof loginKeys>, Members<typeof loginNumbers> {
  a: 1;
  /** Whether the expedition road is open. */
  c2?: number;
  /** 1 while heroes of ten stars can't rise further. */
  d2?: number;
  /** The step in the guide of the first days. */
  k1: number;
  /** When the last hour of offers for VIP players began. */
  o1?: number;
  show_hero_info: number;
}

interface NoRecord<State> extends Pick<LoginRecord, 'c2' | 'd2'> {
  a: State;
}

/** Without a record the role is being made (0), or still in the game elsewhere (2). */
export type LoginReply = LoginRecord | NoRecord<0> | NoRecord<2>;

/** The player's figures that change in play. All of them come each time. */
export interface RoleValues {
  /** Name and avatar. */
  a: string;
  b: number;
  /** VIP level, level, experience, diamonds, gold, VIP experience and energy. */
  c: number;
  d: number;
  e: number;
  f: number;
  g: number;
  h: number;
  i: number;
  /** The stage where the heroes idle. */
  j: number;
  /** The speed of fights. */
  k: number;
  /** Room for heroes, and for missions. */
  l: number;
  m: number;
  /** The guild's id, level and name, and the place in it. */
  o: number;
  p: number;
  q: string;
  r: number;
  /** What was paid so far, in hundredths of yuan. */
  t: number;
}

/** The player's own record: filled at the login, kept current by the server's pushes. */
export class SelfRoleVo {
  uid!: number;
  /** The payment group, which chooses the products on offer. */
  pf!: number;
  /** The server. */
  sid!: number;
  /** 0 a guest's account, 1 a registered one. */
  ty!: number;
  ucid!: string;
  /** The avatar. */
  txid!: number;
  username!: string;
  nickname!: string;
  vip!: number;
  level!: number;
  exp!: number;
  diamond!: number;
  gold!: number;
  vip_exp!: number;
  /** 1000 fill the bar of the summon screen. */
  energy!: number;
  hook_scene_id!: number;
  fight_speed!: number;
  /** Places for heroes. */
  hc_limit!: number;
  mission_limit!: number;
  is_hide_vip!: number;
  last_guide_id!: number;
  /** 0 without a guild. */
  guild_id!: number;
  guild_level!: number;
  guild_name!: string;
  guild_position!: number;
  state!: number;
  countCz = 0;
  leave_time!: number;
  login_days!: number;
  setNameCount!: number;
  /** In server seconds, as all times. */
  created_time!: number;
  pfc!: string;
  /** The amount charged so far. */
  cz!: number;
  is_first_login_today!: number;
  server_name!: string;
  identity!: unknown;
  register_days!: number;
  double_gold!: number;
  guild_flag!: number;
  tran_key = '';
  is_buy_fund!: number;
  last_scene_id!: number;
  BMonthCardRestDay!: number;
  SMonthCardRestDay!: number;
  /** 1 male, 2 female, 0 not chosen. */
  gender!: number;
  set_gender_num!: number;
  onlinePrizeGetNum!: number;
  /** Idle seconds so far. */
  hook_second!: number;

  /** The day of the role's life, from 1 on, at the login. */
  created_time_day!: number;
  czFlag = false;
  /** 1 when the role was made just now. */
  is_first_login = 0;
  smallGamePrize?: number[];
  smallGameBoxPrize?: number;
  smallGameKeyNum = 0;
  /** The idle line-up. */
  hookHeros?: unknown;

  /** The next login fills the rest. */
  reset(): void {
    this.is_first_login = 0;
    this.smallGamePrize = this.smallGameBoxPrize = this.hookHeros = undefined;
    this.smallGameKeyNum = 0;
  }

  /** Takes the login reply. */
  parse10202(payload: LoginRecord): void {
    // All state listens from now on, before the first requests and pushes.
    for (const name of ['FunctionData', 'BagData', 'ActData', 'CrossData', 'PetData', 'HeroData']) theOne(name);
    const fields = this as Record<string, unknown>;
    const values: Record<string, unknown> = { ...payload };
    for (const [key, field] of Object.entries(loginKeys)) fields[field] = values[key];
    for (const [key, field] of Object.entries(loginNumbers)) fields[field] = Number(values[key] || 0);
    this.created_time_day = App.DateUtils.getDay(App.getServerTime() - this.created_time);
    const guide = App.has('GuideUtils') ? App.GuideUtils : undefined;
    if (guide) guide.currGuideId = guide.loginGuideId = this.last_guide_id;
    GlobalData.guideId3days = payload.k1;
    GlobalData.loginDays = payload.b1;
    GlobalData.isShow_hero_Info = payload.show_hero_info;
    GlobalData.vip_active_time = payload.o1 || 0;
    this.czFlag = this.cz > 0;
    this.reportLogin();
  }

  private reportLogin(): void {
    const shell = peerOf('JSUtil');
    const channel = GlobalData.quDao;
    if (this.is_first_login === 1) {
      startSounds();
      reportRole('create');
      if (channel === QudaoCons.TARNEL_OVERSEAS_CARN_3 || QudaoCons.isHaiwaiIOS(channel))
        shell.adjustEvent?.('create_role');
      shell.adjustEvent_gift?.('gcreate_role');
      shell.thinking_track?.('create_user', '');
    }
    if (this.is_first_login_today === 1) shell.thinking_track?.('fst_login_today', '');
    shell.setUser?.(this.nickname, `${this.pfc ?? ''}${this.ucid ?? ''}`);
    shell.submitUserData?.();
    reportRole('enter');
    if (QudaoCons.isIosQudao(channel)) shell.submitRoleInfo?.();
  }

  /** Takes the server's push of the player's figures. Each step compares with what was known before. */
  parse99004(push: RoleValues): void {
    const hasNewLevel = push.d !== this.level;
    if (hasNewLevel) {
      this.level = push.d;
      App.MessageCenter.dispatch(EventConst.LEVEL_UP_UPDATE, push);
      reportRole('levelUp');
    }
    this.diamond = push.f;
    this.energy = push.i;
    this.exp = push.e;
    this.nickname = push.a;
    this.fight_speed = push.k;
    this.gold = push.g;
    this.followGuild(push);
    this.guild_id = push.o;
    this.guild_position = push.r;
    this.hc_limit = push.l;
    this.hook_scene_id = push.j;
    this.mission_limit = push.m;
    this.txid = push.b;
    if (push.c > this.vip) this.celebrateVip(push.c);
    this.vip = push.c;
    this.vip_exp = push.h;
    this.cz = Number(push.t || 0);
    this.guild_level = push.p;
    this.guild_name = push.q;
    if (hasNewLevel && QudaoCons.isIosQudao(GlobalData.quDao)) peerOf('JSUtil').submitRoleInfo_Level?.();
  }

  private followGuild({ o: guild, p: guild_level, q: guild_name }: RoleValues): void {
    const track = (event: string, facts: object): void =>
      peerOf('JSUtil').thinking_track?.(event, JSON.stringify(facts));
    if (this.guild_id > 0 && guild === 0 && GlobalData.self_exit_guild === 0) {
      const { guild_id, guild_name: name, guild_level: level } = this;
      const facts = { sid_guild: `${this.sid}-${guild_id}`, guild_name: name, leave_reason: 2, guild_level: level };
      track('guild_leave', facts);
    }
    if (this.guild_id !== 0 || !(guild > 0)) return;
    track('guild_join', { sid_guild: `${this.sid}-${guild}`, guild_name, guild_level });
    if (!App.ViewManager.isShow(ViewConst.GuildJoinView)) return;
    // The player looks at guilds to join: now there is one to show.
    App.ControllerManager.close('GuildController');
    this.guild_id = guild;
    App.ControllerManager.open('GuildController');
    after(1000, announceFunctions);
  }

  private celebrateVip(vip: number): void {
    // Two levels may come at once: the second takes the first one's place.
    App.ControllerManager.close('VipUpController');
    App.ControllerManager.open('VipUpController', [2, vip]);
    if (vip >= 1 && vip <= 13) peerOf('JSUtil').adjustEvent20038?.(`vip_${vip}`);
    const opensActivities = vip >= 4 && this.vip < 4;
    after(2000, () => {
      App.FunctionData.setFuncIdStatusE(FunctionType.VIP, 1);
      announceFunctions();
      if (opensActivities) App.SendEvent.dispatchEvent(new GameEvent(GameEvent.ACTIVITY_DATA_UPDATE));
    });
  }
}
defineClass('SelfRoleVo', SelfRoleVo);

const announceFunctions = (): void => App.SendEvent.dispatchEvent(new GameEvent(GameEvent.FUNC_STATE_UPDATE));

/** A new player hears music and effects, neither of them loud. */
function startSounds(): void {
  GlobalData.bgSound = 0.2;
  GlobalData.effSound = 0.42;
  GlobalData.setLocalItem('bgSound', '0.2');
  GlobalData.setLocalItem('effSound', '0.42');
  if (!App.has('SoundManager')) return;
  App.SoundManager.setBgVolume(0.2);
  App.SoundManager.setEffectVolume(0.42);
  App.SoundManager.setBgOn(true);
  App.SoundManager.setEffectOn(true);
}
