import { isEqual, pickBy, toMerged } from 'es-toolkit';
import { feature } from '../../feature';
import type { Player } from '../../player';
import { entrantOf } from '../../rankings';

/*
 * What clients keep of the player, as one of a team or in a log, goes by his present name, looks and power. A feature says
 * what it has told them, and how it tells them what has changed:
 *
 *     mentionedIn(({ data }) => data.abyssBattleData, change);
 */

type Tree = Record<string, unknown>;
type Kept = (player: Player) => object | undefined;

const kept: (readonly [read: Kept, change: (player: Player, news: object) => void])[] = [];
export const mentionedIn = (...[read, change]: (typeof kept)[number]): unknown => kept.push([read, change]);

const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null;

/** What has changed wherever a record names the player by his id. */
function newsIn(record: Tree, now: Tree): Tree {
  const isOther = (value: unknown, name: string): boolean => name in record && `${record[name]}` !== `${value}`;
  const news = record.userId === now.userId ? pickBy(now, isOther) : {};
  for (const [key, value] of Object.entries(record)) {
    if (!isTree(value)) continue;
    const inner = newsIn(value, now);
    if (Object.keys(inner).length === 0) continue;
    // Clients take lists as a whole.
    news[key] = Array.isArray(value)
      ? value.map((one, i) => (`${i}` in inner ? toMerged(one, inner[i]!) : one))
      : inner;
  }
  return news;
}

const last = new WeakMap<Player, object>();

export default feature({
  settled(player) {
    const now = { ...entrantOf(player) };
    if (isEqual(now, last.get(player))) return;
    last.set(player, now);
    for (const [read, change] of kept) {
      const news = newsIn((read(player) ?? {}) as Tree, now);
      if (Object.keys(news).length > 0) change(player, news);
    }
  },
});
