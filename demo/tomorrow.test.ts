import { expect, test, vi } from 'vitest';
import { ActivityType } from '@/timed/activityTypes';
import { answer, argsOf } from './args';
import { runningBattles } from './battle/battles';
import { bodiesOf, valuesIn } from './bodies';
import type { Body } from './feature';
import { activityArgs } from './features/activities/activities';
import { FIRST_ID } from './features/economy/pay';
import { DIAMOND, GOLD, type Player } from './player';
import { useDemo } from './testing';
import { routes, turnDay, World } from './world';

/*
 * What players use up comes back. One of them does all that the stand-in can be asked, with whatever fits its arguments
 * among what is in a player's data, until it is refused. Later that has to go as often as for somebody who did nothing.
 */

/** What is there once for ever, or until something else is done; by the words for it. */
const ONCE = {
  'has been raised, and stays so': `
    cloudSyncHandler.stepUp collectHandler.clubLevelUp collectHandler.starUp collectionHandler.levelUp
    commandKnowledgeHandler.upgradeCommand commandKnowledgeHandler.upgradeKnowledge currencyHandler.upStep
    dispatchHandler.upLevel guildHandler.interiorLevelUp heroFetterHandler.active heroHandler.heroAwoke
    heroHandler.heroSteps luckyDrawHandler.blessing militaryCollegeHandler.unlockOrUpgradeSkill pilotHandler.awaken
    pilotHandler.pilotUnlock pilotHandler.upgradeStar reformHandler.upGroupLevel reinforceHandler.teamLevelUp
    reinforceHandler.upStar shipHandler.openTechLock tacticsHandler.open tacticsHandler.upgrade threadHandler.finishEvent threadHandler.jump workShopHandler.upGrade`,
  'rewards what was reached once': `
    activityHandler.getServerSignReward activityHandler.receiveBuildReward annihilationBattleHandler.getFirstReward
    atlasHandler.receive cloudSyncHandler.receiveStarReward collectionHandler.receiveReward
    colstarHandler.receiveStrategyReward cracksHandler.chapterReward cracksHandler.chapterStarReward
    currencyHandler.vipReceive fantasyBattleHandler.receiveStarReward fortressHandler.getFirstReward
    heroFetterHandler.receive luckyDrawHandler.receiveDrawPointReward rankHandler.rankReward threadHandler.receiveChapterReward
    threadHandler.receiveOnlineReward userHandler.kDrawReceive userHandler.levelGiftReceive userHandler.levelReceive
    userHandler.lineupReward
    userHandler.receiveUpStarGift virtualDrillHandler.receiveLayerReward wishingHandler.receiveLotteryPointReward`,
  'is offered once, at the beginning or at a level': `
    activityHandler.receiveCreateRoleGift userHandler.levelPackBuy virtualDrillHandler.buyGift`,
  'has taken what it needs': `
    arenaLevelHandler.salvo assemblyCenterHandler.reSetStar assemblyCenterHandler.resolveHero luckyDrawHandler.pointDraw
    privilegeHandler.buyPrivilege privilegeHandler.receive reformHandler.resetReform reinforcement`,
  'is under way, until the player goes on with it': `
    abyssHandler.createTeam abyssHandler.recruitUser dispatchHandler.eventEnd experimentHandler.experiment
    experimentHandler.open experimentHandler.quick guildHandler.interiorTaskAccept meritoriousHandler.agreeBeInherit
    meritoriousHandler.agreeInherit travelHandler.getEventReward travelHandler.go`,
};

/** What events, themes and seasons have once. */
const ONCE_A_SEASON = `
  activityHandler.assistanceHelp activityHandler.receiveAssistanceWaveReward adventureHandler.open
  arena3TeamHandler.danLevelReward arenaHandler.danLevelReward collectHandler.buyPack collectHandler.receiveNumReward
  dimensionWarHandler.bigReward dimensionWarHandler.buyShopItem dimensionWarHandler.finish
  dimensionWarHandler.getStarReward expeditionThemeHandler.taskReceive pvpIngHandler.receiveGiftArr
  snowSecretHandler.getLevReward tacticExerciseHandler.receiveLevReward userHandler.receiveDailySavings

  ActivitySeven accumulateRecharge accumulateSweep activityUpStarGift bingo boosChallenge capsuleToys christmasSet
  diaConsume diaInvest eventOpenTrial exchangeActivity halfMoonGiftBag limitTimeGift1 limitTimeHero limitTimeRecharge
  openServerLvUp openServerRecharge rentHero sevenActivity simulate starEquip tenDaySign virtualRanking`;

/** Saves whatever it is sent, ends what others need, or says nothing of days. */
const NOT_ASKED = /debug|payHandler|BattleData$|BattleName|exit|kick|dissol|delete|changeGuild|activityHandler.handle/i;

/** An hour before a week and a month begin. */
const EVENING = Date.UTC(2026, 4, 31, 20);
const DAY = 86_400_000;
/** What can be done so often has no limit. */
const OFTEN = 12;
/** How much of what is tried for a request may succeed. */
const FOUND = 3;

await useDemo();

interface Deed {
  name: string;
  route: string;
  body: Body;
}

/** Has bought everything once: cards and passes have something for later days. */
function newPlayer(): Player {
  vi.setSystemTime(EVENING);
  const player = new World().player('demo');
  const buy = (payId: number): boolean => succeeds(player, { route: 'game.payHandler.pay', body: { payId, ext: {} } });
  for (let payId = FIRST_ID; buy(payId); ) payId++;
  return player;
}

function succeeds(player: Player, { route, body }: Omit<Deed, 'name'>): boolean {
  try {
    answer(routes.get(route)!, player, structuredClone(body));
    return true;
  } catch {
    return false;
  }
}

/** How often the player, who lacks nothing, can do it. */
function timesOf(player: Player, deed: Deed): number {
  const owned = Object.keys(player.data.bagData.propMap).map(Number);
  player.gain([...owned, GOLD, DIAMOND].map((id) => ({ id, num: 1_000_000 })));
  let times = 0;
  while (times < OFTEN && succeeds(player, deed)) times++;
  return times;
}

// ---- What can be asked

/** Each activity takes its own. */
const requests = () => [
  ...[...routes]
    .filter(([route]) => !NOT_ASKED.test(route))
    .map(([route, handler]) => ({ name: route.slice(5), route, args: argsOf(handler), fill: (body: Body) => body })),
  ...activityArgs().map(({ type, activityId, args }) => ({
    name: ActivityType[type],
    route: 'game.activityHandler.handle',
    args,
    fill: (body: Body): Body => ({ type, args: { activityId, ...body } }),
  })),
];

/** Does everything as often as it goes, and tells what had an end. */
function useUp(player: Player): Deed[] {
  const values = valuesIn(player.data);
  return requests().flatMap(({ name, route, args, fill }) => {
    const done: Deed[] = [];
    for (const body of bodiesOf(args, values)) {
      const deed = { name, route, body: fill(body) };
      if (done.length < FOUND && succeeds(player, deed)) done.push(deed);
    }
    return done.filter((deed) => timesOf(player, deed) < OFTEN);
  });
}

test('what was used up can be done as often on the next day, and all of an event in the next one', () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  let chance = 0.5;
  vi.spyOn(Math, 'random').mockImplementation(() => {
    chance = (chance * 997 + 0.1) % 1;
    return chance;
  });
  const player = newPlayer();
  const limited = useUp(player);
  const goneAfter = (days: number): string[] => {
    // A floor that is won as the day ends isn't there the next day.
    runningBattles(player).clear();
    const other = newPlayer();
    vi.setSystemTime(EVENING + days * DAY);
    for (const one of [player, other]) turnDay(one);
    const gone = limited.filter((deed) => timesOf(player, deed) < timesOf(other, deed));
    return [...new Set(gone.map(({ name }) => name))];
  };
  const isIn = (names: string) => (name: string) => names.split(/\s+/).includes(name);
  const once = isIn(Object.values(ONCE).join(' '));
  expect(goneAfter(1).filter((name) => !once(name) && !isIn(ONCE_A_SEASON)(name))).toEqual([]);
  expect(goneAfter(60).filter((name) => !once(name))).toEqual([]);
});
