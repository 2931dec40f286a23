import { pveAbyssHelper } from '@/modes/pve/abyss/pveAbyssHelper';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample((node) => giving(false, pveAbyssHelper.getOwnTeam())(node), {
  prepare: () => pveAbyssHelper.getOwnTeam() || pveAbyssHelper.createTeam({ difficulty: 1, joinType: 0, remark: '' }),
  settle: 2,
});
