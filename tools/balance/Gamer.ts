import { ProtocolType } from '#net/ProtocolType';
import type { BattleReport } from '#modules/battle/replay/report';
import type { Player } from '#server/game/Player';
import type { RoleData } from '#server/game/RoleData';
import type { Account } from '#server/gateway/Accounts';
import { type Payload, testGame, type TestPlayer } from '#server/game/testPlayer';
import { petActs, secondsOf } from './fightTime';

const DAY = 86_400;
/** How often the client tells that it is still there. */
const PING = 50;
/** Between a fight and the next thing: its result, and the way to the line-up. */
const PAUSE = 15;

export interface Fight {
  /** The campaign's stage; 0 elsewhere. */
  stage: number;
  where: string;
  won: boolean;
  rounds: number;
  seconds: number;
  /** Whether their pet has acted; nothing when none is with them. */
  pet?: boolean;
}

/** Somebody who plays by the server's rules, with a clock that only they move. */
export class Gamer {
  readonly fights: Fight[] = [];
  /** What they do besides the campaign. */
  outing = '';
  /** What happened for the first time, and when. */
  readonly firsts: string[] = [];
  /** How often training stopped for want of what, since it was last asked. */
  lacks: Record<string, number> = {};
  /** What each habit has brought in all, or cost. */
  readonly brought: Record<string, Record<string, number>> = {};
  /** Packs that were bought, free ones included. */
  bought = 0;
  role: Player;
  private readonly known = new Set<string>();
  private readonly world;
  private readonly account: Account;
  private readonly began: number;
  private line: TestPlayer;

  /** `pays` is what they spend in four weeks, in yuan. */
  constructor(
    seed: number,
    private readonly pays = 0,
  ) {
    this.world = testGame({ seed });
    this.began = this.world.clock.now;
    this.account = this.world.accounts.add(1);
    this.line = this.enter();
    this.role = this.line.role;
  }

  /** Logs in anew: no ticket holds for two months. */
  private enter(): TestPlayer {
    return this.world.join(this.world.accounts.loginToken(this.account)).login();
  }

  get data(): RoleData {
    return this.role.data;
  }

  /** Seconds since the game was begun. */
  get now(): number {
    return (this.world.clock.now - this.began) / 1000;
  }

  /** The reply, or nothing when the server refuses. */
  ask(request: number, fields: object = {}): Payload {
    const reply = this.line.ask(request, fields);
    return typeof reply === 'number' ? undefined : reply;
  }

  /** Whether the server agrees. */
  does(request: number, fields: object = {}): boolean {
    return this.ask(request, fields) !== undefined;
  }

  /** Asks for the same until the server refuses; true when it agreed at all. */
  repeats(request: number, fields: object = {}, most = 50): boolean {
    let times = 0;
    while (times < most && this.does(request, fields)) times += 1;
    return times > 0;
  }

  /** What they would have spent until now, had they found enough to buy. */
  get allowance(): number {
    return this.pays * (1 + Math.floor(this.now / DAY / 28));
  }

  buys(product: number): void {
    const order = this.ask(ProtocolType.PAY_TRADE_UP, { a: product });
    if (order?.c) this.role.game.paid(order.c, '');
    this.bought += 1;
  }

  has(prop: number): number {
    return this.role.count('p', prop);
  }

  plays(seconds: number): void {
    for (let left = seconds; left > 0; left -= PING) {
      this.world.pass(Math.min(PING, left));
      this.ask(ProtocolType.USER_PING_UP);
    }
  }

  /** Comes back at an hour of a day, both counted from the beginning. */
  returns(day: number, hour: number): void {
    this.line.leave();
    this.world.pass(Math.max(0, day * DAY + hour * 3600 - this.now));
    this.line = this.enter();
    this.ask(ProtocolType.USER_LOGINAFTER_UP);
    // A second line isn't told of red points, which nobody sees here: they take more time than all else.
    this.line.leave();
    this.line = this.enter();
    this.role = this.line.role;
  }

  /** Watches a fight to its end; nothing when the server refuses it. */
  fight(fields: object, stage = 0): Fight | undefined {
    const report = this.ask(ProtocolType.SCENE_FIGHT_UP, fields) as BattleReport | undefined;
    if (!report) return undefined;
    const fight = {
      stage,
      where: stage ? 'campaign' : this.outing,
      won: report.won === 1,
      rounds: report.seq.length,
      seconds: secondsOf(report),
      pet: petActs(report),
    };
    this.fights.push(fight);
    this.plays(fight.seconds + PAUSE);
    return fight;
  }

  notes(what: string): void {
    if (this.known.has(what)) return;
    this.known.add(what);
    const { level, campaign } = this.data;
    this.firsts.push(`${(this.now / 3600).toFixed(1)} h, stage ${campaign.passed}, level ${level}: ${what}`);
  }
}
