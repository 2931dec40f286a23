import { CAMPS, holderOf, POINTS, record, teamsOn, WarEvent, warOf } from '../../colstar';
import { nameOf } from '../../colstarFights';
import { MINUTE } from '../../durations';
import { feature } from '../../feature';

/*
 * What has happened in the star-map war before the player came, and what is said of such events.
 */

const { moved, taken, won, held } = WarEvent;

export default feature({
  entered(player) {
    if (Object.keys(warOf(player).eventRecoedMap ?? {}).length > 0) return;
    // Told of those who stand out there now: the map bears it out.
    const out = POINTS.filter(({ id }) => !CAMPS.includes(id)).flatMap(({ id }) =>
      teamsOn(player, id).map((team) => ({ ...team, strongPointId: id, campId: holderOf(player, id) })),
    );
    for (const [i, cmdNum] of [taken, moved, held, won, taken, won, moved].entries()) {
      const here = out[(i * 5) % out.length];
      const enemy = out.find(({ campId }) => campId !== here.campId)!;
      const [one, other] = cmdNum === held ? [enemy, here] : [here, enemy];
      record(player, cmdNum, {
        userId: one.userId,
        nickname: nameOf(player, one.userId),
        index: one.index,
        campId: one.campId,
        otherUserId: other.userId,
        otherNickname: nameOf(player, other.userId),
        otherIndex: other.index,
        srcCampId: other.campId,
        strongPointId: here.strongPointId,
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
