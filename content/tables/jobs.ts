import { heightOf } from '#content/art/figures/heights';
import type { Job, Made } from '#content/job';
import { makeTables, placeOf } from './all';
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
      '../src/modules/modes/cave/cavePlans.ts',
    ],
  },
];

/** Columns that name a picture or clip. */
const drawn =
  'role_no skin_no skill_no_icon effect_no avatar_no item_no artifact_no gem_no chip_no prop_no buff_no act_no'.split(
    ' ',
  );

/** What has to be drawn for the tables, and the first row that asks for it. */
function picturesOf(tables: Record<TableName, Row[]>): Record<string, string> {
  const pictures: Record<string, string> = {};
  for (const [table, rows] of Object.entries(tables) as [TableName, Row[]][])
    for (const { name } of columns[table])
      for (const row of drawn.includes(name) ? rows : []) {
        const [picture = '', banner = ''] = String(row[name]).split(',');
        // An event's banner is only shown in the windows of events.
        for (const one of [picture, row.act_show_type ? banner : '']) if (one) pictures[one] ??= placeOf(table, row);
      }
  return pictures;
}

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
    pictures: picturesOf(tables),
  };
}
