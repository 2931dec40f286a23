import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { parseMapId } from '@/battle/parseMapId';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { fortOf } from './FortStore';

/** Which wave of its floor is fought; the battle shows it once the enemies come. */
@component('pveFABattleWave')
export class pveFABattleWave extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.pveFABattleWave_update, this.updateUI, this);
    this.updateUI();
  }

  private updateUI(): void {
    const report = BattleInfoMgr.getCurPlayBattleInfo()?.getBattleInfo();
    const place = parseMapId(report?.mapId);
    const fort = fortOf(place?.battleScene ?? null);
    const fbId = place?.fortInfo?.fbId;
    const wave = (fort && Invoke.Config.getRowAttr(fort.floors, 'fb_id', fbId, 'wave')) ?? 0;
    const max = fort?.getMaxWave(fbId) ?? 1;
    const { _wave, _labProgressWave, _progressBar } = this.$ui;
    _wave.active = !report?.c_fortBeforeBattle;
    _labProgressWave.$Label.string = `${wave}/${max}`;
    _progressBar.$ProgressBar.progress = wave / max;
  }
}
