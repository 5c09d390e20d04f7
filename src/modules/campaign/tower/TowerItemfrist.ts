import { defineClass } from '#core/classes';
import { isGreat } from './floors';
import { type Rooms, Storey } from './Storey';

/** The lowest floor that can be seen, with the ground below it. */
export class TowerItemfrist extends Storey {
  constructor() {
    super('TowerItemfristSkin');
  }

  protected roomsOf(floor: number): Rooms {
    return {
      gate: isGreat(floor) ? 'tower_b3' : 'tower_b1',
      gateX: isGreat(floor) ? 167 : 160,
      numberX: 194,
      hasOwnGate: isGreat(floor),
      light: { x: 243, scaleX: 1, scaleY: 0.9 },
      hand: { x: 236, y: 112 },
      enemyX: 440,
      friends: 0.51,
    };
  }
}
defineClass('TowerItemfrist', TowerItemfrist);
