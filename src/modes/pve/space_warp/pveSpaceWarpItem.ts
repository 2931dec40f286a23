import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { FortStore } from './FortStore';
import type { FortFloorEntry } from './fortFloors';

const [PASSED, USUAL] = [hex('#D2BE4D'), hex('#BEBED0')];

/** A floor of the forts, and how many of its waves are passed. */
@component('pveSpaceWarpItem')
export class pveSpaceWarpItem extends DizaView<FortFloorEntry, FortStore> {
  protected show({ floor, type, fb_id }: FortFloorEntry): void {
    if (!this.other) return;
    const { _labFloor, _labWave, _select, _complete, _battle, _lock, _labNote } = this.$ui;
    const fort = this.other;
    const current = fort.getCurFloorByType(type);
    const isPassed = floor < current || fort.isCompleteAllByType(type);
    const isLocked = floor > current;
    const note = isLocked && Invoke.Config.getRowAttr(fort.floors, 'fb_id', fb_id, 'des');
    const waves = isPassed ? fort.getMaxWave() : fort.getCurFloorFinishWaveByType(type);
    _labFloor.$i18nLabel.init('13_pveSpaceWarp10', [floor]);
    _labWave.$i18nLabel.init('13_pveSpaceWarp3', [waves, fort.getMaxWave()]);
    _labWave.$Label.color = isPassed ? PASSED : USUAL;
    _labWave.active = !isLocked;
    _complete.active = isPassed;
    _select.active = floor === current;
    _battle.active = floor === current && !isPassed;
    _lock.active = isLocked;
    _labNote.active = Boolean(note);
    if (note) _labNote.$i18nLabel.init(note);
  }
}
