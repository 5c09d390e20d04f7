import { reportFailure } from '#engine/events';
import { LAST_LAYER } from './finds';
import type { DigReply, DugPlaces, LayerReply } from './replies';

/** What a tap on a place means. */
export type Tap = 'nothing' | 'choose' | 'dig' | 'noKey' | 'goDown' | 'bottom';

function readPlaces(text: LayerReply['d']): DugPlaces {
  if (!text) return {};
  try {
    return (JSON.parse(String(text)) as DugPlaces | null) ?? {};
  } catch (error) {
    reportFailure(error);
    return {};
  }
}

/** The rules of a layer: what is known of its places, and what may be done with them. */
export class DigBoard {
  layer = 1;
  keys = 0;
  /** The chosen grand prize, or 0. */
  grand = 0;
  isFound = false;
  /** What was dug, and whether the grand prize lay there. */
  readonly dug = new Map<number, boolean>();
  /** Places that the server was asked to uncover. */
  private readonly asked = new Set<number>();

  show({ a, b, c, d, e }: LayerReply): void {
    Object.assign(this, { layer: a, keys: b, grand: c, isFound: e === 1 });
    this.dug.clear();
    this.asked.clear();
    for (const [place, found] of Object.entries(readPlaces(d))) this.dug.set(Number(place), Number(found?.[1]) === 1);
  }

  /** Each place is asked for once, and no more of them than there are keys. */
  tap(place: number): Tap {
    if (!this.grand) return place === 1 ? 'choose' : 'nothing';
    if (this.dug.get(place)) return this.layer < LAST_LAYER ? 'goDown' : 'bottom';
    if (this.dug.has(place) || this.asked.has(place)) return 'nothing';
    if (this.keys <= this.asked.size) return this.keys ? 'nothing' : 'noKey';
    this.asked.add(place);
    return 'dig';
  }

  /** False for a place of another layer. */
  uncover({ a, b, d }: DigReply): boolean {
    if (a !== this.layer) return false;
    this.asked.delete(b);
    // A late answer, which the layer has told already.
    if (!this.dug.has(b)) this.keys = Math.max(0, this.keys - 1);
    this.dug.set(b, d === 1);
    this.isFound ||= d === 1;
    return true;
  }

  isAsked(place: number): boolean {
    return this.asked.has(place);
  }
  /** Refused or lost: the places can be tapped again. */
  refused(): void {
    this.asked.clear();
  }
}
