/*
 * Shows one row of the star bonus list with its level and percentage, and tells by icon and colour
 * whether the artifact with the given id has reached it.
 */
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { RelicStepRow } from '@/units/bonuses/relics';
import { revStudyHelper } from './revStudyHelper';

const REACHED = hex('#FFFFFF');
const AHEAD = hex('#7b7b7b');

/** A level from which on an artifact's stars count for more. */
@component('revStudyStrongUpAddItem')
export class revStudyStrongUpAddItem extends DizaView<{ cfg: RelicStepRow; id: number }> {
  protected show({ cfg: { lev, percent }, id }: { cfg: RelicStepRow; id: number }): void {
    const { _txt_proLev, _img_strongAddNor, _img_strongAddSel, _txt_desc } = this.$ui;
    // No record counts as level 0; with lev 10, level 9 is still ahead and 10 is reached.
    const isReached = (revStudyHelper.getPilotSerDataById(id)?.level ?? 0) >= lev;
    _txt_proLev.$i18nLabel.init('6_pilot_10014', [lev]);
    _img_strongAddNor.active = !isReached;
    _img_strongAddSel.active = isReached;
    _txt_desc.$i18nLabel.init('6_pilot_10021', [Math.round(percent / 100).toFixed(1)]);
    _txt_desc.$Label.color = isReached ? REACHED : AHEAD;
  }
}
