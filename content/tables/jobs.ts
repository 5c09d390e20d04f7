import { heightOf } from '#content/art/figures/heights';
import type { Job, Made } from '#content/job';
import { makeTables } from './all';
import { encodeTable, packTables, type Row } from './archive';
import { columns, type TableName } from './columns';
import { faultsOf } from './references';

/** The archive of all tables and texts that the client reads when it starts. */
export const jobs: Job[] = [
  {
    name: 'tables',
    module: import.meta.url,
    data: null,
    uses: [
      'texts',
      'sounds/heroes.tsv',
      'art/figures',
      'art/lib',
      'art/scenes/battle/grounds.ts',
      '../src/data/cavePlans.ts',
    ],
  },
];

export function make(): Made {
  const tables = makeTables();
  const faults = faultsOf(tables);
  if (faults.length) {
    const more = faults.length > 20 ? `\n… and ${faults.length - 20} more` : '';
    throw new Error(`The tables don't fit together:\n${faults.slice(0, 20).join('\n')}${more}`);
  }
  // only drawing a figure tells how high it stands
  for (const row of tables.BaseRoleList) row.m_height = heightOf(String(row.role_no));
  for (const row of tables.BaseRoleSkinList) row.m_height = heightOf(String(row.skin_no));
  const entries = (Object.entries(tables) as [TableName, Row[]][]).map(([name, rows]) => [
    name,
    encodeTable(columns[name], rows),
  ]);
  return {
    files: { 'data/basedata.zip': packTables(Object.fromEntries(entries)) },
    resources: { basedata_zip: { url: 'data/basedata.zip', kind: 'binary' } },
    groups: { basedata: ['basedata_zip'] },
  };
}
