import { ScreenView } from '#ui/ScreenView';
import { ButtonGroup } from '#core/ButtonGroup';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import type { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import type { Section } from '#modules/main/screen/icons/BootCamp';
import type { BootCampController } from './BootCampController';
import type { BootCampMainSkin } from './BootCampSkins';

export const [CHALLENGE, BOUNTY, STAGES, PACKS] = [0, 1, 2, 3] as const;
/** The parts of the camp, by their tabs. The stages' boxes are no event, but a function. */
export const parts = [ActType.TenDayChallenge, ActType.BountyMissions, 204, ActType.NovicePreferential];

export interface CampBase extends Parts<typeof BootCampMainSkin> {}

/** What the camp's tabs have in common. */
export abstract class CampBase extends ScreenView<BootCampController> {
  protected readonly skinFile = 'BootCampMainSkin';
  protected tabGroupExt!: ButtonGroup;

  protected get sections(): Section[] {
    return (GlobalData.bootCampIconData as Section[] | undefined) ?? [];
  }

  /** Something was claimed: whether a part of the camp still has a reward. */
  protected settle(tab: number, isDue: boolean): void {
    const section = this.sections.find(({ act_id }) => Number(act_id) === parts[tab]);
    if (section) section.a = Number(isDue);
    this.tabGroupExt.showDian(tab, isDue);
  }

  /** `changed` hears of another choice; what `refuses` says no to can't be chosen. */
  protected group(
    box: Group,
    chosen: number,
    changed: (index: number) => void,
    refuses?: (index: number) => boolean,
  ): ButtonGroup {
    const group = new ButtonGroup(box, chosen);
    this.cleanup.add(() => group.dispose());
    group.onChoice(
      (at) => changed.call(this, at),
      (at) => !refuses?.call(this, at),
    );
    return group;
  }
}
