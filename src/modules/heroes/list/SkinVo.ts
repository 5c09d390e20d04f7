import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { SkinEntry, SkinsReply } from '#data/HeroData';
import type { Key } from '#data/tables/table';

const CARD = 3;

/** One skin of one hero. */
export class SkinVo {
  skin_id = 0;
  /** 1 comes with the hero's stars, 3 is worn by a card. */
  skin_type = 1;
  /** 1 when this hero may wear it. */
  isActive = 0;
  /** Its cards that the player can still give away. */
  num = 0;
  /** 1 when it is what the hero shows. */
  isSelected = 0;
  /** The card that the hero wears. */
  special_skin_id = 0;

  constructor(record: Partial<SkinEntry> = {}) {
    this.skin_id = Number(record.a) || 0;
    this.skin_type = Number(record.b) || 1;
    this.isActive = Number(record.c) || 0;
    this.num = Number(record.d) || 0;
  }

  get isCard(): boolean {
    return this.skin_type === CARD;
  }
}

const read = (entries: readonly SkinEntry[] | undefined): SkinVo[] =>
  Object.values(entries ?? []).map((one) => new SkinVo(one));

/** All skins of one hero, as the server lists them. */
export class RoleSkinVo {
  uid: Key = 0;
  skin_normal?: readonly SkinEntry[];
  skin_special?: readonly SkinEntry[];
  /** Cards at hand first, the last received at the front, then the hero's own skins, then the other cards. */
  skins: SkinVo[] = [];

  setData({ a, b, c }: SkinsReply): void {
    this.uid = a;
    this.skin_normal = b;
    this.skin_special = c;
    this.skins = read(b).sort((one, other) => one.skin_id - other.skin_id);
    for (const card of read(c)) {
      const isHeld = card.isActive === 1 && card.isCard && Number(App.HeroData.SkinList?.[card.skin_id]) > 0;
      if (isHeld) this.skins.unshift(card);
      else this.skins.push(card);
    }
  }
}
defineClass('SkinVo', SkinVo);
defineClass('RoleSkinVo', RoleSkinVo);
