// All tables, to import from outside this layer.
export * from './BaseMessagesList';
export * from './tables/activities';
export * from './tables/arena';
export * from './tables/dungeons';
export * from './tables/effects';
export * from './tables/guild';
export * from './tables/heroes';
export * from './tables/items';
export * from './tables/others';
export * from './tables/pets';
export * from './tables/shop';
export * from './tables/skills';
export * from './tables/stages';
export * from './tables/tasks';
export { fillTable } from './tables/table';
export type { Info } from './tables/table';
