/** A line of the chat. */
export interface ChatRecord {
  /** The channel, as the server counts them. */
  a?: number;
  /** Who says it; 0 for the game itself. */
  c: number;
  d: string;
  /** Their portrait, level and VIP level. */
  e: number;
  f: number;
  g: number;
  /** Words, or something shared: see `shares.ts`. */
  h: string;
  /** The language that it is in. */
  i: string;
  /** When, in server seconds. */
  j: number;
  /** 2 for notices of the game. */
  l?: number;
  /** Their world, where people of several meet. */
  z?: number;
  gender?: number;
}

/** The last lines of a channel, the oldest first. Lines of blocked people leave gaps. */
export interface ChannelReply {
  channel: number;
  chats: (ChatRecord | null)[];
}

/** To somebody who has applied to a guild. */
export interface AppliedReply {
  /** Until then they can't join one. */
  expire_time?: number;
  guild_id?: number;
}
