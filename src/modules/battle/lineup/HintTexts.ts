import { BaseGuideVoicesList } from '#data/tables';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import { Tween } from '#engine/Tween';
import { fightKind } from '#modules/battle/kinds';

interface Parts {
  wordC: Group;
  wordC1: Group;
  wordC2: Group;
  wordTxt1: Label;
  wordTxt2: Label;
}

/** The rows of the guide's speeches that tell new players how to place their heroes. */
const [FIRST, SECOND] = [34, 35];

/** Two hints that slide in before the first fights. */
export class HintTexts {
  private readonly groups: Group[];

  /** Null once the player has fought enough. */
  static for(battle: number, parts: Parts): HintTexts | null {
    return fightKind(battle).isExplained?.() ? new HintTexts(parts) : null;
  }

  private constructor(private readonly parts: Parts) {
    const { wordC, wordC1, wordC2, wordTxt1, wordTxt2 } = parts;
    this.groups = [wordC1, wordC2];
    wordTxt1.msg = BaseGuideVoicesList.getInfo(FIRST)?.message_id ?? 0;
    wordTxt2.msg = BaseGuideVoicesList.getInfo(SECOND)?.message_id ?? 0;
    wordC.visible = true;
    this.groups.forEach((group, at) => {
      Object.assign(group, { x: 640, alpha: 0 });
      Tween.of(group)
        .wait(300 * at)
        .to({ x: 0, alpha: 1 }, 400, Ease.sineIn);
    });
  }

  dispose(): void {
    for (const group of this.groups) Tween.removeAll(group);
    this.parts.wordC.visible = false;
  }
}
