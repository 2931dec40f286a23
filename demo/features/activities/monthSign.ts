/*
 * Gives a reward for signing in each day and a second one on days with a payment. The same route
 * serves both: signStatus tells that the first is taken, status that the second is too. A new day
 * clears both marks and, when the month changes, the list of signed days, so the rewards begin
 * again.
 */
import { range } from 'es-toolkit';
import { feature, refuse } from '../../feature';
import { daily } from '../../periods';
import { DIAMOND, GOLD, type Player } from '../../player';
import { dateInMonth, refreshMonth } from '../../refreshDay';
import { mailUnclaimed } from '../../unclaimed';

/*
 * The sign-in of a month.
 */

const SIGNED = 20006;

interface SignData {
  signList: number[];
  signStatus: boolean;
  status: boolean;
}

const USUAL = [
  { id: GOLD, num: 20_000 },
  { id: 1001, num: 10 },
  { id: 1011, num: 20 },
  { id: 1002, num: 5 },
  { id: 1031, num: 10 },
  { id: 1021, num: 2 },
];

/** Each week ends with something better. */
const rewardOf = (day: number): { id: number; num: number } => {
  // This must come before the check for full weeks, which would give 4 of item 1102; days 7, 14
  // and 21 give 1, 2 and 3.
  if (day === 28) return { id: 1103, num: 1 };
  if (day % 7 === 0) return { id: 1102, num: day / 7 };
  // Day 10 brings 50 diamonds, and day 8 the usual reward at index 2.
  return day % 5 === 0 ? { id: DIAMOND, num: day * 5 } : USUAL[day % USUAL.length];
};

/** A second one is for those who have paid that day. */
const hasPaid = ({ data }: Player): boolean => Boolean(data.userData.payEveryDayAmount);
mailUnclaimed(daily, 'game.userHandler.sign', [{}, {}], hasPaid);

export default feature({
  sample: () => ({
    userData: {
      signData: { signList: range(1, Math.min(9, dateInMonth())), signStatus: false, status: false },
      payEveryDayAmount: 0,
    },
  }),

  newDay(player) {
    // player.day must still be the day before the change here, or the two months would never
    // differ.
    const isNewMonth = refreshMonth(player.day) !== refreshMonth();
    player.changeUser({ signData: { signStatus: false, status: false, ...(isNewMonth && { signList: [] }) } });
  },

  routes: {
    'game.userHandler.sign'(player) {
      const { signList, signStatus, status } = player.data.userData.signData as SignData;
      const isExtra = signStatus;
      if (isExtra && (status || !hasPaid(player))) refuse(SIGNED);
      // The day counts sign-ins and is not the date: after [1, 2, 3] comes 4 even if days were
      // missed. The extra claim repeats the reward of the day just signed.
      const day = isExtra ? signList.at(-1)! : (signList.at(-1) ?? 0) + 1;
      player.changeUser({
        signData: isExtra ? { status: true } : { signList: [...signList, day], signStatus: true },
      });
      return { rewards: player.gain([rewardOf(day)]) };
    },
  },

  tables: { signup: Array.from({ length: 31 }, (_, i) => ({ id: i + 1, signup1: [rewardOf(i + 1)] })) },

  codes: { [SIGNED]: ['今天已经签到', 'You have signed in today'] },

  texts: {
    '10_monthsign_10001': ['长按查看奖励详情', 'Hold a day to see its reward'],
    '10_monthsign_10003': [
      '今日充值任意金额即可再领取一次，是否前往充值？',
      'Top up any amount today to claim this again. Go there now?',
    ],
    k_smoke_3: ['第{0}天', 'Day {0}'],
  },
});
