import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import type { AttrEntry } from '@/units/gear/equipData';
import '@/player/attrLine';
import '@/player/PropertyMgr';

/** Each amount is followed by the rate of the same attribute; rates that are left over come last. */
export function pairAttributes(amounts: readonly AttrEntry[], rates: readonly AttrEntry[]): AttrEntry[] {
  const left = [...rates];
  const paired = amounts.flatMap((amount) => {
    const stem = amount.id.replace('add', '').toLowerCase();
    const place = left.findIndex(({ id }) => Invoke.PropertyMgr.toLowerCase(id).split('_').includes(stem));
    return place < 0 ? [amount] : [amount, ...left.splice(place, 1)];
  });
  return [...paired, ...left];
}

/** Shows them side by side in the lines "_attr1" to "_attr4"; rows without any disappear. */
export function showAttrPairs(ui: Readonly<Record<string, Node>>, attributes: readonly AttrEntry[]): void {
  for (const place of [0, 1, 2, 3]) {
    const line = ui[`_attr${place + 1}`];
    const entry = attributes[place];
    line.active = entry !== undefined;
    if (entry)
      line.$attrLine.setData({ name: Invoke.PropertyMgr.toLowerCase(entry.id), value: entry.value, sign: '+' });
  }
}
