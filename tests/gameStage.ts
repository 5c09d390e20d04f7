import { App } from '#core/App';
import { LayerManager } from '#core/LayerManager';
import type { Stage } from '#engine/Stage';
import { makeStage } from './stage';

/** A stage with the game's layers on it, where windows can open. */
export function gameStage(): Stage {
  const stage = makeStage();
  App.StageUtils.setStage(stage);
  for (const layer of LayerManager.all) stage.addChild(layer);
  return stage;
}
