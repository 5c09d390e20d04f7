/** Whom a letter is written to. Server and player 0 stand for the player's whole guild. */
export class EmailSendVo {
  constructor(
    readonly sid: number,
    readonly other_ucid: number | string,
    readonly nickname: string,
  ) {}

  get isToGuild(): boolean {
    return !Number(this.sid) && !Number(this.other_ucid);
  }
}
