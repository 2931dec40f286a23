import { strToU8, zipSync } from 'fflate';
import { afterEach, expect, test, vi } from 'vitest';
import { AppConst } from '@/core/AppConst';
import { files } from '@/engine/assets/files';
import { BattleRecordMgr } from './BattleRecordMgr';

afterEach(() => vi.restoreAllMocks());

const report = { version: 1, mapId: '17_2', result: [] };

test.each([
  ['its report', { 'b7.json': JSON.stringify(report) }, [false, report]],
  ['another battle', { 'b8.json': JSON.stringify(report) }, [true, null]],
  ['nonsense', { 'b7.json': '{' }, [true, null]],
])('a video whose archive holds %s', async (_what, entries, outcome) => {
  const archive = zipSync(Object.fromEntries(Object.entries(entries).map(([name, text]) => [name, strToU8(text)])));
  const fetched = vi.spyOn(files, 'bytes').mockResolvedValue(archive);
  const result = await new Promise((done) => BattleRecordMgr.getBattleRecordByUuid('b7', '', (...got) => done(got)));
  expect(result).toEqual(outcome);
  expect(fetched).toHaveBeenLastCalledWith(`${AppConst.BATTLE_VIDEO_URL_BASE}b7.bin`);
});

test.each(['../admin/x', 'b7?x=', 'b7.bin#', 'b%2f7', ''])(
  'asks for no file outside of the videos: "%s"',
  async (uuid) => {
    vi.spyOn(console, 'error').mockReturnValue();
    const fetched = vi.spyOn(files, 'bytes');
    const result = await new Promise((done) => BattleRecordMgr.getBattleRecordByUuid(uuid, '', (...got) => done(got)));
    expect([result, fetched.mock.calls]).toEqual([[true, null], []]);
  },
);
