/*
 * Gives free and paid gifts for raising a unit to four up to eight stars, in three forms: lasting
 * gifts for one chosen candidate, events with a set unit or a choice made once, and events that
 * sell separately for two alternatives. The forms share the steps and most amounts, but keep their
 * claims apart: the lasting ones in upStarGiftMap, the events in the state of their activity. A
 * free claim has to pass the checks on unit, stars and earlier claims before anything is gained.
 * Paid gifts go through products that are made while the tables are built.
 */
import { maxBy } from 'es-toolkit';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { hasTurned } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, of, type Player } from '../../player';
import { activity, progress, runsOf } from '../activities/activities';
import { UNITS } from '../units/units';
import { product, sellAgain } from './pay';

/*
 * Gifts for the stars of a unit: for good, and as events.
 */

const NOT_NOW = 18161;
/**
 * The only units that the lasting gifts accept. The client gets the same list through
 * acHeroStarUpConfig.
 */
const CANDIDATES = [20405, 21401, 20401, 20402, 22406, 23401];

/**
 * Both fields are read off the player's data by a cast. A new player has no selectHeroId yet; the
 * star count then comes out as 0, which refuses a claim.
 */
interface Gifts {
  selectHeroId: number;
  rewardMap: Record<string, boolean>;
}
/**
 * A unit that is not in the map counts as having no stars.
 */
const starOf = (player: Player, heroId: number): number => player.data.userData.heroStarMap[heroId] ?? 0;
const giftsOf = (player: Player): Gifts => player.data.userData.upStarGiftMap as Gifts;

/**
 * The place in this list, not the star itself, sets amounts and prices. Six stars are place 2: 300
 * diamonds free, and for 9,000 four of item 1102 with 300,000 gold.
 */
const STEPS = [4, 5, 6, 7, 8];
const free = (i: number) => [of(DIAMOND, 100 * (i + 1))];
const paid = (i: number) => [of(1102, 2 + i), of(GOLD, 100_000 * (i + 1))];

/** Of items by race, that of the unit; the only one if there is no choice. */
function ofRace(items: readonly ItemAmount[], heroId: number): ItemAmount[] {
  // Races count from one and the items stand in their order, so race 3 takes slice(2, 3). A unit
  // that isn't listed is treated as race 1.
  const race = UNITS.find(([id]) => id === heroId)?.[1] ?? 1;
  return items.slice(...(items.length > 1 ? [race - 1, race] : []));
}

/**
 * The steps at five and seven stars hold six entries, one for each race, and the others a single
 * free item. Whoever changes this must keep the lists at six or one, as ofRace picks by position.
 */
const steps = STEPS.map((star, i) => {
  // Three items serve six races: races 1 to 6 get 1022, 1023, 1021 and then the same again.
  const forRace = i % 2 ? [1, 2, 3, 4, 5, 6].map((race) => of(1020 + (race % 3) + 1, 2)) : [];
  const chosen_hero = i === STEPS.length - 1 ? 1 : 0;
  // Works out the extras when the purchase is made, since they hang on the unit chosen by then,
  // while the product's own rewards are fixed beforehand. Without a chosen unit there are none.
  // Eight stars add the unit itself.
  const bought = (player: Player): ItemAmount[] => {
    const { selectHeroId } = giftsOf(player);
    player.changeUser({ upStarGiftMap: { payRewardMap: { [star]: true } } });
    return selectHeroId ? [...ofRace(forRace, selectHeroId), ...(chosen_hero ? [of(selectHeroId, 1)] : [])] : [];
  };
  return {
    id: star,
    free_item: i % 2 ? [1, 2, 3, 4, 5, 6].map(() => of(1021, 3 * i)) : free(i),
    pay_item: paid(i),
    pay_item_ex: forRace,
    chosen_hero,
    pay: product({ price: 3_000 * (i + 1), rewards: paid(i), bought }),
  };
});

/** Asks for the unit with the most stars: whoever hasn't chosen one by the end gets what that has earned. */
const BEST = 0;
/**
 * The choice comes first, because a claim for a star is refused until a unit is settled. For two
 * units that makes 1 + 2 × 5 = 11 claims; those for the unit that wasn't chosen are refused.
 */
const claimsFor = (units: readonly number[]) => [
  { heroId: BEST, star: 0 },
  ...units.flatMap((heroId) => STEPS.map((star) => ({ heroId, star }))),
];
/**
 * With equal stars the first of the list wins, also when the player has neither unit.
 */
function choiceOf(player: Player, units: readonly number[], heroId: number): number | undefined {
  if (heroId === BEST) return maxBy(units, (id) => starOf(player, id));
  return units.includes(heroId) ? heroId : refuse(NOT_NOW);
}

/** Gifts for the unit of an event, or one of two that the player chooses once; each event sells its own. */
function fixed(sum: number, at: { tag: ActivityTag; name: string; activityId?: number }) {
  const eventHero = [20405, 21401];
  const isChosen = at.tag === ActivityTag.springOuting;
  const activityId = activity(
    {
      type: ActivityType.activityUpStarGift,
      ...at,
      dataList: { sum },
      state: isChosen ? { heroId: 0, exchangeArr: [] } : { exchangeArr: [4] },
      due: claimsFor(eventHero),
    },
    takes({ star: int, heroId: int }, (player, { star, heroId }, { heroId: unit = eventHero[0], exchangeArr = [] }) => {
      // A heroId of 0 means that nothing is chosen yet, so the request only settles the unit and
      // its star is ignored. Events whose state has no heroId fall back to the first unit and
      // never come through here.
      if (unit === 0) return { state: { heroId: choiceOf(player, eventHero, heroId) } };
      const i = STEPS.indexOf(star);
      // These checks have to stand before the gain: refuse breaks off the request. A star outside
      // the steps has the index -1 and would otherwise lead to an amount of 0.
      if (i < 0 || heroId !== unit || starOf(player, unit) < star || exchangeArr.includes(star)) refuse(NOT_NOW);
      return { state: { exchangeArr: [...exchangeArr, star] }, rewards: player.gain(free(i)) };
    }),
  );
  const rows = STEPS.map((star, i) => ({
    id: sum,
    star,
    eventHero,
    free_item: free(i),
    pay_item: paid(i),
    pay: product({ price: 3_000 * (i + 1), rewards: paid(i) }),
    chosen_hero: 0,
    system_open: '',
  }));
  return { activityId, rows };
}

/**
 * Makes the two arguments of fixed and chosen, with the tag also serving as the sum that marks the
 * event's rows. Type 12 and tag 3, for example, would give the activity 1203.
 */
const inFestival = (type: ActivityType, tag: ActivityTag, name: string) =>
  [tag, { tag, name, activityId: type * 100 + tag }] as const;

const events = [
  fixed(1, { tag: ActivityTag.limitTimeActivity, name: '机体升星礼' }),
  fixed(...inFestival(ActivityType.activityUpStarGift, ActivityTag.nationalDay, '国庆升星礼')),
  fixed(...inFestival(ActivityType.activityUpStarGift, ActivityTag.springOuting, '踏青升星礼')),
  fixed(...inFestival(ActivityType.activityUpStarGift, ActivityTag.christmas, '冬日升星礼')),
];

const ALTERNATIVES = [20405, 21401];

/** Gifts for a unit that the player chooses; each event sells its own. */
function chosen(sum: number, at: { tag: ActivityTag; name: string; activityId?: number }) {
  const activityId = activity(
    {
      type: ActivityType.upStarGift2,
      ...at,
      dataList: { sum },
      state: { heroId: 0, freeExchangeArr: [], payExchangeArr: [] },
      due: claimsFor(ALTERNATIVES),
    },
    takes({ heroId: int, star: int }, (player, { heroId, star }, { heroId: unit = 0, freeExchangeArr = [] }) => {
      // Star 0 stands for choosing. A heroId of 0 keeps the unit chosen before, and only if there
      // is none does it ask for the best one. Another choice may follow later, but freeExchangeArr
      // goes by star, so no star's free gift comes twice.
      if (star === 0) return { state: { heroId: choiceOf(player, ALTERNATIVES, heroId || unit) } };
      const i = STEPS.indexOf(star);
      if (i < 0 || heroId !== unit || starOf(player, unit) < star || freeExchangeArr.includes(star)) refuse(NOT_NOW);
      return { state: { freeExchangeArr: [...freeExchangeArr, star] }, rewards: player.gain(free(i)) };
    }),
  );
  // Two units with five steps make ten rows, each with a product of its own, so a purchase tells
  // the unit as well as the star.
  return ALTERNATIVES.flatMap((eventHero) =>
    STEPS.map((star, i) => {
      // The free list holds stars, this one holds the ids of products.
      const bought = (player: Player, payId: number): void => {
        progress(player, ActivityType.upStarGift2, activityId, ({ payExchangeArr = [] }) => ({
          payExchangeArr: [...payExchangeArr, payId],
        }));
      };
      const pay = product({ price: 3_000 * (i + 1), rewards: paid(i), bought });
      return { id: sum, eventHero, star, free_item: free(i), pay_item: paid(i), pay };
    }),
  );
}

const alternate = [
  ...chosen(1, { tag: ActivityTag.limitTimeActivity, name: '自选升星礼' }),
  ...chosen(...inFestival(ActivityType.upStarGift2, ActivityTag.nationalDay, '国庆自选升星')),
  ...chosen(...inFestival(ActivityType.upStarGift2, ActivityTag.christmas, '冬日自选升星')),
];

export default feature({
  begin: () => ({ userData: { upStarGiftMap: { rewardMap: {}, payRewardMap: {}, lastsTime: 0 } } }),
  sample: () => ({ userData: { upStarGiftMap: { selectHeroId: 20405, rewardMap: { 4: true } } } }),

  newDay(player) {
    for (const { activityId, rows } of events) {
      // Skips an event whose run goes on; after a turn its five products can be bought again.
      if (!hasTurned(player, runsOf(activityId))) continue;
      const payIds = rows.map(({ pay }) => pay);
      sellAgain(player, payIds);
    }
  },

  routes: {
    'game.userHandler.setUpStarHero': takes({ heroId: int }, (player, { heroId }) => {
      if (!CANDIDATES.includes(heroId)) refuse(NOT_NOW);
      player.changeUser({ upStarGiftMap: { selectHeroId: heroId } });
    }),
    'game.userHandler.receiveUpStarGift': takes({ id: int }, (player, { id }) => {
      // The id of a step is its star, so it can be compared with the unit's stars below.
      const step = steps.find((row) => row.id === id) ?? refuse(NOT_NOW);
      const { selectHeroId, rewardMap } = giftsOf(player);
      // Claims are noted by star and not by unit: choosing another candidate doesn't bring back a
      // gift that was taken.
      if (starOf(player, selectHeroId) < id || rewardMap[id]) refuse(NOT_NOW);
      player.changeUser({ upStarGiftMap: { rewardMap: { [id]: true } } });
      return { rewards: player.gain(ofRace(step.free_item, selectHeroId)) };
    }),
  },

  tables: {
    activity_heroStarUp: steps,
    acHeroStarUpConfig: [{ id: 1, apply: CANDIDATES }],
    activity_eventStarUp: events.flatMap(({ rows }) => rows),
    activity_alterStarUp: alternate,
  },

  codes: { [NOT_NOW]: ['现在无法领取', 'You cannot claim this now'] },

  texts: {
    '7_activity14': ['剩余 {0}天{1}小时', '{0}d {1}h left'],
    '7_activity15': ['剩余 {0}小时{1}分', '{0}h {1}m left'],
    '7_activity16': ['剩余 {0}分{1}秒', '{0}m {1}s left'],
    '7_activity17': ['尚未拥有该机体', 'You do not have this unit yet'],
    '7_activity23': ['升星礼包', 'Star-up gifts'],
    '7_activity56': ['请先选择机体', 'Choose a unit first'],
    '7_activity199': ['觉醒奖励', 'For awakening'],
    '8_firstRecharge_1': ['已领取', 'Claimed'],
    '8_upStarGift_1': ['升至{0}星', 'Star {0}'],
    '8_upStarGift_2': ['选择机体后揭晓', 'Choose a unit to see it'],
    '8_upStarGift_4': ['免费', 'Free'],
    '8_upStarGift_5': ['专属礼包', 'Exclusive pack'],
    '8_upStarGift_10': ['当前星级', 'Its stars'],
    '8_upStarGift_11': ['{0} 的当前星级', 'Stars of {0}'],
    '8_upStarGift_13': ['确定选择 {0} 吗？', 'Do you choose {0}?'],
    '8_upStarGift_14': ['机体星级不足', 'The unit needs more stars'],
    '11_activity133': ['选择机体', 'Choose a unit'],
    '11_activity134': ['{0} 升星礼', 'Stars of {0}'],
    '11_activity135': ['提升 {0} 的星级领取奖励', 'Raise {0} for rewards'],
  },
});
