// What a report tells of a fight between players, besides the fight itself.

/** How a fight between players has changed their points; `u_` is the player's side. */
export interface FightResult {
  u_name: string;
  u_txid: number;
  u_level: number;
  o_name: string;
  o_txid: number;
  o_level: number;
  /** The points that they had, and by how much these have changed. */
  u_score?: number;
  o_score?: number;
  u_ch_score?: number;
  o_ch_score?: number;
  /** Of several fights, those that each has won. */
  u_mark?: number;
  o_mark?: number;
  u_team_name?: string;
  o_team_name?: string;
  u_team_list?: { txid: number; level: number }[];
  o_team_list?: { txid: number; level: number }[];
}

/** A card that lies face down after a fight: its row, and whether it is the one that is won. */
export interface Card {
  auto_id: number;
  state?: 1;
}
