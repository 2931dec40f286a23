import type { Player } from '@demo/player';
import { sortBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { PaidOnce } from '@/ui/screens/PaidOnce';
import {
  close,
  comeIn,
  demo,
  enterCity,
  fillPurse,
  goDeaf,
  hearAgain,
  open,
  run,
  type Spot,
  textsOn,
  touch,
  tryAll,
} from './play';

const player = (): Player => demo.player('demo');
const PURSE = 5_000_000;
/** More of an item, or something new in the bag. */
const GIFT = /^bagData\.(propMap\..+|\w+\.\w+\.idAlias)$/;
export const WAY_OUT = /(cancel|close|mask|btnL)[^/]*$/i;
/** Choose another amount than the one that a dialog begins with. */
export const AMOUNTS = /(add|sub|plus|minus|min|max)\d?$/i;
/** Counts down by itself. */
export const CLOCK = /\d+:\d+|\d+ ?[dhms天时分秒]/;

/** In a purse or before a price. */
const OWNED = /^[\d.]+ ?[KM]$|^\s*[\d.]+ ?[KM]?(?=\/)/;

/** There are many numbers to look at, and most touches ask for nothing. */
let beforeAsking: (() => void) | undefined;
connectorHelper.onRequest(() => beforeAsking?.());

/**
 * Touches everything on a screen while the line breaks before the answer. Where something was done, the screen has
 * to show it, or to be gone if an answer closes it: else the player takes it for not done and pays again.
 */
export async function paidTwice(path: string): Promise<Record<string, string>> {
  const faults: Record<string, string> = {};
  const choices: Spot[] = [];
  fillUp();
  const attempt = async (screen: Node | null, spot: Spot): Promise<void> => {
    const isDialog = Boolean(screen?.getComponent(PaidOnce));
    const before = shownOn(screen);
    goDeaf();
    const isDone = await acts(screen, spot);
    await hearAgain(isDone === true);
    if (isDone === undefined) choices.push(spot);
    if (!isDone) return;
    await close(screen);
    const left = shownOn(screen);
    // Of other screens only those are closed by an answer that show nothing of it.
    if (!isDialog && left !== before) return;
    const answered = await actAnswered(path, spot, choices);
    if (!answered) return;
    const { isOpen, anew } = answered;
    if (isOpen !== (left !== null)) faults[spot.name] = `An answer ${isOpen ? 'leaves it open' : 'closes it'}.`;
    else if (left === before && anew !== before) faults[spot.name] = `It shows "${left}", and opened anew "${anew}".`;
  };
  // What is chosen stands above the button that it is for, and stays until the dialog closes.
  await tryAll(path, attempt, (spots) =>
    sortBy(spots, [({ name }) => WAY_OUT.test(name), ({ name }) => AMOUNTS.test(name)]),
  );
  if (!Invoke.Net.isLogin()) await comeIn();
  return faults;
}

/** Enough for whatever there is to do. */
export function fillUp(): void {
  fillPurse(PURSE);
  player().changeUser({ commonCountData: { chipLuckMap: { 6004: 100 } } });
}

/** All but how much the player has; nothing if it is closed. */
function shownOn(screen: Node | null): string | null {
  if (!screen?.isValid) return null;
  const texts = textsOn(screen).filter((text) => !CLOCK.test(text));
  return texts.map((text) => text.replace(OWNED, '')).join(' ');
}

/** Whether the touch has the server do something other than give; undefined if it asks for nothing. */
export async function acts(screen: Node | null, spot: Spot): Promise<boolean | undefined> {
  let had: Records | undefined;
  beforeAsking = () => {
    had ??= ownRecords();
  };
  await touch(screen, spot);
  beforeAsking = undefined;
  if (!had) return undefined;
  const has = ownRecords();
  const changed = [...new Set([...had.keys(), ...has.keys()])].filter((what) => had!.get(what) !== has.get(what));
  const isLess = (what: string): boolean => Number(had!.get(what) ?? 0) > Number(has.get(what) ?? 0);
  return changed.some(isLess) || (changed.length > 0 && !changed.some((what) => GIFT.test(what)));
}

/** What a screen shows that is opened anew, and whether it stays open when the same is done there and answered. */
async function actAnswered(path: string, spot: Spot, choices: readonly Spot[]) {
  await close();
  const screen = await open(path);
  const anew = shownOn(screen);
  for (const choice of choices) await touch(screen, choice);
  await close(screen);
  const isDone = await acts(screen, spot);
  // What celebrates it may take some time.
  await run(5, 10);
  const isOpen = Boolean(screen?.isValid);
  await enterCity();
  await close();
  return isDone ? { isOpen, anew } : null;
}

/** All that the server keeps of a player, by its place. */
type Records = Map<string, unknown>;

/** Without what others do, and the time that goes by. */
function ownRecords(): Records {
  const { userData, bagData } = player().data;
  return recordsOf({ userData: { ...userData, totalOnlineTime: 0 }, bagData });
}

function recordsOf(data: object, place = '', records: Records = new Map()): Records {
  for (const [key, value] of Object.entries(data)) {
    if (typeof value === 'object' && value !== null) recordsOf(value, `${place}${key}.`, records);
    else records.set(`${place}${key}`, value);
  }
  return records;
}
