import { peerOf } from './classes';

/** Per group of channels, from the highest: the first server of a range, its letter, and what its numbers start behind. */
const overseas = [
  [96, 'N', 95],
  [82, 'D', 47],
  [79, 'K', 78],
  [45, 'D', 44],
  [6, 'M', 5],
] as const;
const domestic = [[11, 'M', 10]] as const;

export function serverName(id: number, channel: number): string {
  const channels = peerOf('QudaoCons');
  const isOverseas = channels.isHaiwaiAndroid?.(channel) || channels.isHaiwaiIOS?.(channel);
  const isDomestic = (channel >= 5501 && channel <= 5506) || channels.isGuoNeiIOS?.(channel);
  const ranges = isOverseas ? overseas : isDomestic ? domestic : [];
  const [, letter, before] = ranges.find(([first]) => id >= first) ?? [0, 'S', 0];
  return `${letter}${id - before}`;
}
