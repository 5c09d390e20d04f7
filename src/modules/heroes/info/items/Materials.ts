import { BaseArtifactList } from '#data/tables';

const PLACES = 8;

/** The artifacts that are to be fed to another one: up to eight kinds, each in a place of its own. */
export class Materials {
  readonly places: (readonly [id: number, count: number] | null)[] = Array.from({ length: PLACES }, () => null);

  clear(): void {
    this.places.fill(null);
  }
  countOf(id: number): number {
    return this.places.find((place) => place?.[0] === id)?.[1] ?? 0;
  }

  /** Takes this many of a kind, in its place or in the first empty one. When all are taken, nothing changes. */
  put(id: number, count: number): void {
    const own = this.places.findIndex((place) => place?.[0] === id);
    const at = own >= 0 ? own : this.places.indexOf(null);
    if (at >= 0) this.places[at] = count > 0 ? [id, count] : null;
  }

  /** What has left the bag can't be fed any more. */
  keepWithin(held: (id: number) => number): void {
    for (const place of [...this.places]) if (place) this.put(place[0], Math.min(place[1], held(place[0])));
  }

  get exp(): number {
    return this.places.reduce(
      (sum, place) => sum + (place ? (BaseArtifactList.getInfo(place[0])?.artifact_exp ?? 0) * place[1] : 0),
      0,
    );
  }

  /** As the server reads them. */
  toString(): string {
    return this.places.flatMap((place) => (place ? `${place[0]}_${place[1]}` : [])).join(':');
  }
}
