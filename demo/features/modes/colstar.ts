import { int, oneOf, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { battlesCountFor } from '../../battle/openBattles';
import {
  ATTACK_TOKEN,
  CAMPS,
  changeOwnWar,
  changeWar,
  checkAttack,
  checkMove,
  FULL,
  freshWar,
  hourlyScore,
  MOVE_TOKEN,
  NO_WAY,
  NOT_ALLOWED,
  ownCamp,
  POINTS,
  placeTeam,
  record,
  TEAMS,
  TO_WAR,
  TOKENS,
  teamOf,
  teamsOn,
  WarEvent,
  warOf,
  wayBetween,
} from '../../colstar';
import { catchUp } from '../../colstarClock';
import { capture, endAttack, honour, nameOf, SCENE, send, teamFor } from '../../colstarFights';
import { feature, refuse, table } from '../../feature';
import { materials } from '../../materials';
import { EMPTIED } from '../../merge';
import { hasTurned, monthly } from '../../periods';
import type { Player } from '../../player';
import { wayTo } from '../../sources';

/*
 * The star-map war: moves, attacks and tokens.
 */

const NO_UNITS = 29_104;

const tokens = materials(
  ['在星图争霸中使用，会随时间恢复。', 'Used in the star-map war. It comes back with time.'],
  [
    [ATTACK_TOKEN, 5, 'badge_attack', '进攻令', 'Attack order', 8],
    [MOVE_TOKEN, 4, 'ticket_move', '行军令', 'Marching order', 15],
  ],
  [TO_WAR],
);

const CLOCKS = { [ATTACK_TOKEN]: 'atkTokenTime', [MOVE_TOKEN]: 'moveTokenTime' } as const;

/** A token that was at its cap begins to come back when it is used. */
function useToken(player: Player, id: keyof typeof CLOCKS): void {
  const isFull = player.count(id) >= TOKENS[id].cap;
  player.spend([{ id, num: 1 }]);
  if (isFull) changeOwnWar(player, { [CLOCKS[id]]: Date.now() });
}

/** Credits the tokens whose time has come. */
function flush(player: Player): void {
  for (const id of [ATTACK_TOKEN, MOVE_TOKEN]) {
    const [{ cap, seconds }, clock] = [TOKENS[id], CLOCKS[id]];
    const since = player.data.userData.userColstarData[clock] ?? 0;
    const due = Math.floor((Date.now() - since) / (seconds * 1_000));
    const num = Math.min(due, cap - player.count(id));
    if (num > 0) player.gain([{ id, num }]);
    if (due > 0) changeOwnWar(player, { [clock]: since + due * seconds * 1_000 });
  }
}

battlesCountFor(monthly, SCENE, 'game.colstarHandler.challengeSettlement');

function settle(player: Player, mapId: string): object {
  const report = closeBattle(player, SCENE, mapId) ?? refuse(NOT_ALLOWED);
  const [, strongPointId = 0, index = 0] = mapId.split('_').map(Number);
  const bWin = report.winTeamId === 1;
  const finds = endAttack(player, { userId: player.userId, index }, strongPointId, bWin);
  return { bWin, rewardArr: bWin ? [...honour(player), ...finds] : [] };
}

export default feature({
  begin: ({ gameId }) => ({
    colstarData: freshWar(Number(gameId)),
    userData: { userColstarData: { atkTokenTime: Date.now(), moveTokenTime: Date.now() } },
  }),
  sample: () => ({ userData: { userColstarData: { totalBattleWinCount: 12 } }, bagData: tokens.bag }),

  /** Each month has its own war. */
  newDay(player) {
    if (!hasTurned(player, monthly)) return;
    // The next one begins with the scores of all hours until now.
    catchUp(player);
    player.push('on_colstar_change', { mapDataMap: {} });
    // The wheel goes on telling who has won there.
    const { lotteryRewardMap } = player.data.colstarData;
    player.data.colstarData = { ...freshWar(Number(player.gameId)), lotteryRewardMap };
    player.push('on_login_other_data', { colstarData: player.data.colstarData });
    changeOwnWar(player, { eventRecoedMap: EMPTIED, totalBattleWinCount: 0 });
  },

  routes: {
    'game.colstarHandler.addHomeBase': (player) => {
      if (warOf(player).userGameDataMap?.[player.userId]) refuse(NOT_ALLOWED);
      const home = ownCamp(player);
      const teams = Array.from({ length: TEAMS }, (_, i) => [i, { strongPointId: home, dispatchRule: 1, combat: 0 }]);
      const own = { teamMap: Object.fromEntries(teams), rewardFlag: 1, dispatchRule: 0 };
      changeWar(player, { userGameDataMap: { [player.userId]: own } });
    },

    'game.colstarHandler.flushToken': (player) => {
      catchUp(player);
      flush(player);
    },

    'game.colstarHandler.userMove': takes({ strongPointId: int, index: int }, (player, { strongPointId, index }) => {
      const campId = ownCamp(player);
      checkMove(player, campId, teamOf(player, player.userId, index).strongPointId, strongPointId);
      if (!teamFor(player, { userId: player.userId, index })) refuse(NO_UNITS);
      useToken(player, MOVE_TOKEN);
      placeTeam(player, player.userId, index, strongPointId);
      record(player, WarEvent.moved, {
        userId: player.userId,
        nickname: nameOf(player, player.userId),
        campId,
        strongPointId,
        index,
      });
    }),

    'game.colstarHandler.updateDispatchRule': takes({ rule: oneOf(0, 1) }, (player, { rule }) => {
      const { teamMap = {} } = warOf(player).userGameDataMap?.[player.userId] ?? refuse(NOT_ALLOWED);
      const teams = Object.fromEntries(Object.keys(teamMap).map((index) => [index, { dispatchRule: rule }]));
      changeWar(player, { userGameDataMap: { [player.userId]: { dispatchRule: rule, teamMap: teams } } });
    }),

    'game.colstarHandler.userDispatch': takes(
      { otherUserId: int, strongPointId: int, index: int },
      (player, { otherUserId, strongPointId, index }) => {
        const campId = ownCamp(player);
        const mate = warOf(player).userGameDataMap?.[otherUserId];
        const team = teamOf(player, otherUserId, index);
        const isAllowed = mate?.dispatchRule === 1 && team.dispatchRule === 1 && team.strongPointId === campId;
        if (!isAllowed || otherUserId === player.userId) refuse(NOT_ALLOWED);
        checkMove(player, campId, campId, strongPointId);
        useToken(player, MOVE_TOKEN);
        send(player, player.userId, { userId: otherUserId, index }, strongPointId);
      },
    ),

    'game.colstarHandler.challenge': takes(
      { mapId: text, bSkip: oneOf(0, 1), strongPointId: int, index: int, bBattle: oneOf(0, 1) },
      (player, { mapId, strongPointId, index, bBattle }) => {
        checkAttack(player, ownCamp(player), teamOf(player, player.userId, index).strongPointId, strongPointId);
        const [enemy] = teamsOn(player, strongPointId);
        const battle = enemy ? [SCENE, strongPointId, index].join('_') : '';
        if (Boolean(enemy) !== Boolean(bBattle) || mapId !== battle) refuse(NOT_ALLOWED);
        const own = { userId: player.userId, index };
        const team = teamFor(player, own, enemy) ?? refuse(NO_UNITS);
        useToken(player, ATTACK_TOKEN);
        if (!enemy) return { rewardArr: capture(player, own, strongPointId) };
        fightBattle(player, mapId, teamFor(player, enemy, own)!, [team]);
        return {};
      },
    ),

    'game.colstarHandler.challengeSettlement': takes({ uuid: text, mapId: text }, (player, { mapId }) =>
      settle(player, mapId),
    ),
  },

  tables: {
    ...tokens.tables,
    jump: [wayTo(TO_WAR, 'pvpColstar/pvpColstar', 'pve', '5_colstar_34', 208)],
    colstarMap: POINTS.map(({ id, links, limit }) => ({
      strongpoint_id: id,
      name: `colstar_point${id}`,
      icon: CAMPS.includes(id) ? `home${id - 1000}` : `point${1 + (id % 5)}`,
      player_limit: limit,
      connect: links.map((link) => ({ id: link })),
      score: hourlyScore(id),
    })),
    colstarMapAni: POINTS.flatMap(({ id, links }) =>
      links.flatMap((to) => (to < id ? [] : { from_id: id, to_id: to, path: wayBetween(id, to) })),
    ),
    colstarCamp: CAMPS.map((id, i) => ({ id, force: i + 1, name: `colstar_camp${i + 1}` })),
    colstarConfig: table(
      ['id', 'value'],
      [
        ['colstar_rolelv', [60]],
        // There is always a war to look at.
        ['cross_month_beginDay', [1]],
        ['cross_month_endrDay', [31]],
        ['war_time', [0, 24]],
        ['team_num', [TEAMS]],
        ['atk_token_id', [ATTACK_TOKEN]],
        ['atk_token_num', [1]],
        ['atk_token', [TOKENS[ATTACK_TOKEN].cap]],
        ['atk_token_time', [TOKENS[ATTACK_TOKEN].seconds]],
        ['move_token_id', [MOVE_TOKEN]],
        ['move_token_num', [1]],
        ['move_token', [TOKENS[MOVE_TOKEN].cap]],
        ['move_token_time', [TOKENS[MOVE_TOKEN].seconds]],
      ],
    ),
  },

  texts: {
    ...tokens.texts,
    colstar_camp1: ['苍穹阵营', 'Azure camp'],
    colstar_camp2: ['赤焰阵营', 'Crimson camp'],
    colstar_camp3: ['翠林阵营', 'Verdant camp'],
    colstar_camp4: ['金辉阵营', 'Golden camp'],
    ...Object.fromEntries(
      POINTS.map(({ id }) => [
        `colstar_point${id}`,
        CAMPS.includes(id)
          ? [`主基地${id - 1000}`, `Home base ${id - 1000}`]
          : [`据点${id - 2000}`, `Point ${id - 2000}`],
      ]),
    ),
    colstar_error_tips1: ['该队伍无法进攻此据点', 'This team can’t attack that point'],
    colstar_error_tips2: ['这是己方据点', 'Your camp holds this point'],
    colstar_error_tips3: ['这是盟友的据点', 'An ally holds this point'],
    colstar_error_tips4: ['据点无人驻守，可直接占领', 'Nobody is there: you can take it'],
    colstar_atk_no: ['进攻令不足', 'You have no attack orders'],
    colstar_move_no: ['行军令不足', 'You have no marching orders'],
  },

  codes: {
    [NOT_ALLOWED]: ['现在无法这样做', 'This can’t be done now'],
    [NO_UNITS]: ['该队伍尚未编成', 'This team has no units yet'],
    [NO_WAY]: ['现在无法前往该据点', 'There is no way to that point now'],
    [FULL]: ['该据点队伍已满', 'That point has no room for more teams'],
  },
});
