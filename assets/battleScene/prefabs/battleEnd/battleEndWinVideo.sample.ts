/*
 * Previews the won replay result. `sampleBattle` is the prepare step, because `setData` reads the
 * current battle from `BattleInfoMgr`.
 */
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { sampleBattle } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$battleEndWinVideo.setData(BattleInfoMgr.getCurPlayBattleInfo()!, null), {
  prepare: sampleBattle,
});
