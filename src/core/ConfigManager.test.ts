import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { files, provideFiles } from '@/engine/assets/files';
import { ConfigManager } from './ConfigManager';
import { EnumLanguage } from './EnumLanguage';
import { i18nMgr } from './i18nMgr';

declare module '@/core/tables' {
  interface Tables {
    testStage: { id: number | string; lev: number; name: string | null; reward: { id: number; num: number }[] };
  }
}

const reward = [{ id: 3, num: 10 }];
const testStage = {
  head: ['id', ['lev', 'int'], 'name', 'reward'],
  data: [
    [1, 1, 'one', reward],
    ['1', 2, 'two', []],
    [2, 1, null, []],
  ],
};

const archiveOf = (tables: object) => zipSync({ 'clientCfg.json': strToU8(JSON.stringify(tables)) });
const versionTable = (version: number) => ({ head: ['version'], data: [[version]] });

let config: ConfigManager;
const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
vi.spyOn(console, 'warn').mockImplementation(() => {});
const logged = () => errors.mock.calls.map(([entry]) => /message:\n\t(.*)/.exec(entry)?.[1]);

beforeEach(() => {
  config = new ConfigManager();
  config.useArchive(archiveOf({ testStage }));
  errors.mockClear();
});

const realFiles = { ...files };
afterEach(() => provideFiles(realFiles));

test('numbers and their texts find the same rows', () => {
  const table = config.get('testStage')!;
  expect(config.getRowAttr('testStage', 'id', 1, 'name')).toBe('one');
  expect(config.getRowAttr('testStage', 'id', '1', 'name')).toBe('one');
  expect(table.getRowsFromColName('id', 1).map((row) => row.getValFromColName('lev'))).toEqual([1, 2]);
  expect(table.getRowsFromColName('id', '2')).toBe(table.getRowsFromColName('id', 2));
  expect(table.getRowFrom2ColName('id', '1', 'lev', '2')?.getRowIndex()).toBe(1);
  expect(config.getRow('testStage', { key: 'id', value: 1, addIndex: 2 })?.getValFromColName('id')).toBe(2);
});

test('lists are copied unless they are asked for as shared', () => {
  config.getRowAttr('testStage', 'id', 1, 'reward')![0].num = 0;
  config.getRowInfo('testStage', 'id', 1)!.reward.pop();
  expect(config.getRowAttr('testStage', 'id', 1, 'reward')).toEqual(reward);
  const shared = () => config.getRowAttrByPrimaryKey2('testStage', 'id', 1, 'lev', 1, 'reward');
  expect(shared()).toBe(shared());
});

test('what is missing gives null and one line in the log, or none where it may be missing', () => {
  const next = { key: 'id', value: 2, addIndex: 1 } as const;
  const missing = [
    config.getRowAttr('nowhere', 'id', 1, 'name'),
    config.getRowAttr('testStage', 'id', 9, 'name'),
    config.getRowAttr('testStage', 'id', 2, 'name'),
    config.getRow('testStage', next),
    config.getRowAttrByKey2('testStage', 'id', 1, 'lev', 9, 'name'),
  ];
  expect(missing).toEqual([null, null, null, null, null]);
  expect(logged()).toEqual([
    'table is null. (tableName="nowhere")',
    'row is null. (tableName="testStage") (key="id") (value="9")',
    'attr is null. (tableName="testStage") (key="id") (value="2") (attrName="name")',
    'row is null. (tableName="testStage") (key="id") (value="2")',
    'row is null. (tableName="testStage") (key1="id") (value1="1") (key2="lev") (value2="9")',
  ]);
  errors.mockClear();
  config.getRowAttr('testStage', 'id', 9, 'name', true);
  config.getRowAttr('testStage', 'id', 2, 'name', false, true);
  config.getRow('testStage', { ...next, isAllowRowNull: true });
  expect(logged()).toEqual([]);
});

test('only false ends a walk through a table', () => {
  const seen: number[] = [];
  config.forEachTable('testStage', (row, index) => {
    seen.push(row.getValFromColName('lev'));
    return index === 0 ? 0 : false;
  });
  expect(seen).toEqual([1, 2]);
});

test('an archive brings texts, and the resources as items', () => {
  const columns = ['id', 'name'];
  config.useArchive(
    archiveOf({
      item: { head: columns, data: [[1, 'a']] },
      resources: { head: columns, data: [[2, 'b']] },
      language_EN: { head: ['key', 'EN'], data: [['test_text', 'Hi']] },
      notes: { head: columns },
    }),
  );
  i18nMgr.setLanguage(EnumLanguage.EN);
  expect(i18nMgr._getLabel('test_text')).toBe('Hi');
  expect(config.getRowAttr('item', 'id', 2, 'name')).toBe('b');
  expect(config.get('notes')).toBeUndefined();
});

test('a new version replaces the tables in place; of a damaged one nothing is taken, and it is tried again', async () => {
  const held = config.get('testStage')!;
  let archive: Uint8Array = archiveOf({});
  const bytes = vi.fn(async () => archive);
  const load = async (version: number, content: Uint8Array): Promise<string> => {
    archive = content;
    provideFiles({ json: async () => versionTable(version), bytes });
    let outcome = '';
    await config.preloadAllCfg(
      () => (outcome += 'done'),
      () => (outcome += 'failed'),
    );
    return outcome;
  };
  const next = { ...testStage, data: [[7, 1, 'seven', []]] };
  const good = archiveOf({ cfg_version: versionTable(2), testStage: next });
  const bad = archiveOf({ cfg_version: versionTable(2), testStage: next, broken: null });

  expect(await load(2, strToU8('no archive'))).toBe('failed');
  expect(await load(2, bad)).toBe('failed');
  expect(held.size()).toBe(3);
  const count = ({ length }: readonly unknown[]) => length;
  expect(held.derive(count)).toBe(3);
  expect(logged()).toEqual([expect.stringContaining('配置解析失败'), expect.stringContaining('配置解析失败')]);
  expect(await load(2, good)).toBe('done');
  expect(held.getRowFromColName('id', 7)?.getValFromColName('name')).toBe('seven');
  expect(held.derive(count)).toBe(1);

  expect(await load(2, bad)).toBe('done');
  expect(bytes).toHaveBeenCalledTimes(3);
});
