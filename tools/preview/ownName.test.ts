/*
 * Opens screen after screen and, where one shows the player's name, takes a new name while it
 * stays open; no text may hold the old one then. The cases share the demo player and the current
 * name, so each starts from what the last rename left.
 */
import { expect, test } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { personalHelper } from '@/social/personalHelper';
import { close, demo, enterCity, enterGame, open, run, screens, textsOn } from './play';

const FADES = 'What members have found lately is gone after some seconds.';
const NO_HEAD = 'No head leads from there to the player’s card.';
const PARENT = 'The page around it asks anew.';

const EXCEPTIONS: Record<string, string> = {
  guildAdventureBoxEntrancePrefab: FADES,
  guildAdventureMapPrefab: FADES,
  guildWarRecordPrefab: NO_HEAD,
  plotTipsPrefab: NO_HEAD,
  pvpColstarLog: NO_HEAD,
  pvpDuelTip: NO_HEAD,
  pvpDuelHall: PARENT,
  pvpDuelInteract: PARENT,
  pvpDuelSchedule: PARENT,
};
const isTried = (path: string): boolean => !path.startsWith('testScene/') && !(path.split('/').at(-1)! in EXCEPTIONS);

const player = demo.player('demo');
let names = 0;
/** As the player does on his card, which his head opens wherever it is shown. */
async function rename(): Promise<string> {
  // The number only grows, so a new name never contains the one before it: Newly10 doesn't include
  // Newly9.
  const nickname = `Newly${++names}`;
  player.changeUser({ renameCount: 0 });
  personalHelper.modifyUserData({ nickname }, () => Invoke.Event.emit(EventKeyEnum.CHANGE_USERINFO));
  await run(2, 8);
  return nickname;
}

await enterGame();
let name = await rename();

test.each(screens().filter(isTried))('%s calls the player by the name that he takes above it', async (path) => {
  const page = await open(path);
  await run(1, 4);
  const before = name;
  // Reads the page at each call: first whether the name is there at all, later what is left of it.
  // A closed page gives nothing.
  const old = (): string[] => (page?.isValid ? textsOn(page).filter((text) => text.includes(before)) : []);
  if (old().length > 0) name = await rename();
  expect(old()).toEqual([]);
  await enterCity();
  await close();
});
