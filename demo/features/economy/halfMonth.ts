import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, oneOf, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD, of, type Player } from '../../player';
import { numbered } from '../../unclaimed';
import { activity, todayIn } from '../activities/activities';
import { product } from './pay';

/*
 * Two packs that give something on each of fifteen days, sometimes of the player's choice.
 */

const NOT_NOW = 18126;

const days = (times: number) =>
  Array.from({ length: 15 }, (_, i) => {
    const isChoice = i % 4 === 2;
    const item = isChoice
      ? [of(1102, times), of(1022, times), of(DIAMOND, 200 * times)]
      : [i % 2 ? of(GOLD, 30_000 * times) : of(DIAMOND, 60 * times)];
    return { id: i + 1, item, type: isChoice ? 2 : 1 };
  });
const packs = [days(1), days(3)] as const;

const buy =
  (status: 'oneStatus' | 'twoStatus') =>
  (player: Player): void =>
    player.changeUser({ activityData: { [KEY]: { [status]: true } } });

const KEY: string = `${ActivityType.halfMoonGiftBag}-${activity(
  {
    type: ActivityType.halfMoonGiftBag,
    tag: ActivityTag.limitTimeActivity,
    name: '半月礼包',
    lasts: 15,
    dataList: {
      pack1Reward: packs[0],
      pack2Reward: packs[1],
      packPay: [
        product({ price: 3_000, bought: (player) => buy('oneStatus')(player) }),
        product({ price: 9_800, bought: (player) => buy('twoStatus')(player) }),
      ],
    },
    state: { oneStatus: true, twoStatus: false, oneExchangeMap: { 1: 0 }, twoExchangeMap: {} },
    // Of what there is to choose from, the first.
    due: packs.flatMap((pack, i) => numbered('id', pack, { pack: i + 1, index: 0 })),
    isPaid: ({ oneStatus, twoStatus }) => Boolean(oneStatus || twoStatus),
  },
  takes({ pack: oneOf(1, 2), id: int, index: int }, (player, { pack, id, index }, state, activityId) => {
    const [isBought, key] =
      pack === 1 ? ([state.oneStatus, 'oneExchangeMap'] as const) : ([state.twoStatus, 'twoExchangeMap'] as const);
    const item = packs[pack - 1]?.[id - 1]?.item[index] ?? refuse(NOT_NOW);
    if (!isBought || id > todayIn(player, activityId) || id in (state[key] ?? {})) refuse(NOT_NOW);
    return { state: { [key]: { [id]: index } }, rewards: player.gain([item]) };
  }),
)}`;

export default feature({
  codes: { [NOT_NOW]: ['购买礼包后按天领取', 'Buy the pack, and claim it day by day'] },
  texts: {
    '7_activity5': ['固定奖励', 'You get'],
    '7_activity6': ['自选奖励', 'To choose from'],
    '7_activity7': ['任选其一', 'Take one'],
    '7_activity9': ['以下奖励任选其一', 'Take one of these'],
  },
});
