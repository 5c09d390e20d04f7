import { BaseGuideVoicesList } from '#data/tables';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import { Tween } from '#engine/Tween';
import { fightKind } from '#modules/battle/kinds';

/** The rows of the guide's speeches that tell new players how to place their heroes. */
const ROWS = [34, 35];

/** Two hints that slide in before the first fights. */
export class HintTexts {
  /** Null once the player has fought enough. */
  static for(battle: number, ...parts: ConstructorParameters<typeof HintTexts>): HintTexts | null {
    return fightKind(battle).isExplained?.() ? new HintTexts(...parts) : null;
  }

  constructor(
    private readonly both: Group,
    private readonly groups: readonly Group[],
    labels: readonly Label[],
  ) {
    labels.forEach((label, at) => (label.msg = BaseGuideVoicesList.getInfo(ROWS[at] ?? 0)?.message_id ?? 0));
    both.visible = true;
    groups.forEach((group, at) => {
      Object.assign(group, { x: 640, alpha: 0 });
      Tween.of(group)
        .wait(300 * at)
        .to({ x: 0, alpha: 1 }, 400, Ease.sineIn);
    });
  }

  dispose(): void {
    for (const group of this.groups) Tween.removeAll(group);
    this.both.visible = false;
  }
}
