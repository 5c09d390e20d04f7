import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseArenaRCrossItemsList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { ThreeTeamsReply } from '#modules/battle/api';
import { Portrait } from '#ui/cells/Portrait';
import { PopUp } from '#ui/PopUp';
import { showGender } from '#ui/gender';
import type { ArenaControl } from './ArenaControl';
import { ArenaUtil } from './ArenaUtil';
import { stackRows } from './lineupOrder';
import { DFEnemyLineupItem } from './DFEnemyLineupItem';
import type { DFEnemyLineupSkin } from './DFEnemySkins';

const PLACES = 6;
/** Where a name begins, behind the sign of the gender or in its place. */
const NAME = [148, 116] as const;

/** A robot is known to the client, of a player the server tells. */
export type EnemyLineupArg =
  | { type: 2; isRobot: true; uid: number; roleName: string; combat: number; txid: number }
  | { type: 2; isRobot: false; data: ThreeTeamsReply };

interface Rival {
  uid: number;
  name: string;
  combat: number;
  portrait: number;
  guild: string;
  gender: number;
}

export interface DFEnemyLineupView extends Parts<typeof DFEnemyLineupSkin> {}

/** Two of somebody's three teams. */
export class DFEnemyLineupView extends PopUp<ArenaControl> {
  static override readonly art = ['arena', 'petlineup'];
  protected readonly skinFile = 'DFEnemyLineupSkin';
  protected override readonly isBig = true;
  override isShowMask = true;
  private rows: DFEnemyLineupItem[] = [];
  private portrait!: Portrait;

  override initUI(): void {
    super.initUI();
    this.portrait = new Portrait(this.headImgC, 0.85);
  }

  override open(arg: EnemyLineupArg): void {
    super.open();
    ArenaUtil.type = 2;
    const rows = [1, 2, 3].map((num) => new DFEnemyLineupItem(num));
    this.rows = stackRows(this.listC, rows, this.whileOpen);
    this.whileOpen.add(() => this.portrait.clear());
    this.rows[2]?.showDFEnemyZhenrong3();
    if (arg.isRobot) this.showRobot(arg);
    else this.showEnemyZhenrong(arg.data);
  }

  private showRobot({ uid, roleName: name, combat, txid: portrait }: EnemyLineupArg & { isRobot: true }): void {
    this.showRival({ uid, name, combat, portrait, guild: '', gender: 0 });
    const fighters = BaseArenaRCrossItemsList.getInfosByRuid(uid) ?? [];
    for (const row of this.rows.slice(0, 2))
      row.showDFRobotZhenrong(fighters.filter(({ army_sort }) => army_sort === row.num));
  }

  showEnemyZhenrong({ a: pets, c, d, f, h, i, s, j }: ThreeTeamsReply): void {
    this.showRival({ uid: c, name: d, combat: i, portrait: f, guild: h, gender: s });
    const heroes = Object.values(j ?? {});
    for (const row of this.rows.slice(0, 2)) {
      const team = heroes.slice(PLACES * (row.num - 1), PLACES * row.num);
      row.showDFEnemyZhenrong(
        team.map((one) => (one?.a ? { role_id: one.a, role_level: one.b ?? 1 } : 0)),
        pets?.[row.num - 1],
      );
    }
  }

  private showRival({ uid, name, combat, portrait, guild, gender }: Rival): void {
    this.portrait.show(portrait);
    this.idTxt.text = `ID ${uid}`;
    this.nameTxt.text = name;
    this.combatTxt.text = String(combat);
    this.guildTxt.text = guild || BaseMessagesList.getMessage(words.none190006);
    showGender(this.genderImg, this.nameTxt, gender, NAME);
  }
}
defineClass('DFEnemyLineupView', DFEnemyLineupView);
