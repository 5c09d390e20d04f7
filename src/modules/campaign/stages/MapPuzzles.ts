import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import { LayerManager } from '#core/LayerManager';
import { ObjectPool } from '#core/ObjectPool';
import { GuardedJSON } from '#data/GuardedJSON';
import { BaseGameCheckpointList } from '#data/tables';
import type { Point } from '#engine/Node';
import type { DropItem } from './hook/DropItem';
import { SGameEnterItem, SGameKeyItem } from './world/SGameItems';
import type { ZhanYiView } from './ZhanYiView';
import { ZhanYiUtils } from './ZhanYiUtils';

/** Later stages have no puzzles. */
const LAST_STAGE = 30;
const SIZE = 0.6;
const KEY_DELAY = 400;
const KEY_FLIGHT = 2500;
/** Where a key starts whose stage isn't shown. */
const ELSEWHERE = { x: 360, y: 440 };

/** The puzzles beside the first stages, and the keys that they give. */
export class MapPuzzles {
  private ways: SGameEnterItem[] = [];
  private keys: SGameKeyItem[] = [];
  private readonly delays = new Cleanup(this);
  private isOver = false;

  constructor(private readonly view: ZhanYiView) {}

  add(stage: number, node: Point): void {
    const puzzle = stage <= LAST_STAGE ? BaseGameCheckpointList.getInfo(stage) : undefined;
    if (!puzzle) return;
    const beside = (text: string): Point => {
      const { x = 0, y = 0 } = GuardedJSON.parse<Partial<Point>>(this, text) ?? {};
      return { x: node.x + Number(x), y: node.y + Number(y) };
    };
    const isPassed = stage <= ZhanYiUtils.pass_scene_id;
    const isDone = App.BagData.getGameState(puzzle.auto_id) === 1;
    const way = Object.assign(new SGameEnterItem(puzzle), beside(puzzle.pos), { scaleX: SIZE, scaleY: SIZE });
    way.enabled = isPassed;
    this.ways.push(this.view.wayC.addChild(way));
    if (puzzle.auto_id === 1 && isPassed && !isDone) way.showShake();
    if (puzzle.get_key_num > 0 && !isDone)
      this.keys.push(this.view.wayC.addChild(Object.assign(new SGameKeyItem(puzzle), beside(puzzle.pos_1))));
  }

  /** The first puzzle needs no more attention. */
  complete(checkpoint: number): void {
    if (checkpoint === 1) this.ways.find(({ info }) => info?.auto_id === 1)?.stopShake();
  }

  /** The key that was won goes to the others. */
  flyKey(checkpoint: number): void {
    this.delays.later(KEY_DELAY, () => {
      const at = this.keys.findIndex(({ info }) => info?.auto_id === checkpoint);
      const [key] = at < 0 ? [] : this.keys.splice(at, 1);
      const from = key?.stage ? key.localToStage(40, 40) : ELSEWHERE;
      key?.dispose();
      const to = this.view.boxBtn.localToStage(44, 40);
      const flying = ObjectPool.pop<DropItem>('DropItem').init('sgame_yaoshi');
      LayerManager.UI_Tips.addChild(flying);
      flying.startMove(from, to, to, to, to, KEY_FLIGHT, () => {
        if (!this.isOver) this.view.side.drawKeys();
      });
    });
  }

  clear(): void {
    for (const one of [...this.ways, ...this.keys]) one.dispose();
    this.ways = [];
    this.keys = [];
  }

  dispose(): void {
    this.isOver = true;
    this.delays.run();
    this.clear();
  }
}
