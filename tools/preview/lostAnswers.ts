import { DIAMOND, GOLD } from '@demo/player';
import { sortBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import {
  close,
  comeIn,
  demo,
  enterCity,
  find,
  goDeaf,
  hearAgain,
  open,
  run,
  type Spot,
  spotsOf,
  textsOn,
  touch,
} from './play';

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
export async function paidTwice(path: string, uid = 'demo'): Promise<Record<string, string>> {
  const faults: Record<string, string> = {};
  const purse = Object.fromEntries([GOLD, DIAMOND].map((id) => [id, { id, idAlias: String(id), num: PURSE }]));
  demo.player(uid).changeBag({ propMap: purse });
  demo.player(uid).changeUser({ commonCountData: { chipLuckMap: { 6004: 100 } } });
  let screen = await open(path);
  // What is chosen stands above the button that it is for, and stays until the dialog closes.
  for (const spot of sortBy(spotsOf(screen), [({ name }) => WAY_OUT.test(name)])) {
    if (!find(screen, spot)) {
      await close();
      screen = await open(path);
    }
    const fault = await loseAnswer(screen, spot, uid);
    if (fault) faults[spot.name] = fault;
    await enterCity();
    await close(screen);
  }
  await close();
  if (!Invoke.Net.isLogin()) await comeIn();
  return faults;
}

async function loseAnswer(screen: Node | null, spot: Spot, uid: string): Promise<string> {
  const shown = () => (screen?.isValid ? textsOn(screen).filter((text) => !CLOCK.test(text)) : []).join(' ');
  const pay = async (): Promise<string> => {
    let had: Amounts | undefined;
    beforeAsking = () => {
      had ??= amountsOf(demo.player(uid).data);
    };
    await touch(screen, spot);
    beforeAsking = undefined;
    if (!had) return '';
    const has = amountsOf(demo.player(uid).data);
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
