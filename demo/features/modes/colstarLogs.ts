import { CAMPS, record, WarEvent, warOf } from '../../colstar';
import { MINUTE } from '../../durations';
import { feature } from '../../feature';
import { OTHERS } from '../../others';

/*
 * What has happened in the star-map war before the player came, and what is said of such events.
 */

const { moved, taken, won, held } = WarEvent;

export default feature({
  entered(player) {
    if (Object.keys(warOf(player).eventRecoedMap ?? {}).length > 0) return;
    for (const [i, cmdNum] of [taken, moved, held, won, taken, won, moved].entries()) {
      const [one, other] = [OTHERS[i]!, OTHERS[i + 1]!];
      record(player, cmdNum, {
        userId: one.userId,
        nickname: one.nickname,
        index: i % 3,
        campId: CAMPS[i % 2],
        otherUserId: other.userId,
        otherNickname: other.nickname,
        otherIndex: (i + 1) % 3,
        srcCampId: CAMPS[(i + 1) % 2],
        strongPointId: 2_003 + 3 * i,
        createTime: Date.now() - (60 - 8 * i) * MINUTE,
      });
    }
  },

  texts: {
    colstar_alliance_success: ['{0}结成了同盟', '{0} has joined an alliance'],
    colstar_alliance_dismiss: ['同盟已解散', 'The alliance was dissolved'],
    colstar_move: ['{0} {1} 的队伍{3}移动到了{2}', '{0}: {1} moved team {3} to {2}'],
    colstar_move_player: ['{0} {1} 将 {2} 的队伍{4}派往了{3}', '{0}: {1} sent team {4} of {2} to {3}'],
    colstar_capture: ['{0} {1} 的队伍{4}为{3}占领了{2}', '{0}: team {4} of {1} took {2} for the {3}'],
    colstar_atk_lose1: [
      '{0} {1} 的队伍{4}在{3}败给了 {2} 的队伍{5}',
      '{0}: team {4} of {1} lost to team {5} of {2} at {3}',
    ],
    colstar_atk_lose2: [
      '{0} {1} 的队伍{5}进攻{3}失败，{2} 的队伍{6}守住了据点',
      '{0}: team {5} of {1} failed to take {3} from team {6} of {2}',
    ],
    colstar_atk_lose3: ['{0} {1} 的队伍{4}连续守住了{2}次进攻', '{0}: team {4} of {1} held out ({2} in a row)'],
    colstar_atk_win1: [
      '{0} {1} 的队伍{5}在{4}击败了{2} {3} 的队伍{6}',
      '{0}: team {5} of {1} beat team {6} of {3} ({2}) at {4}',
    ],
    colstar_atk_win2: [
      '{0} {1} 的队伍{5}在{4}击退了{2} {3} 的队伍{6}',
      '{0}: team {5} of {1} drove team {6} of {3} ({2}) out of {4}',
    ],
  },
});
