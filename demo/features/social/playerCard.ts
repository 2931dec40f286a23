import type { PlayerCardInfo } from '@/modes/card/playerCard';
import { int, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { personBy } from '../../people';
import type { Player } from '../../player';
import { helpersOf } from '../activities/waveChallenge';
import { shownAt } from '../fleet/carrier';
import { guildOf } from '../guild/guild';
import { likesOf } from '../modes/ranks';
import { NOBODY } from './friends';

/*
 * What the cards of players say.
 */

/** The own card says what the player's other screens do. */
function ownCard(player: Player): Partial<PlayerCardInfo> {
  const { userData } = player.data;
  const { guildId, name } = guildOf(player);
  const known = userData as Partial<PlayerCardInfo>;
  const shipLevel = shownAt(userData.shipData.level);
  return { ...known, gameId: Number(player.gameId), guildInfo: { guildId, name }, shipLevel };
}

function cardOf(player: Player, userId: number): Partial<PlayerCardInfo> {
  const { guild, gender, ...person } = personBy(player, userId) ?? refuse(NOBODY);
  return { ...person, gender: `${gender}`, guildInfo: guild, shipLevel: shownAt(person.level) };
}

export default feature({
  routes: {
    'game.currencyHandler.getUserInfo': takes({ userId: int }, (player, { userId }) => {
      const { nickname, level, flag, headFrame, title, gender, gameId, guildInfo, userStep, shipLevel } =
        userId === player.userId ? ownCard(player) : cardOf(player, userId);
      return {
        userId,
        nickname,
        level,
        flag,
        headFrame,
        title,
        gender,
        gameId,
        guildInfo,
        userStep,
        shipLevel,
        clickNum: likesOf(player, userId),
        helpUserMap: helpersOf(player, userId),
      };
    }),
  },

  texts: {
    '1_userInfo_1': ['Lv.{0}', 'Lv.{0}'],
    '1_userInfo_2': ['服务器 {0}', 'Server {0}'],
    '1_userInfo_10': ['公会 {0}', 'Guild {0}'],
    '1_friend_100020': ['已加入黑名单', 'This player is blocked'],
    '1_friend_100031': ['黑名单已满（{0}人）', 'You cannot block more than {0} players'],
    '9_wavechallenge_32': ['助力次数已用完', 'You have no help left to give'],
    '9_wavechallenge_33': ['对方已获得足够助力', 'This player has all the help needed'],
    '9_wavechallenge_34': ['等级相差不能超过{0}级', 'Your levels are more than {0} apart'],
  },
});
