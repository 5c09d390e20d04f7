import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { LangUtil } from '#core/LangUtil';
import { kit } from '#engine/kit';
import { escapeMarkup, parseMarkup } from '#engine/markup';
import { ColorType } from './ColorType';
import { PlatformCons } from './enums';
import { defineTables, keyed } from './tables/table';
import type { Info, Key } from './tables/table';

const languages = ['zh_CN', 'zh_TW', 'en', 'th', 'vi', 'ko', 'ja'] as const;

/** The column of a language; English for a language that there is none for. */
export function messageColumn(language: string): Exclude<keyof Info<'BaseMessagesList'>, 'message_id'> {
  return `message_${languages.find((one) => one === language) ?? 'en'}`;
}

/** Addresses stand in quotes in the markup, so they must hold neither quotes nor brackets. */
const quoteAddress = (address: string): string =>
  address.replace(/[<>'"\s]/g, (sign) => (sign === "'" ? '%27' : encodeURIComponent(sign)));
const isAddress = (target: string): boolean => /^https?:\/\//i.test(target);

/** All texts by their ids, in the current language only; refilled when the language changes. */
export class BaseMessagesList extends keyed('BaseMessagesList', 'message_id') {
  private static filled = 0;

  /** Labels that show a message by its number follow from here. */
  static override init(rows: Info<'BaseMessagesList'>[]): void {
    super.init(rows);
    this.filled += 1;
    kit.message = (id) => this.getMessage(id);
    kit.language = `${GlobalData.LANGUAGE} ${this.filled}`;
  }

  static getMessageInfo(id: Key): Info<'BaseMessagesList'> | undefined {
    return this.list[id];
  }

  /** The empty text when there is none. */
  static getMessage(id: Key): string {
    const text = this.list[id]?.[messageColumn(GlobalData.LANGUAGE)];
    if (!text) return '';
    const lines = text.replaceAll('<br>', '\n');
    if (CommonConfig.platform !== PlatformCons.WEI_XIN || GlobalData.isWXBanshu !== 1) return lines;
    // That platform's reviewers want no word for buying.
    return lines.replace('商店', '市场').replace('商城', '市场').replace('购买', '兑换');
  }

  static getMessageReplace(id: Key): string {
    return this.getMessage(id);
  }

  /** The text for a result code, or else the server's own. */
  static getErrorMessage(code: Key, fallback: Key = ''): string {
    return this.getMessage(code) || String(fallback);
  }

  static getRichTextId(id: Key): string {
    return this.getRichText(this.getMessage(id));
  }

  /** Colour tags of help texts and notices become markup. */
  static getRichText(text: string): string {
    let markup = text.replaceAll('<br>', '\n');
    for (const tag of ColorType.MessageColors)
      markup = markup.replaceAll(tag, `<font color=${ColorType.getColor(tag.slice(1, -1))}>`);
    return markup.replaceAll('</c>', '</font>');
  }

  /** The green of skill texts. */
  static getRichTextForSkill(text: string): string {
    return text.replaceAll('<br>', '\n').replaceAll('<g>', '<font color=0x00ff00>').replaceAll('<e>', '</font>');
  }

  /**
   * The texts of mails and logs: "<MSG_20043|0_word|1_20020>" is a message with a word and another message in it.
   * Any other text is given back as it is. With `forMarkup` what the server or another player wrote is made safe to
   * stand in markup. Names and words of players are shown as they are and never come here alone.
   */
  static getMessageFormat(text: string, forMarkup = false): string {
    const safe = forMarkup ? escapeMarkup : (word: string): string => word;
    // A player's name in it may hold such signs too.
    const [, number, rest = ''] = /^<MSG_(\d+)(?:\|(.*))?>$/s.exec(text) ?? [];
    if (!number) return safe(text);
    const pieces = rest ? rest.split('|') : [];
    const values = pieces.map((piece) => {
      const [marker, value = ''] = piece.split('_');
      return marker === '0' ? safe(value) : this.getMessage(value);
    });
    return values.length ? LangUtil.substitute(this.getMessageReplace(number), values) : this.getMessageReplace(number);
  }

  /**
   * "[green|words]" and "[link|blue|24|https://…|words]" of mails and item descriptions become markup. Other players can
   * write these texts: nothing else in them is markup, and only web addresses are links.
   */
  static getHtmlStr(text: string, _color = 16711935): string {
    const lines = text.replaceAll('\\n', '\n');
    let markup = '';
    let at = 0;
    for (;;) {
      const from = lines.indexOf('[', at);
      const to = from < 0 ? -1 : lines.indexOf(']', from);
      if (to < 0) return markup + escapeMarkup(lines.slice(at));
      markup += escapeMarkup(lines.slice(at, from)) + this.bracketMarkup(lines.slice(from + 1, to).split('|'));
      at = to + 1;
    }
  }

  private static bracketMarkup(parts: string[]): string {
    const [first = '', second = '', size = '', target = '', words = ''] = parts;
    if (parts.length === 2) return `<font color=${ColorType.getColor(first)}>${escapeMarkup(second)}</font>`;
    if (parts.length !== 5 || first.toLowerCase() !== 'link') return '';
    const underlined = `<u>${escapeMarkup(words)}</u>`;
    const link = isAddress(target) ? `<a href='event:${quoteAddress(target)}'>${underlined}</a>` : underlined;
    return `<font color=${ColorType.getColor(second)} size=${Number(size) || 0}>${link}</font>`;
  }

  /** What a label shows as styled text. It never fails, whatever the markup. */
  static getParser(markup: string): ReturnType<typeof parseMarkup> {
    return parseMarkup(markup ?? '');
  }
}
defineTables({ BaseMessagesList });
