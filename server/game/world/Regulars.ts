import type { RoleData } from '#server/game/RoleData';
import type { Store } from '#server/store';

/** How many are remembered in each world. */
const MOST = 100;

const seenAt = ({ online, created }: RoleData): number => online?.seen ?? created;

/** Who has come last to each world, the latest first. */
export class Regulars {
  private readonly worlds = new Map<number, number[]>();

  constructor(store: Store) {
    const roles = store.names('roles/').flatMap((name) => store.get(name as `roles/${number}`) ?? []);
    for (const { id, world } of roles.sort((one, other) => seenAt(other) - seenAt(one))) {
      const ids = this.in(world);
      if (ids.length < MOST) this.worlds.set(world, [...ids, id]);
    }
  }

  in(world: number): readonly number[] {
    return this.worlds.get(world) ?? [];
  }

  came({ id, world }: RoleData): void {
    const others = this.in(world).filter((one) => one !== id);
    this.worlds.set(world, [id, ...others].slice(0, MOST));
  }
}
