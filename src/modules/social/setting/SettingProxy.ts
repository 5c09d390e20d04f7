import { BaseProxy } from '#core/BaseProxy';
import { Cleanup } from '#core/Cleanup';
import { GlobalData } from '#core/GlobalData';
import { inFlight } from '#core/inFlight';
import type { Key } from '#data/tables/table';
import { HeroLook } from '#modules/social/api';
import { ProtocolType as P } from '#net/ProtocolType';
import type { SettingController } from './SettingController';
import type { SettingIconListView } from './SettingIconListView';
import type { SettingMainView } from './SettingMainView';

/** Every portrait that the player has. */
const ALL = 1;

/** A portrait that the player has, and whether it is new. */
export interface PortraitRecord {
  a: number;
  b?: number;
}

/** How often the gender was chosen. */
export interface GenderReply {
  a: number;
}

export class SettingProxy extends BaseProxy {
  panel: SettingMainView | null = null;
  iconPanel: SettingIconListView | null = null;
  private readonly heroLook = new HeroLook(this);

  constructor(controller: SettingController) {
    super(controller);
    this.granted(P.USER_GETAVATARS_DOWN, (list) => this.iconPanel?.updateData(list));
    this.granted(P.USER_SETGENDER_DOWN, this.back10252);
    this.granted(P.USER_SETNAME_DOWN, () => this.panel?.renamed());
  }

  req10225(): void {
    this.sendSocketMsg({ c: P.USER_GETAVATARS_UP, ty: ALL });
  }
  req10223(txid: number): void {
    this.sendSocketMsg({ c: P.USER_SETAVATAR_UP, txid });
  }

  /** The choice shows at once. A refusal takes it back, even when the settings have closed meanwhile. */
  req10251(gender: number): void {
    if (inFlight.has(P.USER_SETGENDER_UP)) return;
    const role = GlobalData.selfRoleVo;
    const { gender: former, set_gender_num } = role;
    const waiting = new Cleanup(this);
    waiting.message(`${P.USER_SETGENDER_DOWN}MSG_ERR`, () => {
      Object.assign(role, { gender: former, set_gender_num });
      this.panel?.drawGender();
    });
    inFlight.begin(P.USER_SETGENDER_UP, () => waiting.run());
    role.gender = gender;
    role.set_gender_num = Number(set_gender_num) + 1;
    this.sendSocketMsg({ c: P.USER_SETGENDER_UP, a: gender });
  }
  private back10252({ a }: GenderReply): void {
    if (a) GlobalData.selfRoleVo.set_gender_num = a;
  }

  req10211(urid: Key, uid: Key): void {
    this.heroLook.ask(urid, uid);
  }

  override destroy(): void {
    this.panel = this.iconPanel = null;
    super.destroy();
  }
}
