/*
 * Plays the demo server at a clock the tests move themselves, and checks that limits and events
 * begin afresh. One player does everything until it is refused; then that player and a fresh one
 * go to a later day, where each deed has to succeed as often for the one as for the other. Further
 * tests look for events that only deeds with an end would move, and compare the days of listed
 * events with their table rows. Trying a deed really carries it out, so players change with each
 * question and the order of calls counts.
 */
import { isEqual } from 'es-toolkit';
import { strFromU8, unzipSync } from 'fflate';
import { expect, test, vi } from 'vitest';
import { type ActivityInfo, ActivityType } from '@/timed/activityTypes';
import { answer } from './args';
import { runningBattles } from './battle/battles';
import { Deed, tell } from './deeds';
import { DIAMOND, GOLD, type Player } from './player';
import { isDone, newCustomer, type Request, succeeds, tryAll } from './requests';
import { useDemo, winStage } from './testing';
import { config, routes, turnDay, World } from './world';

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
    pilotHandler.pilotUnlock pilotHandler.upgradeStar reformHandler.upGroupLevel reinforceHandler.teamActive
    reinforceHandler.teamLevelUp reinforceHandler.upStar shipHandler.openSkillLock shipHandler.openTechLock
    tacticsHandler.open tacticsHandler.upgrade threadHandler.finishEvent threadHandler.jump workShopHandler.upGrade`,
  'rewards what was reached once': `
    activityHandler.getServerSignReward activityHandler.receiveBuildReward adventureHandler.openTreasureBox
    annihilationBattleHandler.getFirstReward atlasHandler.receive cloudSyncHandler.receiveStarReward
    collectionHandler.receiveReward colstarHandler.receiveStrategyReward cracksHandler.chapterReward
    cracksHandler.chapterStarReward currencyHandler.vipReceive fantasyBattleHandler.receiveStarReward
    fortressHandler.getFirstReward heroFetterHandler.receive luckyDrawHandler.receiveDrawPointReward
    rankHandler.rankReward threadHandler.receiveChapterReward threadHandler.receiveOnlineReward
    userHandler.kDrawReceive userHandler.levelGiftReceive userHandler.levelReceive userHandler.lineupReward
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
  combatRank diaConsume diaInvest eventOpenTrial exchangeActivity growthMotivation halfMoonGiftBag limitTimeGift1
  limitTimeHero limitTimeRecharge openServerLvUp openServerRecharge rentHero sevenActivity simulate starEquip tenDaySign
  virtualRanking`;

/** An hour before a week and a month begin. */
const EVENING = Date.UTC(2026, 4, 31, 20);
const DAY = 86_400_000;
/** What can be done so often has no limit. */
const OFTEN = 12;

// Awaited at module level, so that the setup has ended before any test below can run.
await useDemo();

/**
 * Puts the clock back first: goneAfter leaves it on a later day, and both players it compares have
 * to start on the same evening.
 */
function newPlayer(): Player {
  vi.setSystemTime(EVENING);
  return newCustomer();
}

/** How often the player, who lacks nothing, can do it. */
function timesOf(player: Player, deed: Request): number {
  const owned = Object.keys(player.data.bagData.propMap).map(Number);
  // A million of each thing owned, and of gold and diamonds even if the bag has none, keeps a lack
  // of means from looking like a limit.
  player.gain([...owned, GOLD, DIAMOND].map((id) => ({ id, num: 1_000_000 })));
  let times = 0;
  // Each success uses up one try for good. With three tries left this gives 3, and asked again at
  // once it gives 0; without a limit the loop stops at 12.
  while (times < OFTEN && succeeds(player, deed)) times++;
  return times;
}

/** Does everything as often as it goes, and tells what had an end. */
function useUp(player: Player): Request[] {
  const limited: Request[] = [];
  for (const done of tryAll(player, (deed) => succeeds(player, deed))) {
    // Each of these has already succeeded once in tryAll, so what goes once a day gives 0 here and
    // is kept, while 12 further successes drop a deed. Measuring also uses up whatever tries were
    // left.
    limited.push(...done.filter((deed) => timesOf(player, deed) < OFTEN));
  }
  return limited;
}

test('what was used up can be done as often on the next day, and all of an event in the next one', () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  let chance = 0.5;
  vi.spyOn(Math, 'random').mockImplementation(() => {
    // Repeats the same sequence in each run: 0.5 leads to 498.6 and so to 0.6, then to 598.3 and
    // so to 0.3. The remainder keeps it below 1, as with the real Math.random.
    chance = (chance * 997 + 0.1) % 1;
    return chance;
  });
  const player = newPlayer();
  const limited = useUp(player);
  // The days count from EVENING, not from the last call. The same player is used each time and
  // uses up the new day's limits again while being measured, so the calls have to go forwards in
  // time.
  const goneAfter = (days: number): string[] => {
    // A floor that is won as the day ends isn't there the next day.
    runningBattles(player).clear();
    // Has to come before the clock is moved, since newPlayer sets it to EVENING.
    const other = newPlayer();
    vi.setSystemTime(EVENING + days * DAY);
    for (const one of [player, other]) turnDay(one);
    // Both do the same deeds in the same order, so a limit that several deeds share runs out alike
    // for both. 0 against 1 is reported, 3 against 3 is not.
    const gone = limited.filter((deed) => timesOf(player, deed) < timesOf(other, deed));
    return [...new Set(gone.map(({ name }) => name))];
  };
  // Compares whole words, so that a name isn't excused for being part of a longer one.
  const isIn = (names: string) => (name: string) => names.split(/\s+/).includes(name);
  const once = isIn(Object.values(ONCE).join(' '));
  expect(goneAfter(1).filter((name) => !once(name) && !isIn(ONCE_A_SEASON)(name))).toEqual([]);
  // After 60 days a season is no excuse any more, so only the names in ONCE are passed over.
  expect(goneAfter(60).filter((name) => !once(name))).toEqual([]);
});

// ---- Events, which begin again and again

/** What nobody can do any more who has done all of it. */
const ENDING = [Deed.rise, Deed.newStar, Deed.clearStage, Deed.campaignFight, Deed.clearHall, Deed.developRobot];
/**
 * A numeric enum also holds its names as values, so the check for numbers keeps each deed from
 * appearing a second time as a string.
 */
const LASTING = Object.values(Deed).filter((deed) => typeof deed === 'number' && !ENDING.includes(deed)) as Deed[];

/**
 * Reads a table from the archive that config builds, and pairs each cell with the column at its
 * place: head ['id', 'num'] and row [7, 2] give { id: 7, num: 2 }. The archive belongs to the
 * current day, so the clock has to be set before.
 */
const rowsOf = (table: string): Record<string, unknown>[] => {
  const { head, data } = JSON.parse(strFromU8(unzipSync(config().archive)['clientCfg.json']))[table];
  return data.map((row: unknown[]) => Object.fromEntries(row.map((cell, i) => [head[i], cell])));
};

/** What deeds bring on in the events that begin after the campaign was finished. */
function broughtOnBy(deeds: readonly Deed[]): string[] {
  vi.setSystemTime(EVENING);
  const player = new World().player('demo');
  while (isDone(() => winStage(player)));
  vi.setSystemTime(EVENING + 14 * DAY);
  turnDay(player);
  // Without the copy, before would be the same live object that the deeds change, and no
  // difference would ever show.
  const states = () =>
    structuredClone(player.data.userData.activityData) as Record<string, { point?: number; taskMap?: object }>;
  const before = states();
  const missions = new Set<number>();
  const push = (_route: string, { taskProList = [] }: { taskProList?: { taskId: number }[] }): void => {
    for (const { taskId } of taskProList) missions.add(taskId);
  };
  // Set only after the day has turned, so that missions holds just what the deeds push.
  player.session = { push, kick: () => {} };
  for (const deed of deeds) tell(player, deed);
  // A task that wasn't there before counts as moved, because it is compared with undefined.
  const moved = Object.entries(states()).flatMap(([key, { point, taskMap = {} }]) => [
    ...(point === before[key]?.point ? [] : [`${key}: points`]),
    ...Object.entries(taskMap).flatMap(([id, task]) =>
      isEqual(task, before[key]?.taskMap?.[id as never]) ? [] : [`${key}: ${id}`],
    ),
  ]);
  const own = rowsOf('taskday').flatMap(({ goal_id }) => (missions.has(Number(goal_id)) ? [`task ${goal_id}`] : []));
  return [...moved, ...own];
}

test('who has done all that ends still has something to do in each event', () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  const open = broughtOnBy(LASTING);
  // Whatever only the ending deeds move would stand still for a player who has none of them left,
  // so it is reported. Each run has a World of its own and shares no progress with the other.
  expect(broughtOnBy(ENDING).filter((one) => !open.includes(one))).toEqual([]);
});

/** Tables with what is there on one day only. */
const DAYS: { [type in ActivityType]?: string } = {
  [ActivityType.accumulateRecharge]: 'event_day_charge',
  [ActivityType.contiCharge]: 'event_conti_charge',
  [ActivityType.limitWarOrder]: 'event_day_pass',
};
/**
 * Months count from 1 here but from 0 in Date.UTC, so [2026, 6, 1] becomes Date.UTC(2026, 5, 1).
 * Midnight in UTC divides into a whole number of days; anything in the array after the day is
 * ignored.
 */
const dayOf = ([year = 0, month = 0, day = 0]: readonly number[] = []): number => Date.UTC(year, month - 1, day) / DAY;

test('events with something for each day have as many days as they last', () => {
  const list = answer(routes.get('game.activityHandler.getList')!, new World().player('demo'), {});
  const { activityList } = list as { activityList: ActivityInfo[] };
  const short = activityList.flatMap(({ type, name, startTime, endTime, dataList }) => {
    const table = DAYS[type];
    const days = table ? rowsOf(table).filter(({ id }) => id === dataList.sum) : [];
    // From June 1 to June 8 an event needs 7 rows, and with 6 its name is reported. More rows than
    // days are fine, and types without a table pass.
    return table && days.length < dayOf(endTime) - dayOf(startTime) ? [name] : [];
  });
  expect(short).toEqual([]);
});
