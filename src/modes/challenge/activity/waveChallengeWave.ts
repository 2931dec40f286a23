import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { parseMapId } from '@/battle/parseMapId';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { waveChallengeHelper } from './waveChallengeHelper';

/** Shows over a battle which wave is fought. */
@component('waveChallengeWave')
export class waveChallengeWave extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.waveChallenge_wave, this.updateUI, this);
    this.updateUI();
  }

  private updateUI(): void {
    const { activityAssistance } = parseMapId(BattleInfoMgr.getCurBattleSceneMapId()) ?? {};
    if (!activityAssistance) return;
    const { activityId, wave } = activityAssistance;
    const max = waveChallengeHelper.getMaxWave(activityId);
    this.$ui._labProgressWave.$Label.string = `${wave}/${max}`;
    this.$ui._progressBar.$ProgressBar.progress = wave / max;
  }
}
