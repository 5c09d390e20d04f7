import { transport } from '#engine/resources';

/** A line on which nothing has come for this many seconds brings nothing any more. */
const LONG = 15;

/** Listens to the line while somebody waits. Only running game time counts: a phone that sleeps hears nothing either. */
export class Silence {
  private heardAt = transport.heardAt;
  private seconds = 0;

  /** Called each second; true once it has lasted too long. */
  tick(): boolean {
    this.seconds = transport.heardAt === this.heardAt ? this.seconds + 1 : 0;
    this.heardAt = transport.heardAt;
    return this.seconds >= LONG;
  }
}
