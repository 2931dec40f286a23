import { pveAbyssHelper } from '@/modes/pve/abyss/pveAbyssHelper';
import { sample } from '../../../../tools/preview/sample';

/** The player leads a team with one seat left. */
export default sample(undefined, {
  prepare: () =>
    pveAbyssHelper.getOwnTeam() ||
    pveAbyssHelper.createTeam({ difficulty: 1, joinType: 1, remark: '' }, () =>
      pveAbyssHelper.getRecruitUserList({}, ({ recruitUserMap = {} }) =>
        pveAbyssHelper.recruitUser({ recruitUserId: Number(Object.keys(recruitUserMap).at(-1)) }),
      ),
    ),
  settle: 2,
});
