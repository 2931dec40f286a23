import { type ItemAmount, Player } from '@demo/player';
import { sumBy, uniq } from 'es-toolkit';
import { vi } from 'vitest';
import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { close, comeIn, demo, fillPurse, find, type Spot, textsOn, touch, tryAll } from './play';

/** Prices may rise with each purchase. */
const MOST_PRESSES = 10;
/** What is left of it never reads like a price. */
const PURSE = 5_432_109;
/** How far up from a button its price may stand. */
const BESIDE = 2;
const BATTLES = /\.(battle(Start)?|\w*[cC]hallenge)$/;

let spent: ItemAmount[] = [];

const { spend } = Player.prototype;
vi.spyOn(Player.prototype, 'spend').mockImplementation(function (this: Player, items) {
  spend.call(this, items);
  spent.push(...items);
});

connectorHelper.onRequest((route) => {
  if (BATTLES.test(route)) demo.disturb(route, { code: 500, times: 1 });
});

/**
 * Presses everything on a screen again and again. What takes something has to say so on the button, beside it or in its
 * question; what doesn't is named.
 */
export async function hiddenPrices(path: string, uid = 'demo'): Promise<Record<string, string>> {
  const hidden: Record<string, string> = {};
  fillPurse(PURSE, uid);
  await tryAll(path, async (screen, spot) => {
    const fault = await press(screen, spot);
    if (fault) hidden[spot.name] = fault;
  });
  if (!Invoke.Net.isLogin()) await comeIn(uid);
  return hidden;
}

async function press(screen: Node | null, spot: Spot): Promise<string> {
  let last = '';
  for (let nth = 1; nth <= MOST_PRESSES; nth++) {
    const button = find(screen, spot);
    if (!button) break;
    const texts = textsOn(around(button, screen!));
    spent = [];
    const routes = await touch(screen, spot, (question) => texts.push(...textsOn(question)));
    await close(screen);
    const price = uniq(spent.map(({ id }) => id)).map((id) => ({
      id,
      num: sumBy(spent, (item) => (item.id === id ? item.num : 0)),
    }));
    const unsaid = price.find(({ num }) => num > 1 && !isSaid(num, texts));
    if (unsaid)
      return `Press ${nth} takes ${unsaid.num} of item ${unsaid.id}, where there is only “${texts.join(' ')}”.`;
    // Nothing was asked, or the same is taken again.
    if (routes.length === 0 || (price.length > 0 && JSON.stringify(price) === last)) break;
    last = JSON.stringify(price);
  }
  return '';
}

function around(button: Node, screen: Node): Node {
  let node = button;
  for (let up = 0; up < BESIDE && node !== screen; up++) node = node.parent!;
  return node;
}

function isSaid(num: number, texts: readonly string[]): boolean {
  const forms = [num, CoinTool.carry(num), CoinTool.overLength(num), CoinTool.carryInEn(num)];
  const written = new RegExp(`(?<!\\d)(${forms.join('|')})(?!\\d)`);
  return texts.some((text) => written.test(text));
}
