import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { Invoke } from '@/core/services';
import { reportOf } from '@/testing/report';
import { sample } from '../../../../tools/preview/sample';

const MEMBERS = [1, 2, 3].map((userId) => ({ userId, nickname: '', flag: '1401', level: 50 + userId }));

export default sample(undefined, {
  prepare() {
    const [first, ...others] = Invoke.Config.getRowAttr('abyssBattleFloor', 'difficulty', 2, 'boss_icon')!;
    const fights = [first, ...others].map((npcId, i) => ({ userData1: MEMBERS[i], userData2: { npcId } }));
    const info = new PlayBattleInfo(reportOf(fights, { mapId: '33_1_2', userDataArr1: MEMBERS }));
    info.playNextBattleData();
    BattleInfoMgr.setCurPlayBattleInfo(info);
  },
});
