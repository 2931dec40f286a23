import { pickBy } from 'es-toolkit';
import { expect, test, vi } from 'vitest';

/** What is no player's, though it changes. */
const KEPT = [
  // Where the server is, and what it calls its tables.
  /^core\/AppConst\.|\.(connectorInfo\.port|cfg_version|token)$/,
  // The login screen fetches the servers before a player comes.
  /\/(openServer|serverListHelper)\.|\.open_server_day\.0$/,
  // The server numbers the tasks of all players.
  /\.taskIncId$/,
  // The connection, which goes on counting, as some others do.
  /^net\/protocol\/|^net\/connectorHelper\.connectorHelper\.|\/waits\.curId$|\.ReminderProxy\.round$/,
  // The code of screens, the panels that they can show, and formulas that were read.
  /\/bindComponent\.|\/PanelTable\.instances\.|\.cache\./,
  // What a developer set in the camera editor.
  /^devtools\/camera\/|\.BattleData\.import\w*Camera/,
  // Screens that are open.
  /^Invoke\.Loader\./,
];
/** Those that lead out of the game. */
const OUT = /login|battle3dScene/;
/** Logins don't take equally long. */
const A_MOMENT = 2000;
const EARLIEST_TIME = 1e12;
const CHANCE = 0.5;

/** The client as a launch leaves it; whatever the stand-in makes up then is the same each time. */
async function start() {
  vi.useFakeTimers({ toFake: ['Date'], now: EARLIEST_TIME });
  vi.resetModules();
  globalThis.held = new Map();
  const [game, { heldValues }, { storage }] = await Promise.all([
    import('./play'),
    import('./held'),
    import('@/engine/platform/storage'),
  ]);
  return { ...game, heldValues, storage };
}

test('who logs in after another player finds nothing of him', async () => {
  const first = await start();
  await first.enterGame();
  for (const path of first.screens().filter((path) => !OUT.test(path))) {
    const screen = await first.open(path);
    for (const spot of first.spotsOf(screen)) await first.touch(screen, spot);
    await first.close();
  }
  const device = structuredClone({ ...first.storage });
  vi.setSystemTime(first.MORNING);
  vi.spyOn(Math, 'random').mockReturnValue(CHANCE);
  await first.comeIn('cadet');
  const left = first.heldValues();

  const second = await start();
  Object.assign(second.storage, device);
  await second.enterGame('cadet');
  const fresh = second.heldValues();

  const isSame = (place: string): boolean => {
    const [a, b] = [left[place], fresh[place]];
    return a === b || (Number(a) > EARLIEST_TIME && Math.abs(Number(a) - Number(b)) < A_MOMENT);
  };
  const differing = pickBy(
    { ...fresh, ...left },
    (_, place) => !isSame(place) && !KEPT.some((kept) => kept.test(place)),
  );
  expect(differing).toEqual({});
}, 300_000);
