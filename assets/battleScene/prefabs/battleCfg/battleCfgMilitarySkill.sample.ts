import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { lineUpSample } from '../../../../tools/preview/lineUp';

/** With a skill that sends for a unit. */
export default lineUpSample(() =>
  CurEmbattleMgr.setCurBattleData_mcSkillIdList(1, [{ type: 1, positionLevel: 3, idAliasList: ['h_8'] }, null]),
);
