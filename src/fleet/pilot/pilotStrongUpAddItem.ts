import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { RelicStepRow } from '../relic/relicAttributes';
import { KINDS, type Kind, recordOf } from './pilotRules';

const REACHED = hex('#FFFFFF');
const AHEAD = hex('#7b7b7b');

/** A level from which on the stars of a pilot count for more, or with the other kind those of an artifact. */
@component('pilotStrongUpAddItem')
export class pilotStrongUpAddItem extends DizaView<{ cfg: RelicStepRow; id: number }, Kind> {
  protected show({ cfg: { lev, percent }, id }: { cfg: RelicStepRow; id: number }): void {
    const { _txt_proLev, _img_strongAddNor, _img_strongAddSel, _txt_desc } = this.$ui;
    const kind = this.other ?? 'pilot';
    const isReached = (recordOf(kind, KINDS[kind].key + id)?.level ?? 0) >= lev;
    _txt_proLev.$i18nLabel.init('6_pilot_10014', [lev]);
    _img_strongAddNor.active = !isReached;
    _img_strongAddSel.active = isReached;
    _txt_desc.$i18nLabel.init('6_pilot_10021', [Math.round(percent / 100).toFixed(1)]);
    _txt_desc.$Label.color = isReached ? REACHED : AHEAD;
  }
}
