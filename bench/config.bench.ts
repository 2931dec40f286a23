/*
 * Measures ConfigManager against the plainest code that does a like job. `loading` times taking in
 * a made-up archive of 300 tables against unzipping and parsing alone; `lookingUp` times
 * `getRowAttr` against a Map from id to name. Both go through `ratioOf`, which times the two one
 * after the other and takes the middle of the ratios.
 */
import { strToU8, zipSync } from 'fflate';
import { ConfigManager } from '@/core/ConfigManager';
import type { TableJson } from '@/core/tables';
import { readZipText } from '@/core/zip';

const TABLES = 300;
/**
 * Not whole: 200,000 / 300 is 666.67, which `range` rounds up, so each table has 667 rows.
 */
const ROWS = 200_000 / TABLES;
const TURNS = 500;
const LANGUAGES = ['CN', 'EN'];

const range = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: Math.ceil(count) }, (_, i) => make(i));

function gameTable(): TableJson {
  return {
    head: ['id', 'name', 'type', 'price', 'reward', 'icon'],
    data: range(ROWS, (i) => [1000 + i, `3_name${i}`, i % 7, i * 1.5, [{ id: i, num: 2 }], `icon/${i}`]),
  };
}

function archiveOf(tables: Record<string, TableJson>): Uint8Array {
  return zipSync({ 'clientCfg.json': strToU8(JSON.stringify(tables)) });
}

function wholeGame(): Uint8Array {
  const tables = range(TABLES - LANGUAGES.length, (i) => [`table${i}`, gameTable()]);
  const texts = LANGUAGES.map((language) => [
    `language_${language}`,
    { head: ['key', language], data: range(ROWS, (i) => [`3_name${i}`, `Line ${i}\\nand the next`]) },
  ]);
  return archiveOf(Object.fromEntries([...tables, ...texts]));
}

function timeOf(work: () => void): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

/** How many times longer `work` takes than `bare`: the middle of several turns, as other programs disturb some. */
function ratioOf(turns: number, work: () => void, bare: () => void): number {
  const ratios = range(turns, () => timeOf(work) / timeOf(bare));
  return ratios.sort((a, b) => a - b)[turns >> 1];
}

function loading(): number {
  const archive = wholeGame();
  return ratioOf(
    7,
    () => new ConfigManager().useArchive(archive),
    () => JSON.parse(readZipText(archive, 'clientCfg.json')),
  );
}

function lookingUp(): number {
  const config = new ConfigManager();
  const table = gameTable();
  config.useArchive(archiveOf({ item: table }));
  const names = new Map(table.data.map(([id, name]) => [id, name]));
  // 7919 shares no factor with 667, so the ids jump about the table and reach each row before
  // repeating: after 1000 comes 1000 + 7919 % 667 = 1582.
  const ids = range(100_000, (i) => 1000 + ((i * 7919) % table.data.length));
  let found = 0;
  const ratio = ratioOf(
    TURNS,
    () => {
      for (const id of ids) if (config.getRowAttr('item', 'id', id, 'name')) found++;
    },
    () => {
      for (const id of ids) if (names.get(id)) found++;
    },
  );
  // Both loops count into `found`, so 500 turns of 100,000 ids must give 100 million; one miss on
  // either side ends the run.
  if (found !== 2 * TURNS * ids.length) throw new Error('rows were not found');
  return ratio;
}

export default [
  { name: 'getRowAttr, to a Map look-up', goal: 5, run: lookingUp },
  { name: 'configuration archive, to unpacking and parsing', goal: 1.5, run: loading },
];
