import type { PlayerCardInfo } from '@/modes/card/playerCard';
import { int, takes } from '../../args';
import { feature } from '../../feature';
import { otherBy } from '../../others';
import type { Player } from '../../player';
import { helpersOf } from '../activities/waveChallenge';
import { briefOf, stateOf } from '../guild/guild';

/*
 * What the cards of players say.
 */

type Profile = Pick<PlayerCardInfo, 'nickname' | 'level' | 'flag' | 'headFrame' | 'title' | 'gender'>;

function profileOf(player: Player, userId: number): Profile {
  if (userId === player.userId) return player.data.userData as unknown as Profile;
  return (otherBy(userId) ?? briefOf(userId - 7000)) as Profile;
}

type Standing = Pick<PlayerCardInfo, 'guildInfo' | 'userStep' | 'shipLevel' | 'clickNum'>;

/** How far a player has come; the own card says what the player's other screens do. */
function standingOf(player: Player, userId: number, level: number): Standing {
  if (userId !== player.userId) {
    const guildInfo = { guildId: 1 + (userId % 3), name: ['Aurora', '远征军', 'Vanguard'][userId % 3]! };
    return { guildInfo, userStep: 1 + (level % 9), shipLevel: Math.ceil(level / 2), clickNum: 40 + (userId % 60) };
  }
  const { userStep, shipData } = player.data.userData;
  const { guildId, name } = stateOf(player).guild;
  return { guildInfo: { guildId, name }, userStep, shipLevel: shipData.level, clickNum: 0 };
}

export default feature({
  routes: {
    'game.currencyHandler.getUserInfo': takes({ userId: int }, (player, { userId }): PlayerCardInfo => {
      const { nickname, level, flag, headFrame, title, gender } = profileOf(player, userId);
      return {
        userId,
        nickname,
        level,
        flag,
        headFrame,
        title,
        gender: `${gender}`,
        gameId: otherBy(userId)?.gameId ?? Number(player.gameId),
        ...standingOf(player, userId, level),
        helpUserMap: helpersOf(player, userId),
      };
    }),
  },

  texts: {
    '1_userInfo_1': ['等级 {0}', 'Level {0}'],
    '1_userInfo_2': ['服务器 {0}', 'Server {0}'],
    '1_userInfo_10': ['公会 {0}', 'Guild {0}'],
    '1_friend_100020': ['已加入黑名单', 'This player is blocked'],
    '1_friend_100031': ['黑名单已满（{0}人）', 'You cannot block more than {0} players'],
    '9_wavechallenge_32': ['助力次数已用完', 'You have no help left to give'],
    '9_wavechallenge_33': ['对方已获得足够助力', 'This player has all the help needed'],
    '9_wavechallenge_34': ['等级相差不能超过{0}级', 'Your levels are more than {0} apart'],
  },
});
