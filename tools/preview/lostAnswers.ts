import type { Player } from '@demo/player';
import { sortBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { close, comeIn, demo, fillPurse, goDeaf, hearAgain, run, type Spot, textsOn, touch, tryAll } from './play';

const player = (): Player => demo.player('demo');
const PURSE = 5_000_000;
const WAY_OUT = /(cancel|close|mask|btnL)[^/]*$/i;
/** Counts down by itself. */
const CLOCK = /\d+:\d+|\d+ ?[dhms天时分秒]/;

/** There are many numbers to look at, and most touches ask for nothing. */
let beforeAsking: (() => void) | undefined;
connectorHelper.onRequest(() => beforeAsking?.());

/**
 * Touches everything on a screen while the line breaks before the answer. Where that was paid for, the screen has to
 * show it or to be gone: else the player takes it for not done and pays again.
 */
export async function paidTwice(path: string): Promise<Record<string, string>> {
  const faults: Record<string, string> = {};
  fillPurse(PURSE);
  player().changeUser({ commonCountData: { chipLuckMap: { 6004: 100 } } });
  const attempt = async (screen: Node | null, spot: Spot): Promise<void> => {
    const fault = await loseAnswer(screen, spot);
    if (fault) faults[spot.name] = fault;
  };
  // What is chosen stands above the button that it is for, and stays until the dialog closes.
  await tryAll(path, attempt, (spots) => sortBy(spots, [({ name }) => WAY_OUT.test(name)]));
  if (!Invoke.Net.isLogin()) await comeIn();
  return faults;
}

async function loseAnswer(screen: Node | null, spot: Spot): Promise<string> {
  const shown = () => (screen?.isValid ? textsOn(screen).filter((text) => !CLOCK.test(text)) : []).join(' ');
  const pay = async (): Promise<string> => {
    let had: Amounts | undefined;
    beforeAsking = () => {
      had ??= amountsOf(player().data);
    };
    await touch(screen, spot);
    beforeAsking = undefined;
    if (!had) return '';
    const has = amountsOf(player().data);
    return [...had]
      .filter(([what, amount]) => amount > (has.get(what) ?? 0))
      .map(([what, amount]) => `${what} ${amount} → ${has.get(what)}`)
      .join(', ');
  };
  const before = shown();
  goDeaf();
  const isPaid = (await pay()) !== '';
  await hearAgain(isPaid);
  if (!isPaid) return '';
  await close(screen);
  if (shown() !== before) return '';
  const again = await pay();
  // What celebrates it may take some time.
  await run(5, 10);
  await close(screen);
  return again && shown() !== before ? `It shows nothing of what was done, and takes again: ${again}` : '';
}

/** All numbers that the server keeps of a player, by their place. */
type Amounts = Map<string, number>;

function amountsOf(data: object, place = '', amounts: Amounts = new Map()): Amounts {
  for (const [key, value] of Object.entries(data)) {
    if (typeof value === 'number') amounts.set(`${place}${key}`, value);
    else if (typeof value === 'object' && value !== null) amountsOf(value, `${place}${key}.`, amounts);
  }
  return amounts;
}
