import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { ArenaUtil, DFEnemyLineupItem } from '#modules/arena/api';
import type { DFEnemyLineupSkin } from '#modules/arena/DFEnemySkins';
import type { CrossServerPVPController } from './CrossServerPVPController';
import type { Hero } from './replies';
import { Portrait } from '#ui/cells/Portrait';
import { PopUp } from '#ui/PopUp';
import { showGender } from '#ui/gender';

const PLACES = 6;
/** Where a name begins, behind the sign of the gender or in its place. */
const NAME = [148, 116] as const;

export interface SemiFinalsLineup extends Parts<typeof DFEnemyLineupSkin> {}

/** The three teams of somebody in the hall of fame. */
export class SemiFinalsLineup extends PopUp<CrossServerPVPController> {
  static override readonly art = ['arena', 'petlineup'];
  protected readonly skinFile = 'DFEnemyLineupSkin';
  protected override readonly isBig = true;
  override isShowMask = true;
  private portrait!: Portrait;

  override initUI(): void {
    super.initUI();
    this.ts_lineupTxt.msg = words.lineup368160;
    this.portrait = new Portrait(this.headImgC, 0.85);
  }

  override open({ c, d, s, j, k, h, i }: Hero): void {
    super.open();
    ArenaUtil.type = 2;
    const none = BaseMessagesList.getMessage(words.none190006);
    this.portrait.show(c);
    this.nameTxt.text = d;
    this.guildTxt.text = k || none;
    this.idTxt.text = j === undefined ? none : `ID ${j}`;
    this.combatTxt.text = h ? String(h.combat) : '';
    showGender(this.genderImg, this.nameTxt, s, NAME);
    const slots = Object.values(h?.pos ?? {}).map((slot) => slot && { role_id: slot[0], role_level: slot[1] });
    const teams = [1, 2, 3].map((team) => new DFEnemyLineupItem(team));
    teams.forEach((row, at) => {
      this.listC.addChild(row).y = at * row.height;
      row.showDFEnemyZhenrong(
        slots.slice(PLACES * at, PLACES * (at + 1)).map((slot) => slot || 0),
        i?.[at],
      );
    });
    this.whileOpen.add(() => {
      for (const row of teams) row.dispose();
      this.portrait.clear();
    });
  }
}
defineClass('SemiFinalsLineup', SemiFinalsLineup);
