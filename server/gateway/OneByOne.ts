/**
 * Hashing a password takes one of the few threads that also read files. So each address has one hashed at a time, and who
 * asks for a hundred keeps nobody else waiting.
 */
export class OneByOne {
  private readonly last = new Map<string, Promise<unknown>>();

  async run<Result>(address: string, work: () => Promise<Result>): Promise<Result> {
    const before = this.last.get(address);
    const own = (async () => {
      await before;
      return work();
    })();
    const over = own.catch(() => {});
    this.last.set(address, over);
    await over;
    if (this.last.get(address) === over) this.last.delete(address);
    return own;
  }
}
