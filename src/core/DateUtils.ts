import { GlobalData } from './GlobalData';
import { BaseClass } from './BaseClass';
import { defineClass, peerOf } from './classes';
import { LangUtil } from './LangUtil';

const HOUR = 3600;
const DAY = 24 * HOUR;
const days: Record<string, string> = { zh_CN: '天', zh_TW: '天', ja: '日', ko: '일', th: ' วัน', vi: 'N' };

const two = (value: number): string => String(Math.floor(value)).padStart(2, '0');
const clockText = (seconds: number): string => [seconds / HOUR, (seconds % HOUR) / 60, seconds % 60].map(two).join(':');
const message = (id: number): string => peerOf('BaseMessagesList').getMessage?.(id) ?? '';

/** Times as texts. */
export class DateUtils extends BaseClass {
  /**
   * Types 1, 3 and 4 take seconds: a countdown as "2d 05:04:09" (1), one as "04:09" (3), and how long ago something was (4).
   * Types 2, 6 and 7 take a moment in milliseconds: its date and time (2), its time (6) or its date (7).
   */
  getFormatBySecond(value: number, type = 1): string {
    const seconds = Math.max(0, value);
    switch (type) {
      case 1:
        return this.spanText(seconds);
      case 3:
        return seconds < HOUR ? clockText(seconds).slice(3) : clockText(seconds);
      case 4:
        return this.agoText(seconds);
      case 2:
        return `${this.dateText(value)} ${this.timeText(value)}`;
      case 6:
        return this.timeText(value);
      case 7:
        return this.dateText(value);
      default:
        return '';
    }
  }

  /** How many days a span touches. */
  getDay(seconds: number): number {
    const hours = Math.floor(seconds / HOUR);
    return hours > 24 ? Math.ceil(hours / 24) : 1;
  }

  private spanText(seconds: number): string {
    if (seconds < DAY) return clockText(seconds);
    return `${Math.floor(seconds / DAY)}${days[GlobalData.LANGUAGE] ?? 'd'} ${clockText(seconds % DAY)}`;
  }

  private agoText(seconds: number): string {
    const hours = Math.floor(seconds / HOUR);
    if (hours > 24) return Math.min(7, Math.floor(hours / 24)) + message(LangUtil.M21175);
    if (hours > 0) return hours + message(LangUtil.M21176);
    return LangUtil.substitute(message(LangUtil.M190158), Math.ceil(seconds / 60));
  }

  private dateText(ms: number): string {
    const date = new Date(ms);
    return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
  }

  private timeText(ms: number): string {
    const date = new Date(ms);
    return `${two(date.getHours())}:${two(date.getMinutes())}`;
  }
}
defineClass('DateUtils', DateUtils);
