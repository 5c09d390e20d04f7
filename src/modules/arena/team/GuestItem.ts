import { ItemRendererBase } from '#core/ComponentBase';
import type { Label } from '#engine/Label';
import { ArenaUtil, LineupStrip, type StripParts } from '#modules/arena/api';
import { heroesOf } from './heroesOf';
import type { Places } from './replies';

/** Somebody who isn't in the team yet. */
export interface Candidate {
  playerlevel: number;
  playerUID: number;
  /** Their power. */
  teamComat: number;
  playerNickName: string;
  txid: number;
  TeamInfo: Places | undefined;
  petID: number | undefined;
  serverId?: number;
  /** By the player, while the list is open. */
  isInvited?: boolean;
}

export interface GuestItem extends StripParts {
  nameTxt: Label;
  combatTxt: Label;
}

/** A row with somebody who could come, or who invites the player. */
export abstract class GuestItem extends ItemRendererBase<Candidate> {
  private readonly strip: LineupStrip;

  constructor(skin: string) {
    super(skin);
    this.strip = new LineupStrip(this, { at: ArenaUtil.ZD_LINE_UP_POS, scale: 0.63 });
  }

  protected override dataChanged(): void {
    const { playerNickName, teamComat, TeamInfo, petID } = this.data;
    this.nameTxt.text = playerNickName;
    this.combatTxt.text = String(teamComat);
    this.strip.show(heroesOf(TeamInfo), petID);
  }

  /** The list may take the row again. */
  override dispose(): void {
    this.strip.show([]);
    super.dispose();
  }
}
