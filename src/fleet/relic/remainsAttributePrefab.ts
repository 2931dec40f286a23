import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { property_text } from './relicLines';

export interface RaceAttr {
  race: number;
  /** The attribute. */
  label: string;
  num: number;
}

/** An attribute that relics give to the units of a race; percentages are cut to whole ones. */
@component('remainsAttributePrefab')
export class remainsAttributePrefab extends DizaView<RaceAttr> {
  protected show({ race, label, num }: RaceAttr): void {
    this.$ui._carrier_proName.$i18nLabel.string = property_text[race][label]!;
    this.$ui._carrier_proValue.$Label.string = label.includes('_per') ? `+${Math.trunc(num / 100)}%` : `+${num}`;
  }
}
