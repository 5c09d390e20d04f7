import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { CommonConfig } from '#core/CommonConfig';
import { resources } from '#engine/resources';
import { serve } from '#server/main';
import { markOf } from '#server/marks';
import { isOutdated } from './update';

test('a page finds out that its scripts or tables are gone, and blames no update for a server that is away', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'update-'));
  const client = join(folder, 'client');
  for (const place of ['js', 'resource']) mkdirSync(join(client, place), { recursive: true });
  const tables = (content: string) => writeFileSync(join(client, 'resource/tables.zip'), content);
  const script = join(client, 'js/game-AbCd1234.js');
  tables('old');
  writeFileSync(script, '1');
  const server = await serve({ port: 0, folder, client });
  CommonConfig.cdn_base_uri = server.address;
  const url = `tables.zip?${markOf('old')}`;
  resources.useManifest({ resources: { tables: { kind: 'binary', url } }, groups: { basedata: ['tables'] } }, '');
  const ask = () => isOutdated(`${server.address}js/game-AbCd1234.js`);

  expect(await ask()).toBe(false);
  tables('newer');
  expect(await ask()).toBe(true);
  tables('old');
  expect(await ask()).toBe(false);
  rmSync(script);
  expect(await ask()).toBe(true);
  await server.close();
  expect(await ask()).toBe(false);
  CommonConfig.cdn_base_uri = '';
  rmSync(folder, { recursive: true });
});
