import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/attrLine';
import '@/player/PropertyMgr';
import { DizaView } from '@/ui/screens/DizaView';
import { chipAttributeMap } from '../chipAttributes';

interface AttrGrowth {
  name: string;
  value: number;
  /** What becomes of it, for lines that show both. */
  next?: number;
  gain?: number;
}

/** What a chip gives, and with its next star how much more; attributes that are new with it count from 0. */
export function growthOf(chip: number, nextChip: number): AttrGrowth[] {
  const now = chipAttributeMap(chip);
  if (!nextChip) return Object.entries(now).map(([name, value]) => ({ name, value }));
  const next = chipAttributeMap(nextChip);
  const names = Object.keys({ ...next, ...now });
  return names.map((name) => ({ name, value: now[name] ?? 0, gain: (next[name] ?? 0) - (now[name] ?? 0) }));
}

/** What a star has brought: the attributes of the new chip. */
export function growthSince(oldChip: number, chip: number): AttrGrowth[] {
  const old = chipAttributeMap(oldChip);
  return Object.entries(chipAttributeMap(chip)).map(([name, next]) => {
    const value = old[name] ?? 0;
    return { name, value, next, gain: next - value };
  });
}

/** An attribute of a chip that gets stars. */
@component('chipAttrGrowth')
export class chipAttrGrowth extends DizaView<AttrGrowth> {
  protected show({ name, value, next, gain }: AttrGrowth): void {
    const { _attrLine, _labGain } = this.$ui;
    const isRisen = next !== undefined;
    _attrLine.$attrLine.setData({ name, value, next, sign: isRisen ? '+' : '' });
    _labGain.active = gain !== undefined;
    if (gain === undefined) return;
    const amount = `+${Invoke.PropertyMgr.getDatasByAttrRate(name, gain)}`;
    _labGain.$Label.string = isRisen ? amount : `(${amount})`;
  }
}
