/*
 * Shows one team: its name, id and power, its members' faces, and a row of heroes for each of
 * three places. Opening it fills everything from the answer it is given, and whatever is filled in
 * also registers its own removal for the closing. A subclass can change what a row reveals by
 * overriding addRow, and leaves the placing to place.
 */
import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import type { ArenaControl } from '#modules/arena/ArenaControl';
import type { ZDEnemyLineupSkin } from '#modules/arena/TeamSkins';
import { PopUp } from '#ui/PopUp';
import { Faces } from './Faces';
import type { TeamDetails, TeamDetailsMember } from './replies';
import { TeamDetailItem } from './TeamDetailItem';

const SIZE = 3;

export interface TeamDetailsView extends Parts<typeof ZDEnemyLineupSkin> {}

/** A team in the hall, with its members' heroes. A tap beside it closes it. */
export class TeamDetailsView extends PopUp<ArenaControl> {
  static override readonly art = ['arena', 'petlineup'];
  protected readonly skinFile = 'ZDEnemyLineupSkin';
  protected override readonly isBig = true;
  override isShowMask = true;
  private faces!: Faces;

  override initUI(): void {
    super.initUI();
    const levels = [this.levelTxt0, this.levelTxt1, this.levelTxt2];
    // Made once with the skin's parts; each opening only shows other members in it.
    this.faces = new Faces([this.txG0, this.txG1, this.txG2], levels, 0.79);
  }

  override open(team: TeamDetails): void {
    super.open();
    this.whileOpen.add(() => this.faces.clear());
    this.showEnemyZhenrong(team);
  }

  showEnemyZhenrong({ a: power, b: name, d: id, e }: TeamDetails): void {
    const members = Object.values(e);
    this.nameTxt.text = name;
    this.idTxt.text = `ID ${id}`;
    this.combatTxt.text = String(power);
    this.faces.show(members.map(({ ea, eb }) => [ea, eb]));
    // Runs over places and not over members: a team of two still gets row 3, with undefined as its
    // member.
    for (let num = 1; num <= SIZE; num += 1) this.addRow(num, members[num - 1]);
  }

  /** Whoever isn't there, or has no heroes, leaves their row empty. */
  protected addRow(num: number, member: TeamDetailsMember | undefined): void {
    const row = new TeamDetailItem(num);
    if (member) row.showMember(member);
    this.place(row);
  }
  protected place(row: TeamDetailItem): void {
    // Places count from 1, so rows 120 high would stand at 0, 120 and 240.
    this.listC.addChild(row).y = (row.num - 1) * row.height;
    // Without this the rows of the last team would still be in the list at the next opening.
    this.whileOpen.add(() => row.dispose());
  }
}
defineClass('TeamDetailsView', TeamDetailsView);
