/*
 * Puts a made-up battle with a single report entry into `BattleInfoMgr`, shared state, to preview
 * the battle buff panel.
 */
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { reportOf } from '@/testing/report';
import { sample } from '../../../../tools/preview/sample';

export default sample(undefined, {
  prepare: () => BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo(reportOf([{}], { mapId: '35_36301_12_36012' }))),
});
