/*
 * Keeps the skip and auto-release choices of the summon panels as flags in GlobalData and shows
 * them on the view's buttons. The boards table drives the class: it ties a gear to its board and a
 * flag to the pair of buttons that stand for its two states. The owner binds the pairs from
 * `actions`; a tap then ends in `toggle`, `switchOn` or `set`. Each change of a flag a player asks
 * for goes through `set`, which redraws the buttons.
 */
import { GlobalData } from '#core/GlobalData';
import * as words from '#data/words';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { say } from '#ui/alerts/say';
import type { HeroSummonNewView } from './HeroSummonNewView';

type Flag =
  | 'is_skip_Action'
  | 'is_skip_ActiPT'
  | 'is_skip_ActiAX'
  | 'is_auto_decompose'
  | 'is_auto_decompogn'
  | 'is_auto_ptdecompogn'
  | 'is_auto_axdecompogn';

interface Option {
  flag: Flag;
  /** Its two buttons: the first switches it on. */
  off: string;
  /**
   * Seen while the flag is set; a tap on it sets the flag back to 0.
   */
  on: string;
  /** From which level on it may be switched on, and what is said before. */
  level?: number;
  /**
   * The message handed to `say`, together with the level that is needed.
   */
  refusal?: number;
  /** Can't be on together with this one. */
  excludes?: Flag;
}

interface Board {
  opener: 'settingBtn' | 'settingBtn0' | 'settingBtn1';
  group: 'hideVipGroup' | 'hideVipGroup0' | 'hideVipGroup1';
  options: Option[];
}

/**
 * The two release options at level 100 name each other, because `switchOn` clears only the flag
 * named in the option being switched on.
 */
const boards: Board[] = [
  {
    opener: 'settingBtn',
    group: 'hideVipGroup',
    options: [
      { flag: 'is_skip_Action', off: 'hideBtn0', on: 'hideBtn1' },
      {
        flag: 'is_auto_decompose',
        off: 'hideBtn6',
        on: 'hideBtn7',
        level: 100,
        refusal: words.opensAtLv20405,
        excludes: 'is_auto_decompogn',
      },
      {
        flag: 'is_auto_decompogn',
        off: 'hideBtn8',
        on: 'hideBtn9',
        level: 100,
        refusal: words.opensAtLv20405,
        excludes: 'is_auto_decompose',
      },
    ],
  },
  {
    opener: 'settingBtn0',
    group: 'hideVipGroup0',
    options: [
      { flag: 'is_skip_ActiPT', off: 'hideBtn2', on: 'hideBtn3' },
      { flag: 'is_auto_ptdecompogn', off: 'hideBtn4', on: 'hideBtn5', level: 60, refusal: words.opensAtLv21234 },
    ],
  },
  {
    opener: 'settingBtn1',
    group: 'hideVipGroup1',
    options: [
      { flag: 'is_skip_ActiAX', off: 'hideBtn10', on: 'hideBtn11' },
      { flag: 'is_auto_axdecompogn', off: 'hideBtn12', on: 'hideBtn13', level: 60, refusal: words.opensAtLv21234 },
    ],
  },
];

/** Behind a gear on each panel: what to skip, and whom to release at once. It holds until the game is closed. */
export class SummonSettings {
  constructor(private readonly view: HeroSummonNewView) {
    this.draw();
    view.addEventListener(TouchEvent.TAP, ({ target }: TouchEvent) => this.hideBut(target as Node | null));
  }

  /** Every button with what it does. */
  get actions(): [button: Node, act: () => void][] {
    return boards.flatMap((board) => [
      [this.view[board.opener], () => this.toggle(board)],
      ...board.options.flatMap((option): [Node, () => void][] => [
        [this.button(option.off), () => this.switchOn(option)],
        [this.button(option.on), () => this.set(option.flag, 0)],
      ]),
    ]);
  }

  /**
   * The cast hides whether the part was found, so the names in the table must match those in the
   * skin.
   */
  private button(name: string): Node {
    return this.view.part(name) as Node;
  }

  /** A tap anywhere else closes them. */
  private hideBut(tapped: Node | null): void {
    // The tapped node and its ancestors; with no node the set stays empty and the three boards are
    // hidden.
    const above = new Set<Node>();
    for (let node = tapped; node; node = node.parent) above.add(node);
    // A gear counts as part of its own board, as its tap is already handled by `toggle`. A tap on
    // one gear still closes the other two boards.
    for (const { group, opener } of boards)
      if (!above.has(this.view[opener]) && !above.has(this.view[group])) this.view[group].visible = false;
  }

  private toggle({ group }: Board): void {
    const board: Group = this.view[group];
    board.visible = !board.visible;
    Tween.removeAll(board);
    if (!board.visible) return;
    // It slides in from 16 to the right; the end, x 62, is also its place in the skin.
    Object.assign(board, { alpha: 0, x: 78 });
    Tween.of(board).to({ alpha: 1, x: 62 }, 150);
  }

  private switchOn({ flag, level = 0, refusal = 0, excludes }: Option): void {
    // Without a level the default 0 lets everyone through. At level 59 an option for 60 is
    // refused, and the flag and the buttons stay as they were.
    if (GlobalData.selfRoleVo.level < level) return say(refusal, level);
    // Cleared before `set`, so that its redraw shows both changes at once.
    if (excludes) GlobalData[excludes] = 0;
    this.set(flag, 1);
  }
  private set(flag: Flag, value: 0 | 1): void {
    GlobalData[flag] = value;
    this.draw();
  }
  private draw(): void {
    for (const { flag, off, on } of boards.flatMap(({ options }) => options)) {
      this.button(off).visible = !GlobalData[flag];
      this.button(on).visible = Boolean(GlobalData[flag]);
    }
  }
}
