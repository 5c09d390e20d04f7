/*
 * Plays a whole fight between two sides and their pets and writes it down as the client replays
 * it. `play` fires the opening triggers and then plays rounds; in a round each fighter acts
 * through `act`, whose steps go from `run` to `aim` and on to `strikeAt` or `affect`. Triggers
 * come back through `fire` into `run`, so one blow can set off others. What happens is noted in
 * `rows`, which is replaced at each action and round boundary, so a note must be made before the
 * replacement to land in the right place.
 */
import type { ActionRow, ReportRound } from '#modules/battle/replay/report';
import type { Step } from '#content/tables/skillScript';
import {
  BONUSES,
  type Bonus,
  CLEANSE,
  type Control,
  CONTROLS,
  END_EFFECT,
  HEAL,
  type Lasting,
  LASTING,
  RESISTED,
  SHIELD,
} from './effects';
import { Fighter, FULL_ENERGY, type State, type Trigger } from './fighter';
import { below, type Random } from './random';
import { ATTACK, SKILL } from './report';
import { isSameHero } from './roster';
import { Rows } from './rows';
import { ATTACK_ENERGY, guard, HURT_ENERGY, missChance, resistance, strike } from './rules';

/** A pet stands beside the field: it is never hit, gains energy when its heroes act, and strikes when it has enough. */
export interface PetFighter {
  /**
   * Has skills and energy like any fighter, but is not in the list of fighters, so nothing can aim
   * at it.
   */
  fighter: Fighter;
  /**
   * Energy it gets for each action of a hero on its side.
   */
  gain: number;
}

interface Run {
  /** Whom `them` means. */
  them?: readonly Fighter[];
  /** Who has caused it: `foe` means him, and nobody strikes back at what strikes back. */
  cause?: Fighter;
  /**
   * Set while a hero's active skill runs, and handed on to `strike`.
   */
  skill?: boolean;
}

/**
 * With one of these a fighter does nothing at all. Silence, disarm and tangle only hinder him and
 * are asked for elsewhere.
 */
const LOST_TURN: Control[] = ['stun', 'freeze', 'stone'];

/** Plays a fight round by round and writes it down. */
export class Battle {
  /**
   * One entry for each round played: what came before the actions, the actions, who returned, and
   * what closed the round.
   */
  readonly rounds: ReportRound[] = [];
  private round = 1;
  private rows = new Rows();

  /**
   * All chance comes from `random`, drawn in the order of play, so one draw more or less shifts
   * all that follow.
   */
  constructor(
    readonly fighters: readonly Fighter[],
    private readonly pets: readonly PetFighter[],
    private readonly random: Random,
    private readonly ink: number,
    private readonly lastRound: number,
  ) {}

  /** True when the left side has won. */
  play(): boolean {
    // These rows are still in `rows` when the first round begins, which puts them into its opening
    // part.
    for (const actor of [...this.fighters, ...this.pets.map(({ fighter }) => fighter)]) this.fire(actor, 'start');
    for (; this.round <= this.lastRound; this.round += 1) {
      this.playRound();
      // The left side is asked first, so it loses if both are beaten.
      if (this.beaten(0)) return false;
      if (this.beaten(1)) return true;
    }
    // When the rounds run out, the left side has not won.
    return false;
  }

  /**
   * Gives a new array of the living, which callers may sort or cut without harm to `fighters`.
   */
  private team(side: number): Fighter[] {
    return this.fighters.filter((fighter) => fighter.side === side && !fighter.dead);
  }

  /**
   * A fallen fighter who is going to return keeps his side in the fight.
   */
  private beaten(side: number): boolean {
    return this.fighters.every((fighter) => fighter.side !== side || (fighter.dead && !fighter.returns));
  }

  private playRound(): void {
    // Only the first round has rows from before it: what happened when the battle began.
    if (this.round > 1) this.endStates();
    // Taken before the first action, since each action starts with fresh rows.
    const before = this.rows.asStatus();
    const relives: ReportRound[2] = [];
    for (const fighter of this.fighters) {
      // Cleared for everyone before the turns, because `control` asks who has already acted in
      // this round.
      fighter.acted = false;
      if (fighter.returns?.round !== this.round) continue;
      fighter.hp = fighter.returns.hp;
      fighter.returns = null;
      relives.push([0, 0, fighter.place, fighter.hp]);
    }
    const actions: ActionRow[] = [];
    // The order is settled once for the round; a change of speed counts from the next one.
    for (const fighter of this.order()) {
      if (this.beaten(0) || this.beaten(1)) break;
      if (fighter.dead) continue;
      const action = this.act(fighter);
      fighter.acted = true;
      // A lost turn writes no action and gives the pet no chance to strike, though the fighter
      // counts as having acted.
      if (!action) continue;
      actions.push(action);
      // The pet follows at once on the hero whose action filled its energy, as long as there are
      // foes to fight.
      const pet = this.pets.find((one) => one.fighter.side === fighter.side);
      if (pet && pet.fighter.energy >= FULL_ENERGY && !this.beaten(1 - fighter.side))
        actions.push(this.action(SKILL, pet.fighter, () => this.run(pet.fighter, pet.fighter.from.skills.active)));
    }
    // Keeps the close of the round apart from the last action, whose rows are already in the
    // report.
    this.rows = new Rows();
    if (!this.beaten(0) && !this.beaten(1)) this.closeRound();
    this.rounds.push([before, actions, relives, this.rows.asStatus()]);
    this.rows = new Rows();
  }

  /** The client ends states by itself when their rounds are over, but not shields. */
  private endStates(): void {
    // A state for one round, put in round 3, holds until 4 and goes when round 4 begins.
    for (const fighter of this.fighters) {
      // Read before the states are sorted out, so that the end is told only when no shield is
      // left.
      const { shield } = fighter;
      fighter.states = fighter.states.filter((state) => state.until > this.round);
      if (shield && !fighter.shield) this.rows.effect(fighter, END_EFFECT, SHIELD);
    }
  }

  /** The fastest begins. Then the sides take turns, so that no fast team strikes the other down before it acts. */
  private order(): Fighter[] {
    const speed = new Map(this.fighters.map((fighter) => [fighter, fighter.whole('spd')]));
    // A missing fighter counts as speed 0, so a side with nobody left comes last.
    const bySpeed = (a?: Fighter, b?: Fighter) => (b ? (speed.get(b) ?? 0) : 0) - (a ? (speed.get(a) ?? 0) : 0);
    // Of two who are equally fast each begins every other round.
    const sides = (this.round % 2 ? [0, 1] : [1, 0])
      .map((side) => this.team(side).sort((a, b) => bySpeed(a, b) || a.place - b.place))
      .sort(([a], [b]) => bySpeed(a, b));
    // With three on the first side and one on the other the order is first, other, first, first.
    // Six turns are all a side gets.
    const turns = [0, 1, 2, 3, 4, 5].flatMap((turn) => sides.flatMap((team) => team[turn] ?? []));
    // Puts the tangled last; the sort is stable, so the order within both groups stays.
    return turns.sort((a, b) => Number(a.has('tangle')) - Number(b.has('tangle')));
  }

  private act(fighter: Fighter): ActionRow | null {
    if (LOST_TURN.some((control) => fighter.has(control))) return null;
    const { attack, active } = fighter.from.skills;
    // A silenced fighter keeps his energy and falls back on the plain attack.
    const skill = fighter.energy >= FULL_ENERGY && !fighter.has('silence');
    // Disarm stops only the plain attack, so a full skill still goes off.
    if (!skill && fighter.has('disarm')) return null;
    return this.action(skill ? SKILL : ATTACK, fighter, () => {
      if (!skill) fighter.gainEnergy(ATTACK_ENERGY);
      // Those who were struck are passed on, so that a trigger's steps can aim at `them`.
      const them = this.run(fighter, skill ? active : attack, { skill });
      this.fire(fighter, skill ? 'skill' : 'attack', { them });
      this.feedPet(fighter.side);
    });
  }

  /**
   * Runs inside the hero's action, so the pet's new energy appears in the same rows.
   */
  private feedPet(side: number): void {
    const pet = this.pets.find(({ fighter }) => fighter.side === side);
    if (!pet) return;
    pet.fighter.gainEnergy(pet.gain);
    this.rows.changed(pet.fighter);
  }

  private action(kind: ActionRow[0], actor: Fighter, does: () => void): ActionRow {
    this.rows = new Rows();
    // Emptied before the steps run, so energy that a skill gives to its own user is kept.
    if (kind === SKILL) actor.energy = 0;
    does();
    // Health and energy are read after the steps, and so include what answers have done to the
    // actor.
    return [kind, actor.place, actor.hp, actor.energy, this.rows.asTargets(), [0, 0, 0], 0];
  }

  /**
   * Called only while both sides still stand; burning can beat a side here, which `play` notices
   * afterwards.
   */
  private closeRound(): void {
    for (const fighter of this.fighters) {
      for (const state of fighter.states) {
        // `fall` gives the fighter a new empty list, but this loop still walks the old one and has
        // to stop by itself.
        if (fighter.dead) break;
        if (state.effect === LASTING.regen) this.heal(fighter, state.value, state.by);
        else if (state.effect === LASTING.burn || state.effect === LASTING.poison || state.effect === LASTING.bleed)
          this.hurt(fighter, state.value * (1 - guard(fighter)), state.by);
      }
      this.fire(fighter, 'end');
    }
    for (const { fighter } of this.pets) this.fire(fighter, 'end');
  }

  private fire(fighter: Fighter, on: string, run: Run = {}): void {
    // Whoever falls to an answer ends his blow, but does nothing more.
    if (fighter.dead) return;
    // The dice are thrown only for triggers of the right name. A chance of 25 happens when the
    // draw is below 0.25.
    const happens = (trigger: Trigger) => trigger.on === on && this.random() * 100 < trigger.chance;
    // Without another cause the fighter himself is it. That marks the steps as an answer, yet
    // leaves `foe` to be chosen as usual.
    for (const trigger of fighter.from.skills.triggers)
      if (happens(trigger)) this.run(fighter, trigger.steps, { cause: fighter, ...run });
  }

  /**
   * Returns everyone struck, together with those it was given. Targets are sought anew for each
   * step, so a later step passes over the fallen.
   */
  private run(actor: Fighter, steps: readonly Step[], run: Run = {}): Fighter[] {
    const them = new Set(run.them);
    for (const step of steps) {
      for (const target of this.aim(actor, step, [...them], run.cause)) {
        if (step.what !== 'hit') this.affect(actor, target, step);
        else if (this.strikeAt(actor, target, step, run)) them.add(target);
      }
    }
    return [...them];
  }

  private aim(actor: Fighter, { to }: Step, them: Fighter[], cause?: Fighter): Fighter[] {
    const foes = this.team(1 - actor.side);
    // Those with the smallest share of their health left come first, which is whom `friend` and
    // `friends2` take.
    const friends = this.team(actor.side).sort((a, b) => a.hp / a.maximum - b.hp / b.maximum);
    // If nobody stands in the wanted row, the whole side is aimed at.
    const row = (front: boolean) => {
      const found = foes.filter((foe) => foe.inFront === front);
      return found.length ? found : foes;
    };
    // Draws from a copy without putting back, so nobody is chosen twice; fewer foes than asked for
    // means all of them.
    const some = (count: number) => {
      const rest = [...foes];
      return Array.from({ length: Math.min(count, rest.length) }, () =>
        rest.splice(below(this.random, rest.length), 1),
      ).flat();
    };
    const away = (foe: Fighter) => Math.abs(foe.lane - actor.lane);
    // Picks the lowest rank, then the lower place; an empty list gives nobody.
    const first = (list: Fighter[], rank: (foe: Fighter) => number) =>
      list.sort((a, b) => rank(a) - rank(b) || a.place - b.place).slice(0, 1);
    switch (to) {
      case 'foe':
        // An answer goes to the foe who caused it, and to nobody if he has fallen.
        return cause && cause.side !== actor.side ? [cause].filter((one) => !one.dead) : first(row(true), away);
      case 'front':
      case 'back':
        return row(to === 'front');
      case 'foes':
        return foes;
      case 'foes2':
      case 'foes3':
        return some(Number(to.at(-1)));
      case 'weak':
        return first(foes, (foe) => foe.hp / foe.maximum);
      case 'strong':
        return first(foes, (foe) => -foe.stats.attack);
      case 'them':
        return them.filter((one) => !one.dead);
      case 'self':
        // Steps that run at a fighter's death can therefore give him nothing.
        return actor.dead ? [] : [actor];
      case 'friend':
      case 'friends2':
        return friends.slice(0, to === 'friend' ? 1 : 2);
      case 'team':
        return friends;
      default:
        throw new Error(`No skill can aim at "${to}"`);
    }
  }

  private strikeAt(actor: Fighter, target: Fighter, step: Step, run: Run): boolean {
    let struck = false;
    // Each blow has its own chance to miss, and the rest are dropped once the target falls.
    for (let hit = 0; hit < step.times && !target.dead; hit += 1) {
      if (this.random() < missChance(actor, target)) {
        this.rows.dodged(target);
        continue;
      }
      const how = { percent: step.value, skill: run.skill === true, round: this.round, ink: this.ink };
      const { damage, critical } = strike(actor, target, how, this.random);
      this.hurt(target, damage, actor, critical);
      struck = true;
    }
    // What follows happens once for the whole step, however many blows landed, and not for the
    // fallen.
    if (!struck || target.dead) return struck;
    target.gainEnergy(HURT_ENERGY);
    this.rows.changed(target);
    // Only a strike that is no answer itself sets off answers, otherwise two fighters could strike
    // back at each other without end.
    if (!run.cause) this.fire(target, 'hurt', { cause: actor });
    return struck;
  }

  private hurt(target: Fighter, strength: number, by: Fighter, critical = false): void {
    // At least 1 and whole: 12.7 becomes 12, and 0.4 becomes 1.
    const damage = Math.max(1, Math.floor(strength));
    // Asked before the loss, since this very blow may use the shield up.
    const shielded = target.shield > 0;
    target.lose(damage);
    by.dealt += damage;
    this.rows.hit(target, damage, critical);
    if (shielded) this.rows.shield(target);
    if (target.dead) {
      this.fall(target);
      this.fire(by, 'kill');
    } else if (!target.halved && target.hp < target.maximum / 2) {
      // Set before firing, so that further harm during the answer does not set it off again.
      target.halved = true;
      this.fire(target, 'half');
    }
  }

  private fall(fighter: Fighter): void {
    fighter.states = [];
    // Steps for death run at the first fall only; one who has returned stays down the second time.
    if (fighter.fallen) return;
    fighter.fallen = true;
    // `fire` turns the dead away, so these triggers are run from here, without a throw for their
    // chance.
    for (const { on, steps } of fighter.from.skills.triggers) {
      if (on !== 'death') continue;
      // A trigger that revives does only that; its other steps are not run.
      const again = steps.find((step) => step.what === 'revive');
      if (again)
        fighter.returns = {
          round: this.round + 1,
          hp: Math.max(1, Math.floor((fighter.maximum * again.value) / 100)),
        };
      else this.run(fighter, steps, { cause: fighter });
    }
  }

  private heal(target: Fighter, value: number, by: Fighter): void {
    // Only what was missing is healed and credited; at full health nothing is written.
    const healed = Math.min(target.maximum - target.hp, value);
    if (healed <= 0) return;
    target.hp += healed;
    by.healed += healed;
    this.rows.effect(target, HEAL, healed);
  }

  private affect(actor: Fighter, target: Fighter, step: Step): void {
    // An attack of 950 and a value of 30 give 285, fixed now and not changed by later bonuses.
    const share = Math.floor((actor.stats.attack * step.value) / 100);
    const until = this.round + Math.max(1, step.rounds);
    const state = { value: share, until, bad: false, by: actor, step };
    const { what } = step;
    if (step.stat) {
      const [, effect] = BONUSES[what as Bonus];
      // Long bonuses add up, short ones are only renewed. The same one from a copy replaces the old one.
      const isOld = (one: State): boolean =>
        one.by === actor
          ? step.rounds < 3 && one.step === step
          : one.effect === effect && one.by.side === actor.side && isSameHero(one.by.from.role, actor.from.role);
      target.states = target.states.filter((one) => !isOld(one));
      // A bonus keeps the step's own percentage, not the share of attack.
      this.put(target, { ...state, effect, value: step.value, bad: step.value < 0 });
    } else if (what in LASTING) {
      const effect = LASTING[what as Lasting];
      // One such state for each effect, whoever put it there: the newest replaces the old one,
      // even if that was stronger.
      target.states = target.states.filter((one) => one.effect !== effect);
      this.put(target, { ...state, effect, bad: what !== 'regen' });
    } else if (what in CONTROLS) this.control(actor, target, step);
    else if (what === 'heal') this.heal(target, share, actor);
    else if (what === 'cleanse') this.cleanse(target);
    else if (what === 'energy') {
      target.gainEnergy(Math.round(step.value));
      this.rows.changed(target);
    } else if (what === 'shield') {
      // Shields are added beside older ones and have a row of their own instead of the usual sign.
      target.states.push({ ...state, effect: SHIELD });
      this.rows.shield(target);
    } else if (what !== 'revive') throw new Error(`No skill can do "${what}"`);
  }

  /** Whoever has already acted loses the next turn instead. */
  private control(actor: Fighter, target: Fighter, step: Step): void {
    const chance = step.chance / 100;
    const roll = this.random();
    if (roll >= chance) return;
    // One throw decides both. With a chance of 40% and a resistance of 0.25, below 0.3 it takes
    // hold, from 0.3 to 0.4 it is resisted, and above that nothing is shown.
    if (roll >= chance * (1 - resistance(target))) {
      this.rows.effect(target, RESISTED);
      return;
    }
    // One round put in round 3 lasts until 4 for a target still to act, and until 5 for one who
    // has acted.
    const until = this.round + Math.max(1, step.rounds) + Number(target.acted);
    this.put(target, { effect: CONTROLS[step.what as Control], value: 0, until, bad: true, by: actor, step });
  }

  private put(target: Fighter, state: State): void {
    // Added before it is shown, because `show` looks for the longest among the target's states.
    target.states.push(state);
    this.show(target, state);
  }

  /** The client keeps one sign for an effect, as long as its longest state holds. */
  private show(target: Fighter, { effect, value }: State): void {
    const ends = target.states.filter((one) => one.effect === effect).map((one) => one.until);
    this.rows.effect(target, effect, value, Math.max(...ends) - this.round);
  }

  private cleanse(target: Fighter): void {
    // Noted before they are removed, to know which signs may have to end.
    const ended = new Set(target.states.filter((state) => state.bad).map((state) => state.effect));
    target.states = target.states.filter((state) => !state.bad);
    this.rows.effect(target, CLEANSE);
    // A good state can share its effect with a bad one, such as a bonus and a loss of the same
    // stat; the sign then stays.
    for (const effect of ended)
      if (!target.states.some((state) => state.effect === effect)) this.rows.effect(target, END_EFFECT, effect);
  }
}
