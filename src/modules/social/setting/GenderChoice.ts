import { GlobalData } from '#core/GlobalData';
import { toast } from '#core/toast';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import type { SettingMainView } from './SettingMainView';

const [MALE, FEMALE] = [1, 2];
const PRICE = 50;
/** The first choice is free. */
const FIRST = { [MALE]: words.chooseMaleTheFirst190476, [FEMALE]: words.chooseFemaleTheFirst190473 };

/** The chooser that folds out beneath the player's gender. */
export class GenderChoice {
  constructor(private readonly view: SettingMainView) {
    const { hideVipGroup, genderGrougImg, hideBtn0, hideBtn1, hideBtn2, hideBtn3 } = view;
    const keepsOpen: Node[] = [genderGrougImg, hideBtn0, hideBtn1, hideBtn2, hideBtn3];
    view.onButton(genderGrougImg, () => {
      if (view.isOwn) this.show(!hideVipGroup.visible);
    });
    view.onButton(hideBtn0, () => this.ask(MALE));
    view.onButton(hideBtn2, () => this.ask(FEMALE));
    view.addEventListener(TouchEvent.TAP, ({ target }: TouchEvent) => {
      if (!keepsOpen.includes(target as Node)) this.show(false);
    });
  }

  show(isOpen: boolean): void {
    this.view.hideVipGroup.visible = isOpen;
  }

  /** One's own is marked, the other one can be chosen. */
  draw(): void {
    const { hideBtn0, hideBtn1, hideBtn2, hideBtn3 } = this.view;
    const gender = Number(GlobalData.selfRoleVo.gender);
    hideBtn0.visible = !(hideBtn1.visible = gender === MALE);
    hideBtn2.visible = !(hideBtn3.visible = gender === FEMALE);
  }

  private ask(gender: number): void {
    const isPaid = GlobalData.selfRoleVo.set_gender_num > 0;
    const question = BaseMessagesList.getMessage(isPaid ? words.changeThisForDiamonds190472 : (FIRST[gender] ?? 0));
    whenAgreed(question, () => {
      if (isPaid && GlobalData.selfRoleVo.diamond < PRICE)
        toast(BaseMessagesList.getMessage(words.notEnoughDiamonds21032).replaceAll('<br>', '\n'));
      else this.choose(gender);
    });
  }
  private choose(gender: number): void {
    // The question may have outlived the settings.
    if (!this.view.isShow()) return;
    this.view.proxy.req10251(gender);
    this.view.drawGender();
    this.show(false);
  }
}
