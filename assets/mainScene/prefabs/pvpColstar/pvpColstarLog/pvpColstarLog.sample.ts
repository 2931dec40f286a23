/*
 * Fills the log manager with one event of each listed kind before the log dialog is previewed.
 */
import { Invoke } from '@/core/services';
import { pvpColstarLogMgr } from '@/modes/pvp_cross/star_map/pvpColstarLogMgr';
import { sample } from '../../../../../tools/preview/sample';

const fight = {
  campId: 1001,
  srcCampId: 1002,
  strongPointId: 2003,
  otherNickname: 'Vega',
  createTime: 1_790_000_000_000,
};

export default sample(undefined, {
  prepare() {
    const { userId, nickname } = Invoke.userData.getUserInfo();
    const kinds = [3, 11, 12, 13, 14, 15, 16, 4, 1, 2];
    // The shared fight data comes first and the player's own id and name are added, so the events
    // count as the player's. Keys become the list positions, 0 to 9.
    const events = kinds.map((cmdNum) => ({ cmdNum, data: { ...fight, userId, nickname, otherCampId: 1003 } }));
    pvpColstarLogMgr.classifyMyLog(Object.fromEntries(events.entries()), true);
  },
});
