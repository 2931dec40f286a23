import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttribute } from '@/player/attrLine';
import { DizaView } from '@/ui/screens/DizaView';
import type { ResonanceAttr } from './resonance';

interface ResonanceLine {
  /** What the present tier gives, and the next one. */
  data1: ResonanceAttr;
  data2: ResonanceAttr;
  index: number;
  type: 1 | 2;
}

/** An attribute that a tier gives; in the list of the next tier also how much more that is. */
@component('resonate_item')
export class resonate_item extends DizaView<ResonanceLine> {
  protected show({ data1, data2, index, type }: ResonanceLine): void {
    const { _carrier_proName, _img3, _carrier_proValue, _carrier_proValue1 } = this.$ui;
    const record = type === 1 ? data1 : data2;
    const key = Object.keys(record)[index];
    const value = record[key] ?? null;
    const inWords = (amount: number) => Invoke.PropertyMgr.getDatasByAttrRate(key, amount);
    showAttribute(key, _img3, _carrier_proName);
    _carrier_proValue.$Label.string = value === null ? '---' : inWords(value);
    _carrier_proValue1.active = type === 2;
    _carrier_proValue1.$Label.string = `+${inWords((value ?? 0) - (data1[key] ?? 0))}`;
  }
}
