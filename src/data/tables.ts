// All tables, to import from outside this layer.
import * as all from './tables/all';
import { defineTables } from './tables/table';

export * from './BaseMessagesList';
export * from './tables/all';
export { fillTable } from './tables/table';
export type { Info } from './tables/table';

defineTables(all);
