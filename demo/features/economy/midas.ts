import { int, takes } from '../../args';
import { HOUR } from '../../durations';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD, type Player } from '../../player';
import { midnight } from '../../refreshDay';
import { vipRight } from './vip';

/*
 * Gold for free and for star diamonds, anew some times a day.
 */

const USED_UP = 18123;
/** The hours at which the exchanges begin anew. */
const RESETS = [5, 12, 18];

/** When they last did. */
function lastReset(): number {
  const today = midnight();
  const hours = [RESETS.at(-1)! - 24, ...RESETS];
  return today + hours.findLast((hour) => today + hour * HOUR <= Date.now())! * HOUR;
}

/** Tries, price, and gold per level. */
const EXCHANGES = [
  [1, 0, 500],
  [5, 50, 1_200],
  [3, 150, 4_000],
] as const;
/** For young roles, and with the grand privilege. */
const MORE_TRIES = 5;
/** The VIP right to more gold, in ten-thousandths. */
const MORE_GOLD = 22;
const COUNTERS = ['freeNum', 'buyNumOne', 'buyNumTwo'] as const;

type Midas = Record<(typeof COUNTERS)[number] | 'flushTime', number>;

const fresh = (): Midas => ({
  flushTime: Date.now(),
  freeNum: 0,
  buyNumOne: 0,
  buyNumTwo: 0,
});
const incomeOf = (level: number, exchange: number): number => EXCHANGES[exchange][2] * level;

function renew(player: Player): void {
  const { flushTime } = player.data.userData.midasData as Midas;
  if (flushTime < lastReset()) player.changeUser({ midasData: fresh() });
}

export default feature({
  begin: () => ({ userData: { midasData: fresh() } }),

  routes: {
    'game.midasHandler.flush': renew,

    'game.midasHandler.getGold': takes({ type: int }, (player, { type }) => {
      renew(player);
      const counter = COUNTERS[type - 1] ?? refuse(USED_UP);
      const used = (player.data.userData.midasData as Midas)[counter];
      const [tries, price] = EXCHANGES[type - 1];
      if (used >= tries + MORE_TRIES) refuse(USED_UP);
      player.spend([{ id: DIAMOND, num: price }]);
      player.changeUser({ midasData: { [counter]: used + 1 } });
      const factor = 1 + vipRight(player, MORE_GOLD) / 10_000;
      const num = Math.round(incomeOf(player.data.userData.level, type - 1) * factor);
      return { rewards: player.gain([{ id: GOLD, num }]), multiple: 10_000 };
    }),
  },

  tables: {
    public: [{ name: 'gold_resetting_time', value: RESETS }],
    gold: EXCHANGES.map(([num, price], i) => ({
      id: i + 1,
      num,
      consume: price ? [{ id: DIAMOND, num: price }] : 0,
      open_server_num: [7, 2],
    })),
    gold_income: Array.from({ length: 120 }, (_, i) => ({
      id: i + 1,
      ...Object.fromEntries(
        EXCHANGES.map((_, exchange) => [`type_income${exchange + 1}`, [{ id: GOLD, num: incomeOf(i + 1, exchange) }]]),
      ),
    })),
  },

  texts: {
    gold_1: ['指挥官等级越高，获得的金币越多', 'The higher your level, the more gold you get'],
    gold_2: ['次数重置：{0}', 'New exchanges: {0}'],
    gold_3: [
      '每日定时重置兑换次数。指挥官等级与VIP等级越高，获得的金币越多。',
      'Exchanges are reset several times a day. Your level and your VIP level bring more gold.',
    ],
    gold_4: ['剩余次数：{0}', '{0} left'],
    gold_6: ['金币兑换', 'Gold exchange'],
    Privilege_monthcard40: ['至尊特权：更多次数', 'More with the grand privilege'],
    '6_militaryCollege_10031': ['次数不足', 'None are left'],
    '3_pveVirtualDrill13': ['获得奖励', 'You receive'],
  },

  codes: { [USED_UP]: ['兑换次数已用完', 'You have no exchanges left'] },
});
