/*
 * Checks the way of a battle video from its id to the scene: which address is asked, what counts
 * as a usable report, and which settings hold once it plays. `files.bytes` is replaced in the
 * tests that could fetch, and the archives are zipped in memory.
 */
import { strToU8, zipSync } from 'fflate';
import { afterEach, expect, test, vi } from 'vitest';
import { AppConst } from '@/core/AppConst';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { files } from '@/engine/assets/files';
import { BattleRecordMgr, SECOND_SIDE } from './BattleRecordMgr';
import { BattleStateMgr } from './BattleStateMgr';

// The scene is static state: left set, it would make `playBattleVideo` return at once in a later
// test.
afterEach(() => {
  vi.restoreAllMocks();
  BattleStateMgr.setPlayingBattleScene(0);
});

const report = { version: 1, mapId: '17_2', result: [{ uuid: 'b7', recordArr: [] }] };
/**
 * Makes a zip with one JSON file for each entry, named by its key.
 */
const archiveOf = (entries: Record<string, unknown>): Uint8Array =>
  zipSync(Object.fromEntries(Object.entries(entries).map(([name, value]) => [name, strToU8(JSON.stringify(value))])));

// The outcomes are the two arguments of the callback, failure and report. The file in the archive
// must bear the battle's id, so `b8.json` doesn't answer for b7, and an empty `result` fails as
// well.
test.each([
  ['its report', { 'b7.json': report }, [false, report]],
  ['another battle', { 'b8.json': report }, [true, null]],
  ['a report without fights', { 'b7.json': { ...report, result: [] } }, [true, null]],
])('a video whose archive holds %s', async (_what, entries, outcome) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const fetched = vi.spyOn(files, 'bytes').mockResolvedValue(archiveOf(entries));
  const result = await new Promise((done) => BattleRecordMgr.getBattleRecordByUuid('b7', '', (...got) => done(got)));
  expect(result).toEqual(outcome);
  // The empty address passed above leads to the usual one, built from the id.
  expect(fetched).toHaveBeenLastCalledWith(`${AppConst.BATTLE_VIDEO_URL_BASE}b7.bin`);
});

// Each id is empty or has a character other than letters, digits, `_` and `-`, so it is refused
// before an address is built or a file asked for.
test.each(['../admin/x', 'b7?x=', 'b7.bin#', 'b%2f7', ''])(
  'asks for no file outside of the videos: "%s"',
  async (uuid) => {
    vi.spyOn(console, 'error').mockReturnValue();
    const fetched = vi.spyOn(files, 'bytes');
    const result = await new Promise((done) => BattleRecordMgr.getBattleRecordByUuid(uuid, '', (...got) => done(got)));
    expect([result, fetched.mock.calls]).toEqual([[true, null], []]);
  },
);

// Both requests start while no battle is on. The first report sets the side and the result screen
// and begins its battle; when the second arrives, one is already on, so its defaults, null and
// false, must not replace them.
test('of two videos that were tapped, the one that plays ends as it was asked for', async () => {
  const archives = ['b7', 'b8'].map((uuid) => Promise.resolve(archiveOf({ [`${uuid}.json`]: report })));
  vi.spyOn(files, 'bytes').mockImplementation((url) => archives[url.endsWith('b7.bin') ? 0 : 1]);
  BattleRecordMgr.playBattleVideo('b7', false, true, SECOND_SIDE);
  BattleRecordMgr.playBattleVideo('b8');
  await vi.waitFor(() => expect(BattleStateMgr.getPlayingBattleScene()).toBe(BATTLE_SCENE.GUILD_BOSS));
  await Promise.all(archives);
  expect([BattleRecordMgr.getVisualAngleUserId(), BattleRecordMgr.isShowVideoEndDlg()]).toEqual([SECOND_SIDE, true]);
});

// An empty base gives an empty address, which stands for the usual place. With a base, server 3
// and scene 26 become folders before the id; without a server there is no address.
test.each([
  ['', undefined, ''],
  ['http://h/battleRecord/', 3, 'http://h/battleRecord/3/26/b7.bin'],
  ['http://h/battleRecord/', undefined, null],
])('a duel lies with its first player: base "%s", server %s', (base, gameId, address) => {
  // A plain assignment isn't undone by `restoreAllMocks`, so the old base is put back by hand.
  const usual = AppConst.BATTLE_ELITE_VIDEO_URL_BASE;
  AppConst.BATTLE_ELITE_VIDEO_URL_BASE = base;
  expect(BattleRecordMgr.getCrossServerAddress(BATTLE_SCENE.PVP_DUEL, 'b7', gameId)).toBe(address);
  AppConst.BATTLE_ELITE_VIDEO_URL_BASE = usual;
});
