/** How many places the ring has. */
export const TotalNums = 10;

/** Who stands where. Whoever leaves moves nobody; whoever comes takes the first free place. */
export class RingPlaces {
  /** The heroes' unique ids by place, from 1 on; 0 for a free one. */
  readonly decomposeList: Record<number, number> = {};

  constructor() {
    this.clear();
  }

  clear(): void {
    for (let place = 1; place <= TotalNums; place += 1) this.decomposeList[place] = 0;
  }

  /** 0 when the hero has none. */
  placeOf(urid: number): number {
    for (let place = 1; place <= TotalNums; place += 1) if (this.decomposeList[place] === urid) return place;
    return 0;
  }

  /** The place that the hero has taken; 0 when there was none, or when he stands on one already. */
  put(urid: number): number {
    const place = this.placeOf(urid) ? 0 : this.placeOf(0);
    if (place) this.decomposeList[place] = urid;
    return place;
  }

  /** The place that the hero has left. */
  take(urid: number): number {
    const place = this.placeOf(urid);
    if (place) this.decomposeList[place] = 0;
    return place;
  }

  get isFull(): boolean {
    return !this.placeOf(0);
  }

  /** In the order of the places. */
  get urids(): number[] {
    return Object.values(this.decomposeList).filter(Boolean);
  }
}
