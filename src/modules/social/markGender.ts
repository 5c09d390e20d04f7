import type { Picture } from '#engine/Picture';

const MARKS = ['', 'base_male', 'base_female'];

/** Beside a name, which moves up for those who don't say. */
export function markGender(mark: Picture, gender = 0): void {
  mark.source = MARKS[gender] ?? '';
  mark.visible = mark.inLayout = gender > 0;
}
