import { across, at, circle, ellipse, fading, ink, line, path, see, shade, symbol } from '#content/art/lib/paint';

const gold = ['#FFF2A8', '#F5B433', '#B96F1A'] as const;
const turns = Array.from({ length: 10 }, (_, place) => 18 + place * 36);

const place =
  circle(0, 0, 60, ink) +
  circle(0, 0, 56, shade(gold)) +
  circle(0, 0, 49, shade(['#3A2368', '#6B4AA8'])) +
  circle(0, 0, 49, 'none', line('#2A1848', 4) + see(0.5)) +
  symbol('visored-helm', 0, 0, 52, '#9A7CD6');

/** Ten places, 198 from the middle, around a bowl for a fire; a channel leads from each of them to it. */
export function fireRing(): string {
  const round = (one: string): string => turns.map((turn) => at(0, 0, one, 1, turn)).join('');
  const channel =
    path('M-9-150L-4-62H4L9-150Z', '#FFC46A', see(0.45)) + path('M0-150V-64', 'none', line('#FFF6D0', 2) + see(0.8));
  const places = turns.map((turn) => {
    const angle = (turn * Math.PI) / 180;
    return at(198 * Math.sin(angle), -198 * Math.cos(angle), place);
  });
  return (
    circle(0, 0, 262, fading('#FFC46A', 0.5)) +
    circle(0, 0, 198, 'none', line('#2A1848', 70) + see(0.45)) +
    circle(0, 0, 198, 'none', line(ink, 17)) +
    circle(0, 0, 198, 'none', line('#F5B433', 9)) +
    circle(0, 0, 198, 'none', line('#FFF2A8', 3)) +
    circle(0, 0, 146, '#2A1848', see(0.4)) +
    circle(0, 0, 146, 'none', line('#FFD98A', 3) + see(0.7)) +
    round(channel) +
    places.join('') +
    circle(0, 0, 120, fading('#FFE9B0', 0.85)) +
    path('M-62 2Q-54 56 0 56T62 2Z', across(['#B96F1A', '#FFE27A', '#F0A030', '#8A4310']), line(ink, 4)) +
    ellipse(0, 2, 64, 14, shade(['#FFF2A8', '#D9922A']), line(ink, 4)) +
    ellipse(0, 3, 50, 8, '#7A2A1A')
  );
}
