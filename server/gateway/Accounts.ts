import { randomInt } from 'node:crypto';
import type { Store } from '#server/store';
import { checkPassword, hashPassword, readToken, sign } from './secrets';

/** What the list of worlds shows of a player's role. */
export interface RoleCard {
  nickname: string;
  /** The chosen avatar. */
  txid: number;
  level: number;
  avatar_no?: string;
}

export interface Role extends Partial<RoleCard> {
  /** The same number never stands for two roles, in whatever world. */
  id: number;
}

export interface Account {
  id: number;
  /** Of a registered account; it was a guest's before. */
  name?: string;
  password?: string;
  /** Of an account that comes from another login: the channel's own name for it. */
  outside?: string;
  /** Other such names that open it until the password changes, the latest first. */
  alsoOutside?: string[];
  /** Its tokens name it, too: where a file was lost its number may have been given out again. Older accounts have none. */
  own?: number;
  /** Tokens given out before the last change of the password don't count any more. */
  tokens: number;
  /** The world that was chosen last. */
  world: number;
  /** By world. */
  roles: Record<number, Role>;
}

declare module '#server/store' {
  interface Sections {
    [account: `accounts/${number}`]: Account;
  }
}

/** What a login token opens. */
export interface Login {
  account: Account;
  world: number;
  role: Role;
  /** When the token was given out, in milliseconds. */
  since: number;
}

/** How many devices an account remembers that came with its token. */
const DEVICES = 10;
const MONTH = 30 * 24 * 3600_000;

/** Passwords end tokens. A guest has none, unless it was lost with a file or with a trial of the calendar. */
const isOpenTo = (account: Account, tokens = 0): boolean => !account.name || account.tokens === tokens;

/** Who may play, and as whom. The game server asks `login` which role a player's token opens. */
export class Accounts {
  private readonly all = new Map<number, Account>();

  constructor(
    private readonly store: Store,
    private readonly key: string,
    private readonly now: () => number = Date.now,
  ) {
    for (const name of store.names('accounts/')) {
      const account = store.get(name as `accounts/${number}`);
      if (account) this.all.set(account.id, account);
    }
  }

  /** A new guest, or a player who comes from another login for the first time. */
  add(world: number, outside?: string): Account {
    const account: Account = {
      id: this.store.nextId(),
      outside,
      own: randomInt(1, 2 ** 48 - 1),
      tokens: 1,
      world,
      roles: {},
    };
    this.all.set(account.id, account);
    this.save(account);
    return account;
  }

  byOutsideName(name: string): Account | undefined {
    return [...this.all.values()].find(({ outside, alsoOutside }) => outside === name || alsoOutside?.includes(name));
  }

  /** Somebody who has played by the game's own login comes by another one, and stays the same player. */
  adopt(token: string, name: string): void {
    const account = this.byToken(token);
    if (!account || this.byOutsideName(name)) return;
    account.alsoOutside = [name, ...(account.alsoOutside ?? [])].slice(0, DEVICES);
    this.save(account);
  }

  byName(name: string): Account | undefined {
    const wanted = name.toLowerCase();
    return [...this.all.values()].find((account) => account.name?.toLowerCase() === wanted);
  }

  async byPassword(name: string, password: string): Promise<Account | null> {
    const account = this.byName(name);
    return account?.password && (await checkPassword(password, account.password)) ? account : null;
  }

  byToken(token: string): Account | null {
    const [id, tokens, own] = readToken(this.key, 'auth', token) ?? [];
    const account = this.find(id, own);
    return account && isOpenTo(account, tokens) ? account : null;
  }

  /** Whose new password has ended this token, or whose new password was lost with a file. */
  byFormerToken(token: string): Account | null {
    const [id, tokens, own] = readToken(this.key, 'auth', token) ?? [];
    const account = this.find(id, own);
    return account && isOpenTo(account, tokens) ? null : account;
  }

  /** False if somebody else has the name. */
  async register(account: Account, name: string, password: string): Promise<boolean> {
    const hash = await hashPassword(password);
    if (this.byName(name) || account.name) return false;
    account.name = name;
    account.password = hash;
    this.save(account);
    return true;
  }

  async changePassword(account: Account, password: string): Promise<void> {
    account.password = await hashPassword(password);
    account.tokens += 1;
    delete account.alsoOutside;
    this.save(account);
  }

  choose(account: Account, world: number): void {
    account.world = world;
    this.save(account);
  }

  /** For the client to keep and to log in with again. */
  authToken({ id, tokens, own }: Account): string {
    return sign(this.key, 'auth', id, tokens, ...(own ? [own] : []));
  }

  /** Opens the account's role in the world that it chose last, for some weeks. */
  loginToken({ id, world, tokens, own }: Account): string {
    return sign(this.key, 'login', id, world, this.now(), tokens, ...(own ? [own] : []));
  }

  byLoginToken(token: string): Omit<Login, 'role'> | null {
    // Tokens of earlier versions name no count: they hold as long as the password was never changed.
    const [id, world = 0, since = 0, tokens = 1, own] = readToken(this.key, 'login', token) ?? [];
    const account = this.find(id, own);
    return account && isOpenTo(account, tokens) && this.now() - since < MONTH ? { account, world, since } : null;
  }

  /** Which role a player enters the game with; a new one if the account has none in that world. */
  login(token: string): Login | null {
    const found = this.byLoginToken(token);
    if (!found) return null;
    const { account, world, since } = found;
    let role = account.roles[world];
    if (!role) {
      role = account.roles[world] = { id: this.store.nextId() };
      this.save(account);
    }
    return { account, world, role, since };
  }

  /** Tells what the list of worlds shows. */
  showRole({ account, role }: Login, card: RoleCard): void {
    if (Object.entries(card).every(([name, value]) => role[name as keyof RoleCard] === value)) return;
    Object.assign(role, card);
    this.save(account);
  }

  isSame(role: number, other: number): boolean {
    return [...this.all.values()].some(({ roles }) => {
      const ids = Object.values(roles).map(({ id }) => id);
      return ids.includes(role) && ids.includes(other);
    });
  }

  private find(id = 0, own?: number): Account | null {
    const account = this.all.get(id);
    return account?.own === own ? (account ?? null) : null;
  }

  private save(account: Account): void {
    this.store.set(`accounts/${account.id}`, account);
  }
}
