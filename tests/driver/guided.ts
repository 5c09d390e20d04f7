import type { remote } from '#core/remote';
import type { Node } from '#engine/Node';

export interface Tap {
  /** The tutorial's step. */
  step: number;
  /** What is tapped. */
  what: string;
  x: number;
  y: number;
}

type Overlay = Node & { target: Node | null } & Record<'hand' | 'ring' | 'txtC' | 'txtC2', Node>;

/**
 * What somebody taps who does what the game says: what the hand points at, a talk, a window that waits for an answer.
 * Null while there is nothing to do. It also runs in the page, so it can use nothing but what it is given.
 */
export function nextTap(game: typeof remote): Tap | null {
  const step = game.App.GuideUtils.currGuideId;
  const isSeen = (path: string): boolean => {
    let at = game.find(path);
    if (!at?.stage) return false;
    while (at?.visible) at = at.parent;
    return !at;
  };
  const overlay = game.find('GuideView') as Overlay | null;
  if (overlay && isSeen('GuideView')) {
    const { hand, target, ring } = overlay;
    if (hand?.visible && target) {
      const what = target.name || target.constructor.name;
      return { step, what, ...overlay.localToStage(ring.x, ring.y) };
    }
    if (overlay.txtC.visible && overlay.txtC2.visible) return { step, what: 'talk', x: 320, y: 300 };
  }
  const windows = [
    ...['StoryView', 'BattleEndView.okBtn', 'LevelupView', 'FunctionView', 'CommonPrizeView.confirmBtn'],
    ...['DiaoluoView.okBtn', 'YesOrNoAlertLogin.yesBtn', 'NoticeView.okBtn', 'LoginView'],
  ];
  for (const what of windows)
    try {
      if (isSeen(what)) return { step, what, ...game.middle(what) };
    } catch {
      // Something lies over it.
    }
  return null;
}
