/** A player whom the user has invited. */
export class InvitationPeopleVO {
  level!: number;
  nickname!: string;
  txid!: number;
  uid!: number;
  combat!: number;
  sid!: number;

  copyData({ level, nickname, txid, uid, combat, sid }: InvitationPeopleVO): this {
    return Object.assign(this, { level, nickname, txid, uid, combat, sid });
  }
}
