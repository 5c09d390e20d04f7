export class MokuBuffVO {
  constructor(
    public buffId: number,
    public buffNum: number,
  ) {}
}
