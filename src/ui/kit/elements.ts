import { button } from '#engine/parts';

/** A button for each element, to show only its heroes. */
export const elementFilters = [1, 2, 3, 4, 5, 6].map((element) =>
  button('', { skinName: 'ElementFilterSkin', name: `element_${element}`, icon: `element_${element}` }),
);
