import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import type { ArenaControl } from '#modules/arena/ArenaControl';
import type { ZDEnemyLineupSkin } from '#modules/arena/TeamSkins';
import { Portrait } from '#ui/cells/Portrait';
import { PopUp } from '#ui/PopUp';
import type { TeamDetails, TeamDetailsMember } from './replies';
import { TeamDetailItem } from './TeamDetailItem';

const SIZE = 3;

export interface TeamDetailsView extends Parts<typeof ZDEnemyLineupSkin> {}

/** A team in the hall, with its members' heroes. A tap beside it closes it. */
export class TeamDetailsView extends PopUp<ArenaControl> {
  protected readonly skinFile = 'ZDEnemyLineupSkin';
  protected override readonly isBig = true;
  override isShowMask = true;
  private portraits: readonly Portrait[] = [];

  constructor(...args: ConstructorParameters<typeof PopUp<ArenaControl>>) {
    super(...args);
    this.setResources(['arena', 'petlineup']);
  }

  override initUI(): void {
    super.initUI();
    this.portraits = [this.txG0, this.txG1, this.txG2].map((box) => new Portrait(box, 0.79));
  }

  override open(team: TeamDetails): void {
    super.open();
    this.whileOpen.add(() => this.portraits.forEach((portrait) => portrait.clear()));
    this.showEnemyZhenrong(team);
  }

  showEnemyZhenrong({ a: power, b: name, d: id, e }: TeamDetails): void {
    const members = Object.values(e);
    this.nameTxt.text = name;
    this.idTxt.text = `ID ${id}`;
    this.combatTxt.text = String(power);
    const levels = [this.levelTxt0, this.levelTxt1, this.levelTxt2];
    this.portraits.forEach((portrait, at) => {
      const member = members[at];
      if (member) portrait.show(member.ea);
      else portrait.clear();
      levels[at]!.text = member ? String(member.eb) : '';
    });
    for (let num = 1; num <= SIZE; num += 1) this.addRow(num, members[num - 1]);
  }

  /** Whoever isn't there, or has no heroes, leaves his row empty. */
  protected addRow(num: number, member: TeamDetailsMember | undefined): void {
    const row = new TeamDetailItem(num);
    if (member) row.showMember(member);
    this.place(row);
  }
  protected place(row: TeamDetailItem): void {
    this.listC.addChild(row).y = (row.num - 1) * row.height;
    this.whileOpen.add(() => row.dispose());
  }
}
defineClass('TeamDetailsView', TeamDetailsView);
