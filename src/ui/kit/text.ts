/** The looks of texts, to be spread into the labels of skins: `label('titleTxt', { ...text.row, top: 10 })`. */
export const text = {
  /** On a ribbon. */
  title: { size: 34, weight: 800, color: '#fff9e0', outline: 3.5, outlineColor: '#7a161d', align: 'center' },
  /** The name of a screen, a plate on scenery. */
  plate: { size: 25, weight: 800, color: '#fff6dc', outline: 2.4, outlineColor: '#321c50', align: 'center' },
  /** On paper. */
  heading: { size: 24, weight: 800, color: '#5c3a2e' },
  row: { size: 21, weight: 700, color: '#5c3a2e' },
  body: { size: 20, weight: 600, color: '#5c3a2e' },
  quiet: { size: 18, weight: 700, color: '#9a7a5e' },
  hint: { size: 17, weight: 600, color: '#9a7a5e' },
  number: { size: 28, weight: 800, color: '#d2691b' },
  good: { size: 20, weight: 700, color: '#047a4c' },
  short: { size: 20, weight: 700, color: '#bd231f' },
  /** In rankings, whose first rows are gold, silver and bronze. */
  score: { size: 24, weight: 800, color: '#9c3a08' },
  beneath: { size: 18, weight: 700, color: '#7a5638' },
  /** On dark. */
  light: { size: 20, weight: 600, color: '#fdf4d2' },
  lightRow: { size: 21, weight: 700, color: '#fdf4d2' },
  gold: { size: 24, weight: 800, color: '#ffd84f', outline: 1.6, outlineColor: '#3b2147' },
  /** On the dimmed screen beside a window: the wide outline hides texts that would shine through. */
  beside: { size: 20, weight: 700, color: '#e2d6f5', outline: 12, outlineColor: '#2a1838' },
  timer: { size: 18, weight: 700, color: '#9cf07a' },
  /** On pictures. */
  bar: { size: 17, weight: 800, color: '#ffffff', outline: 2.2, outlineColor: '#3b2147', align: 'center' },
  count: { size: 21, weight: 800, color: '#ffffff', outline: 2.6, outlineColor: '#3b2147', align: 'right' },
  icon: { size: 17, weight: 700, color: '#ffffff', outline: 2.6, outlineColor: '#3b2147', align: 'center' },
  amount: { size: 20, weight: 700, color: '#ffffff', outline: 1.6, outlineColor: '#3b2147' },
} as const;

/** One line in the middle of its width, smaller where it is too long: `{ ...text.row, ...centred, width: 200 }`. */
export const centred = { align: 'center', fit: true } as const;
/** In the middle of its box, on as many lines as it takes. */
export const boxed = { align: 'center', valign: 'middle' } as const;
