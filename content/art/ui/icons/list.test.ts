import { expect, it } from 'vitest';
import { columns } from '#content/tables/columns';
import { rowsOf } from '#content/tables/rows';
import { featureLines, namesOf } from '#content/art/ui/features/lines';
import { techIcons } from '#content/art/ui/signs/techs';
import { iconOrders } from './list';

it('has an icon for all that the tables name', () => {
  const drawn = new Set([
    ...iconOrders().flatMap((order) => Object.keys(order.icons)),
    ...featureLines().flatMap(namesOf),
  ]);
  const missing = (Object.keys(columns) as (keyof typeof columns)[]).flatMap((table) =>
    rowsOf(table).flatMap((row) =>
      Object.entries(row).flatMap(([column, value]) =>
        /_no(_icon)?$/.test(column) && typeof value === 'string'
          ? value
              .split(',')
              .filter((name) => /^(icon|skill|talent|lesson|buff|act)_\d/.test(name) && !drawn.has(name))
              .map((name) => `${table}: ${name}`)
          : [],
      ),
    ),
  );
  expect([...new Set(missing)]).toEqual([]);
});

it('has a sign for each tech of the guild', () => {
  const signs = rowsOf('BaseGuildOlogySkillList').map((row) => `guild_so${row.profession_id}${row.g_skill_id}`);
  expect(signs.filter((sign) => !(sign in techIcons))).toEqual([]);
});
