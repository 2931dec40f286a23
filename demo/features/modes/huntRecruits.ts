import { partition, sampleSize, shuffle } from 'es-toolkit';
import { HuntTreasureType as Effect } from '@/modes/challenge/hunt/huntTreasureHelper';
import { int, listOf, takes } from '../../args';
import { HOUR } from '../../durations';
import { feature, refuse, table } from '../../feature';
import { COIN, changeHunt, huntOf, isGoodTrait, NOT_NOW, periodStart, priceFor, RECRUITS, TRAITS } from '../../hunt';
import type { Player } from '../../player';

/*
 * The hunt's recruits with their traits: the first ones of a period are free, then some are offered for some hours.
 */

const FIRST = 5;
const OFFERS = 5;
const RENEWALS = 5;
const HOURS = 8;
const [PRICE, RENEWAL_PRICE] = [{ id: COIN, num: 300 } as const, { id: COIN, num: 50 } as const];
const PERIOD = HOURS * HOUR;
/** The clocks of clients may be a little ahead. */
const EARLY = 1_000;

const [GOOD, BAD] = partition(
  TRAITS.map(({ id }) => id),
  (id) => isGoodTrait(TRAITS.find((trait) => trait.id === id)!),
);

const oneOrNone = (): number => Math.round(Math.random());

/** By places, so that a new list takes the place of the whole old one; who isn't there yet comes first. */
function offers(player: Player) {
  const { heroMap } = huntOf(player);
  const [missing, owned] = partition(shuffle(RECRUITS), (id) => !heroMap[id]);
  const offered = [...missing, ...owned].slice(0, OFFERS);
  return Object.fromEntries(
    offered.map((heroId, i) => {
      const buffArr = [...sampleSize(GOOD, 1 + oneOrNone()), ...sampleSize(BAD, oneOrNone())];
      return [i + 1, { heroId, buffArr }] as const;
    }),
  );
}

function renewWhenDue(player: Player): void {
  const { callRefreshTime, isFirstCalled } = huntOf(player);
  const passed = Date.now() - callRefreshTime;
  if (!isFirstCalled || passed + EARLY < PERIOD) return;
  const fresh = { generalCallHeroMap: offers(player), generalCallHeroCount: 0, callRefreshNum: 0 };
  changeHunt(player, { ...fresh, callRefreshTime: Date.now() });
}

function first(player: Player, heroIds: readonly number[]): void {
  const { gradeTime, isFirstCalled, firstCallHeroArr } = huntOf(player);
  const chosen = new Set(heroIds.filter((id) => firstCallHeroArr.includes(id)));
  if (gradeTime < periodStart() || isFirstCalled || heroIds.length !== FIRST || chosen.size !== FIRST) refuse(NOT_NOW);
  const heroMap = Object.fromEntries(heroIds.map((heroId) => [heroId, { heroId }]));
  changeHunt(player, { heroMap, isFirstCalled: true });
  renewWhenDue(player);
}

function recruit(player: Player, wanted: number): void {
  const { heroMap, generalCallHeroMap, generalCallHeroCount: called } = huntOf(player);
  const candidate = Object.values(generalCallHeroMap).find(({ heroId }) => heroId === wanted);
  if (!candidate || heroMap[wanted]) refuse(NOT_NOW);
  if (called > 0) player.spend([priceFor(player, PRICE, Effect.CallCost)]);
  changeHunt(player, { heroMap: { [wanted]: { ...candidate } }, generalCallHeroCount: called + 1 });
}

export default feature({
  entered: renewWhenDue,

  routes: {
    'game.huntHandler.firstHeroCall': takes({ heroIds: listOf(int) }, (player, { heroIds }) => first(player, heroIds)),

    'game.huntHandler.enterGeneralHeroCall': renewWhenDue,

    'game.huntHandler.generalHeroCall': takes({ heroId: int }, (player, { heroId }) => recruit(player, heroId)),

    'game.huntHandler.generalHeroCallRefresh': (player) => {
      const { callRefreshNum, isFirstCalled, heroMap } = huntOf(player);
      const isAnyoneLeft = RECRUITS.some((id) => !heroMap[id]);
      if (!isFirstCalled || !isAnyoneLeft || callRefreshNum >= RENEWALS) refuse(NOT_NOW);
      player.spend([RENEWAL_PRICE]);
      const generalCallHeroMap = offers(player);
      changeHunt(player, { generalCallHeroMap, callRefreshNum: callRefreshNum + 1, callRefreshTime: Date.now() });
    },
  },

  tables: {
    fb_hunt_char: TRAITS.map((trait) => {
      return { skill_passive_id: trait.id, hero: 0, desc: `hunt_trait${trait.id}`, type: isGoodTrait(trait) ? 1 : 2 };
    }),
    fb_hunt_config: table(
      ['name', 'value'],
      [
        ['first_call_num', [FIRST]],
        ['call_price', [PRICE]],
        ['call_refresh_num', [RENEWALS]],
        ['call_refresh_price', [RENEWAL_PRICE]],
        ['call_refresh_time', [PERIOD / 1_000]],
      ],
    ),
  },

  texts: {
    ...Object.fromEntries(TRAITS.map(({ id, text }) => [`hunt_trait${id}`, text])),
    '9_hunt_25': ['定位：{0}', 'Role: {0}'],
    '9_hunt_26': ['{0}后自动刷新', 'Refreshes in {0}'],
    '9_hunt_57': ['选择{0}台机体加入本期狩猎', 'Choose {0} units for this hunt'],
    '9_hunt_58': ['已选择 {0}/{1}', '{0} of {1} chosen'],
    '9_hunt_97': ['猎币不足', 'Not enough hunt coins'],
    '9_hunt_133': ['免费', 'Free'],

    '9_hunt_94': ['等级 {0}', 'Level {0}'],

    '9_hunt_66': ['{0}（已满）', '{0} (full)'],
    '9_hunt_99': ['暂无可领取的奖励', 'There is nothing to claim yet'],
  },
});
