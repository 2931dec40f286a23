import { oneOf, takes } from '../../args';
import { weighted } from '../../chance';
import { ATTACK_TOKEN, MOVE_TOKEN, TO_WAR } from '../../colstar';
import { feature, table } from '../../feature';
import { materials } from '../../materials';
import { merge } from '../../merge';
import { OTHERS } from '../../others';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';

/*
 * The turntable of the star-map war, and what others have won there.
 */

export const WAR_TICKET = 8972;

const ticket = materials(
  [
    '在星图转盘中使用。完成星图任务或在随机商店获得。',
    'For the star-map wheel. War tasks and the roaming shop have them.',
  ],
  [[WAR_TICKET, 5, 'ticket_war', '星图奖券', 'Star-map ticket', 14]],
  [TO_WAR],
);

/** The prizes around the ring, and how often each comes of 100 times. */
const PRIZES = [
  [DIAMOND, 500, 3],
  [GOLD, 20_000, 20],
  [1102, 1, 12],
  [ATTACK_TOKEN, 2, 15],
  [DIAMOND, 50, 15],
  [1021, 3, 12],
  [MOVE_TOKEN, 3, 15],
  [1022, 1, 8],
] as const;

function drawOne(): ItemAmount {
  const [id, num] = weighted(PRIZES, ([, , chance]) => chance);
  return { id, num };
}

const wins = (nickname: string, rewardArr: readonly ItemAmount[]) => ({ nickname, rewardArr });

function tell(player: Player, rewardArr: readonly ItemAmount[]): void {
  const { colstarData, userData } = player.data;
  const nth = Object.keys(colstarData.lotteryRewardMap ?? {}).length + 1;
  const delta = { lotteryRewardMap: { [nth]: wins(userData.nickname, rewardArr) } };
  player.push('on_colstar_change', merge(colstarData, delta));
}

export default feature({
  begin: () => ({
    colstarData: {
      lotteryRewardMap: Object.fromEntries(
        OTHERS.slice(0, 9).map(({ nickname }, i) => {
          const [id, num] = PRIZES[(3 * i) % PRIZES.length];
          return [i + 1, wins(nickname, [{ id, num }])];
        }),
      ),
    },
  }),
  sample: () => ({ bagData: ticket.bag }),

  routes: {
    'game.colstarHandler.lottery': takes({ lotteryNum: oneOf(1, 10) }, (player, { lotteryNum }) => {
      player.spend([{ id: WAR_TICKET, num: lotteryNum }]);
      const rewardArr = player.gain(Array.from({ length: lotteryNum }, drawOne));
      tell(player, rewardArr);
      return { rewardArr };
    }),
  },

  tables: {
    ...ticket.tables,
    colstarTurntable: PRIZES.map(([id, num, chance], i) => ({
      id: i + 1,
      pool_item: [{ id, num }],
      pool_pos: i + 1,
      pool_broadcast: Number(chance < 10),
    })),
    colstarTurntableConfig: table(
      ['id', 'value'],
      [['Turntable_cost', [1, 10].map((num) => ({ id: WAR_TICKET, num }))]],
    ),
  },

  texts: {
    ...ticket.texts,
    '7_pvpColstar10': ['抽{0}次', 'Draw {0}'],
  },
});
