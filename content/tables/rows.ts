import type { Row } from './archive';
import { makeTables } from './all';
import type { TableName } from './columns';

let tables: Record<TableName, Row[]> | undefined;

/**
 * The rows of a table as the client gets them, for the game server and for tests; only figures' heights (`m_height`)
 * are left out. The rows are shared: don't change them.
 */
export const rowsOf = (table: TableName): readonly Row[] => (tables ??= makeTables())[table];
