import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './HeroGameController';
import { GameState, HeroGameConst } from './HeroGameConst';

const replies = {
  [ProtocolType.SMALLGAME_GOTPRIZES_UP]: ({ gid }: { gid: number }) => ({ a: gid, b: 1, c: [gid] }),
};
const scenery = 'guanka_worldMap_Bg_jpg';
const level = (number: number, after?: () => void) =>
  feature('HeroGameController', {
    arg: [number, false],
    replies,
    scenery,
    before: () => (GlobalData.selfRoleVo.smallGamePrize = number > 2 ? [1, 2] : []),
    after,
  });
const result = (view: number, state: number) =>
  level(1, () => {
    HeroGameConst.isGuide = false;
    setTimeout(() => App.ViewManager.open(view, [state, 1]), 1500);
  });

export const previews = {
  PuzzleAward: feature('HeroGameController', { arg: [1, true], scenery }),
  PuzzleWon: result(ViewConst.HeroGameWinView, GameState.WON),
  PuzzleLost: result(ViewConst.HeroGameFailView, GameState.BURNED),
  Puzzle1: level(1),
  Puzzle2: level(2),
  Puzzle3: level(3),
  Puzzle4: level(4),
};
