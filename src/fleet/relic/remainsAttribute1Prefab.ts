import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import type { RelicAttrLine } from './relicLines';

/** Whether an attribute comes with a star or with the awakening. */
export enum AttrKind {
  star = 1,
  awakening = 2,
}

/** An attribute that a relic gives; those of its awakening say whether they count already. */
@component('remainsAttribute1Prefab')
export class remainsAttribute1Prefab extends Diza {
  setData({ key, num }: RelicAttrLine, kind: AttrKind, isAwakened: boolean): void {
    const { _carrier_proName, _carrier_proValue, _awakeLabel } = this.$ui;
    _carrier_proName.$i18nLabel.string = key;
    _carrier_proValue.$Label.string = `+${num}`;
    _awakeLabel.active = kind === AttrKind.awakening;
    _awakeLabel.$i18nLabel.string = isAwakened ? 'pilot_14' : 'pilot_15';
  }
}
