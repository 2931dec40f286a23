import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '@/player/attrLine';
import { wholeAmount } from '@/player/PropertyMgr';
import type { AttrMap } from '../data/HeroRecord';

/** What most changes touch. */
export const MAIN_ATTRS: readonly string[] = ['atk', 'hp_max', 'def', 'speed'];

/** Says in lines what has become of attributes, in the keys of units or of tables; those that stay as they are go. */
export function showGrowth(
  lines: readonly Node[],
  names: readonly string[],
  before: Readonly<AttrMap>,
  after: Readonly<AttrMap>,
): void {
  const valueIn = (map: Readonly<AttrMap>, name: string): number =>
    wholeAmount(map[Invoke.PropertyMgr.toUpperCase(name)] ?? map[name] ?? 0);
  for (const [i, line] of lines.entries()) {
    const name = names[i];
    const [value, next] = name ? [valueIn(before, name), valueIn(after, name)] : [0, 0];
    line.active = value !== next;
    if (name && line.active) line.$attrLine.setData({ name, value, next });
  }
}
