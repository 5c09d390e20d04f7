/** a, b, c, d, x, y: as in SVG. */
export type Matrix = readonly [number, number, number, number, number, number];

const none: Matrix = [1, 0, 0, 1, 0, 0];

export const times = (m: Matrix, n: Matrix): Matrix => [
  m[0] * n[0] + m[2] * n[1],
  m[1] * n[0] + m[3] * n[1],
  m[0] * n[2] + m[2] * n[3],
  m[1] * n[2] + m[3] * n[3],
  m[0] * n[4] + m[2] * n[5] + m[4],
  m[1] * n[4] + m[3] * n[5] + m[5],
];

function matrixOf(transform: string): Matrix {
  let matrix = none;
  for (const [, kind, values = ''] of transform.matchAll(/(\w+)\(([^)]*)\)/g)) {
    const [a = 0, b] = values.split(/[ ,]+/).map(Number);
    const [cos, sin] = [Math.cos((a * Math.PI) / 180), Math.sin((a * Math.PI) / 180)];
    const step: Matrix =
      kind === 'translate'
        ? [1, 0, 0, 1, a, b ?? 0]
        : kind === 'rotate'
          ? [cos, sin, -sin, cos, 0, 0]
          : [a, 0, 0, b ?? a, 0, 0];
    matrix = times(matrix, step);
  }
  return matrix;
}

export interface Piece {
  svg: string;
  matrix: Matrix;
}

/** Takes a drawing apart into its marked pieces, lowest first, and where each of them lies. */
export function piecesOf(drawing: string): Piece[] {
  const pieces: Piece[] = [];
  const outer: { matrix: Matrix; starts: boolean }[] = [];
  let matrix = none;
  let start = -1;
  for (const tag of drawing.matchAll(/<g\b([^>]*)>|<\/g>/g)) {
    if (tag[0] === '</g>') {
      const opened = outer.pop();
      if (opened?.starts) {
        pieces.push({ svg: drawing.slice(start, tag.index), matrix });
        start = -1;
      }
      if (start < 0) matrix = opened?.matrix ?? none;
      continue;
    }
    const attributes = tag[1] ?? '';
    const starts = start < 0 && attributes.includes('data-piece');
    outer.push({ matrix, starts });
    if (starts) start = tag.index + tag[0].length;
    else if (start < 0) matrix = times(matrix, matrixOf(/transform="([^"]*)"/.exec(attributes)?.[1] ?? ''));
  }
  return pieces;
}
