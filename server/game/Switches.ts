import type { BattleReport } from '#modules/battle/replay/report';

/** How requests are answered for a while, to try what a client does with it. */
export interface Behaviour {
  /** Never answers. */
  silent?: boolean;
  /** Milliseconds that the reply comes late. */
  delay?: number;
  /** Refuses with this result code. */
  refuse?: number;
  /** The server's own words beside the code. */
  text?: string;
  /** Sends this payload instead of the real one, or beside the code. */
  payload?: unknown;
  /** For this many requests; otherwise until it is taken back. */
  times?: number;
}

/** For tests and experiments: how the next requests are answered. */
export class Switches {
  private readonly behaviours = new Map<number, Behaviour>();
  private readonly held: (() => void)[] = [];
  private holding = 0;
  /** Sockets stay open, but nobody answers. */
  silence = false;
  /** How many logins are told that the role is still logged in. */
  stillLoggedIn = 0;
  /** Events that run although it isn't their time. */
  events: number[] = [];
  /** Takes the place of the next fights' reports. */
  reports: BattleReport[] = [];

  /** Answers a request (by its number) differently from now on; null ends that. */
  behave(request: number, behaviour: Behaviour | null): void {
    if (behaviour) this.behaviours.set(request, { ...behaviour });
    else this.behaviours.delete(request);
  }

  take(request: number): Behaviour {
    const behaviour = this.behaviours.get(request);
    if (behaviour?.times && --behaviour.times === 0) this.behaviours.delete(request);
    return behaviour ?? {};
  }

  /** Holds back the next replies, and sends them in reverse order. */
  reorder(count: number): void {
    this.holding = count;
  }

  /** Sends a reply now, or when it is its turn. */
  pass(send: () => void): void {
    if (!this.holding) return send();
    this.held.unshift(send);
    this.holding -= 1;
    if (!this.holding) for (const one of this.held.splice(0)) one();
  }
}
