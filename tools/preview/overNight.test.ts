import { expect, test, vi } from 'vitest';

/** What differs for other reasons than the day. */
const ANYWAY = [
  // Others fight, talk and meet while the clock goes on.
  /star_map\/|\.(newGVGData|huntTeamData|pveEliteData)\.|\.chatData\.talks\.|\.clearers\./,
  /guildData\.record\.userMap\.\d+\.userData\.(online|loginTime)/,
  // When something of the player's changed last, and when the last login began.
  /^(net\/missed\.missed|player\/whenDayTurns\.loginStart)\b/,
  // What the player has seen or asked for since a launch, with the red dots that follow.
  /\.(shopHelper\.shops|clickedGift|buildPilotAdvanceFirst|lastMapId|recordTime|fetchedAt|popupSpecialGiftRecordMap)\b/,
  /\.(lastCounts|bossTaskList|totalOnlineTime)\b/,
  // What samples of screens begin or make up.
  /\.(530-5300|linkHeroRewardMaxStarMap|allPilotDatas|CurEmbattleMgr\.heroes)\.|\/pveMFHurts\.known\.|\.curLattice$/,
  /\.progress\.hero_star_/,
];
const OUT = /login|battle3dScene/;
const [MINUTE, DAY] = [60_000, 86_400_000];
/** With the night after so many days most events end. */
const DAYS = 11;

test('who stays in the game overnight has what a new login would bring', async () => {
  globalThis.held = new Map();
  const { close, comeIn, enterGame, open, run, screens } = await import('./play');
  const { differing, heldValues } = await import('./held');
  const { TimeTool } = await import('@/core/TimeTool');
  /** Some things are fetched by the screens that show them; those of a season that is over don't open. */
  const lookRound = async (): Promise<void> => {
    for (const path of screens().filter((path) => !OUT.test(path))) {
      await open(path).catch(() => null);
      await close();
    }
  };

  await enterGame();
  const reset = TimeTool.getNextDayServerRefreshTime() + DAYS * DAY;
  vi.setSystemTime(reset - 20 * MINUTE);
  await comeIn();
  await lookRound();
  while (Date.now() < reset + MINUTE) await run(5);
  await lookRound();
  const stayed = heldValues();

  // Leaves nothing behind.
  await comeIn('cadet');
  vi.setSystemTime(reset + MINUTE);
  await comeIn();
  await lookRound();
  expect(differing(stayed, heldValues(), ANYWAY)).toEqual({});
}, 1_800_000);
