import { int, takes } from '../../args';
import { DAY } from '../../durations';
import { feature, refuse } from '../../feature';
import { daily } from '../../periods';
import { diamonds, GOLD, type ItemAmount, type Player } from '../../player';
import { RIGHTS, TOP_UP, topUpRight } from '../../privileges';
import { dayStart, refreshDay } from '../../refreshDay';
import { mailEach } from '../../unclaimed';
import { TICKET } from '../fleet/reinforceDraws';
import { sendMail } from '../social/mail';
import { product } from './pay';
import { addLaps } from './trade';

/*
 * Privileges: the monthly cards, which players earn by paying, and those that are sold.
 */

const NOT_YET = 18107;
const MONTH = 30 * DAY;

interface Record {
  effectiveTime?: number;
  dayDrop?: number;
  totalPayNum?: number;
}

interface Privilege {
  id: number;
  /** What has to be paid for a card, in cents. */
  earned?: number;
  price?: number;
  daily: readonly ItemAmount[];
  /** What comes with it at once. */
  once?: readonly ItemAmount[];
  name?: readonly [cn: string, en: string, text: string, textEn: string];
}

/** It has no button for its daily reward, which comes by mail. */
const [GRAND, DAILY_MAIL] = [9, 94];

const PRIVILEGES: readonly Privilege[] = [
  {
    id: 2,
    price: 3_000,
    daily: [diamonds(50)],
    name: ['工坊特权', 'Workshop', '免费加速次数 +3', 'Three more free speed-ups'],
  },
  {
    id: 3,
    price: 6_800,
    daily: [{ id: 1102, num: 1 }],
    name: ['招募特权', 'Recruitment', '每日获得高级招募券', 'A premium ticket every day'],
  },
  { id: 6, earned: 3_000, daily: [diamonds(100), { id: GOLD, num: 20_000 }] },
  { id: 7, earned: 9_800, daily: [diamonds(200), { id: 1102, num: 1 }, { id: 1021, num: 2 }] },
  { id: GRAND, price: 12_800, daily: [diamonds(100)] },
  {
    id: 10,
    price: 6_800,
    daily: [diamonds(60)],
    once: [diamonds(680), { id: TICKET, num: 10 }],
    name: ['增援特权', 'Support robots', '增援机器人招募九折', '10% off draws of support robots'],
  },
];

const GRAND_LINES = [
  ['宝库', 'Treasure hall', '挑战次数 +2', 'Two more tries', true],
  ['金币兑换', 'Gold exchange', '免费次数 +3', 'Three more for free', true],
  ['每日补给', 'Daily supplies', '每日邮件送达100星钻', '100 diamonds by mail every day', false],
  ['军事学院', 'Academy', '每日推演模组，进阶训练费用降低20%', 'A simulation a day, 20% off training', false],
] as const;

const TOP_UP_LINES = [
  ['歼灭', 'Annihilation', '每日额外挑战次数', 'More tries every day', TOP_UP.ma_elimination_extra_chance, 0, ''],
  ['交易', 'Trade', '每日额外圈数', 'More laps every day', TOP_UP.extra_trade_refresh, 0, ''],
  ['工坊金币', 'Workshop gold', '产出提升', 'Higher output', TOP_UP.extra_drop / 100, 1, GOLD],
] as const;

const recordOf = (player: Player, id: number): Record =>
  (player.data.userData.privilegeData as globalThis.Record<number, Record>)[id] ?? {};

/** In whole days, the present one included; what is bought while it is in force comes on top. */
const later = (end: unknown, ms: number): number => Math.max(dayStart(), Number(end ?? 0)) + ms;

const prolong = (player: Player, id: number): void =>
  player.changeUser({
    privilegeData: { [id]: { effectiveTime: later(recordOf(player, id).effectiveTime, MONTH) } },
  });

/** One for each day since that one, the present one included; the day on which the privilege ends has none. */
function sendDaily(player: Player, since = refreshDay()): void {
  const { effectiveTime = 0, dayDrop } = recordOf(player, GRAND);
  if (dayDrop) return;
  for (let day = since; day <= refreshDay() && dayStart(day + 1) <= effectiveTime; day++) {
    const createTime = day < refreshDay() ? dayStart(day) : Date.now();
    sendMail(player, { format: DAILY_MAIL, reward: [...find(GRAND).daily], createTime });
    if (day === refreshDay()) player.changeUser({ privilegeData: { [GRAND]: { dayDrop: 1 } } });
  }
}

function bought(player: Player, id: number): void {
  prolong(player, id);
  sendDaily(player);
  if (id !== GRAND) return;
  // The academy has its own record.
  const collegeGiftTime = later(player.data.userData.militaryCollegeData.collegeGiftTime, MONTH);
  player.changeUser({ militaryCollegeData: { collegeGiftTime } });
}

const find = (id: number): Privilege => PRIVILEGES.find((privilege) => privilege.id === id) ?? refuse(NOT_YET);

function beginDay(player: Player): void {
  for (const id of Object.keys(player.data.userData.privilegeData as object)) {
    player.changeUser({ privilegeData: { [id]: { dayDrop: 0 } } });
  }
}

mailEach(
  daily,
  'game.privilegeHandler.receive',
  PRIVILEGES.filter(({ id }) => id !== GRAND).map(({ id }) => ({ privilegeId: id })),
  beginDay,
);

const topUp = product({
  price: 3_000,
  bought(player) {
    const had = topUpRight(player, 'extra_trade_refresh');
    player.changeUser({ privilegeTime: later(player.data.userData.privilegeTime, 15 * DAY) });
    addLaps(player, topUpRight(player, 'extra_trade_refresh') - had);
  },
});

export default feature({
  // The way to a card shows from the start.
  begin: () => ({ userData: { privilegeData: { 6: { totalPayNum: 0 }, 7: { totalPayNum: 0 } } } }),
  sample: () => ({
    userData: {
      privilegeData: {
        6: { effectiveTime: dayStart() + 12 * DAY, dayDrop: 0, totalPayNum: 3_000 },
        7: { effectiveTime: 0, totalPayNum: 3_600 },
      },
    },
  }),

  newDay: (player) => sendDaily(player, player.day + 1),

  routes: {
    'game.privilegeHandler.buyPrivilege': takes({ privilegeId: int }, (player, { privilegeId }) => {
      const { earned } = find(privilegeId);
      const paid = recordOf(player, privilegeId).totalPayNum ?? 0;
      if (!earned || paid < earned) return refuse(NOT_YET);
      prolong(player, privilegeId);
      player.changeUser({ privilegeData: { [privilegeId]: { totalPayNum: paid - earned } } });
      return { rewards: player.gain([diamonds(earned / 10)]) };
    }),

    'game.privilegeHandler.receive': takes({ privilegeId: int }, (player, { privilegeId }) => {
      const { effectiveTime = 0, dayDrop } = recordOf(player, privilegeId);
      if (effectiveTime <= dayStart(player.present) || dayDrop) refuse(NOT_YET);
      player.changeUser({ privilegeData: { [privilegeId]: { dayDrop: 1 } } });
      return { rewards: player.gain(find(privilegeId).daily) };
    }),
  },

  tables: {
    chargePrivilege2: PRIVILEGES.map(({ id, earned, price, daily, once = [], name }) => ({
      id,
      right: RIGHTS[id] ?? [],
      data: earned ?? product({ price: price!, rewards: once, bought: (player) => bought(player, id) }),
      group: [name ? 1 : 2, id],
      unlock_system: '',
      client_right: name ? [100 + id] : GRAND_LINES.map((_, i) => i + 1),
      day_award: daily,
      day_drop: daily,
      drop: once,
    })),
    chargePrivilegeC2: [
      ...GRAND_LINES.map(([, , , , best], i) => ({
        id: i + 1,
        name: `privilege_${i + 1}`,
        text: `privilege_${i + 1}_text`,
        lab_text: best ? 'recharge_new' : '',
      })),
      ...PRIVILEGES.filter(({ name }) => name).map(({ id }) => ({
        id: 100 + id,
        name: `privilege_${100 + id}`,
        text: `privilege_${100 + id}_text`,
        lab_text: '',
      })),
    ],
    chargePrivilege: [{ id: topUp, function_id: 1, ...TOP_UP }],
    mail: [{ id: DAILY_MAIL, title: 'mail_title94', text: 'mail_text94' }],
    chargePrivilegeC: TOP_UP_LINES.map(([, , , , num, isPer, item], i) => ({
      id: i + 1,
      name: `chargePrivilege_${i + 1}`,
      text: `chargePrivilege_${i + 1}_text`,
      num,
      isPer,
      item,
    })),
  },

  texts: {
    ...Object.fromEntries(
      GRAND_LINES.flatMap(([cn, en, text, textEn], i) => [
        [`privilege_${i + 1}`, [cn, en] as const],
        [`privilege_${i + 1}_text`, [text, textEn] as const],
      ]),
    ),
    ...Object.fromEntries(
      TOP_UP_LINES.flatMap(([cn, en, text, textEn], i) => [
        [`chargePrivilege_${i + 1}`, [cn, en] as const],
        [`chargePrivilege_${i + 1}_text`, [text, textEn] as const],
      ]),
    ),
    ...Object.fromEntries(
      PRIVILEGES.flatMap(({ id, name }) =>
        name
          ? [
              [`privilege_${100 + id}`, [name[0], name[1]] as const],
              [`privilege_${100 + id}_text`, [name[2], name[3]] as const],
            ]
          : [],
      ),
    ),
    mail_title94: ['至尊特权', 'Grand privilege'],
    mail_text94: ['今日星钻已随信送达。', 'Here are your diamonds for today.'],
    '3_chargePrivilege2': ['剩余 {0} 天', 'Days left: {0}'],
    '3_monthlyCard4': ['剩余 {0} 天', 'Days left: {0}'],
    reinforce_39: ['剩余 {0}', '{0} left'],
    Privilege_monthcard2: ['累计充值满￥{0}可得', 'Yours once you have topped up ￥{0}'],
  },

  codes: { [NOT_YET]: ['条件未达成', 'Not yet'] },
});
