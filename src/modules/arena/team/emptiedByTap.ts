import type { Input } from '#engine/Input';

/** Whoever begins to write finds an empty field. */
export const emptiedByTap = (field: Input): void => field.addEventListener('focusIn', () => void (field.text = ''));
