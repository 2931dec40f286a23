/*
 * Fights whole battles with sample players and holds the reports against what must be true of
 * them. fightBattle makes a report; where the course of a fight matters, PlayBattleInfo plays it
 * back step by step, and the state it arrives at has to agree with the report. Invariants are
 * checked on series, twelve fights of rising strength whose units can be given other effects,
 * while other tests place their own units with lineUp. Players come from a World made within the
 * test, because earlier battles and changes would alter the outcome.
 */
import { mapValues, sumBy } from 'es-toolkit';
import { beforeEach, expect, test } from 'vitest';
import type { BattleInfo, BattleTotals } from '@/battle/BattleInfo';
import { actionOf, type BattleStepRecord } from '@/battle/BattleStepRecord';
import type { PlayBattleData } from '@/battle/PlayBattleData';
import { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { ConfigManager } from '@/core/ConfigManager';
import type { OtherLineUp } from '@/player/battleDataHelper';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import { battleIdOf } from '@/units/data/friendHelpHeroData';
import { answer } from '../args';
import { Refusal } from '../feature';
import guildBoss from '../features/guild/guildBoss';
import annihilation from '../features/modes/annihilation';
import fortress from '../features/modes/fortress';
import { EMPTIED } from '../merge';
import type { Player } from '../player';
import { config, routes, World } from '../world';
import { closeBattle, fightBattle } from './battles';
import type { Effect } from './effects';
import type { Fighter } from './fight';
import { membersOf, monsters, npcGroup } from './monsters';
import { playerTeams, powerOf } from './teams';

const stepsOf = (report: BattleInfo) => report.result[0].recordArr as BattleStepRecord[];
/** Puts a queue in the place of the main line-up; keeps what it doesn't name. */
function lineUp(player: Player, ...queues: Partial<SavedQueue>[]): void {
  // The first saved queue is the base of all the new ones, so a second queue inherits its ship,
  // robots and EX skills unless they are named as empty. A second call builds on what the first
  // has left.
  const [usual] = player.data.userData.commonCountData!.atkAndDefMap!['1-1'];
  player.changeUser({ commonCountData: { atkAndDefMap: { '1-1': queues.map((queue) => ({ ...usual!, ...queue })) } } });
}
const SENT_FOR = { type: 1, positionLevel: 4, idAliasList: ['h_6'] };
const EFFECTS: readonly Effect[] = [
  { what: 'shield', by: 10 },
  { when: 'weak', what: 'repair', by: 10 },
  { when: 'kill', what: 'speed', by: 10, lasts: 2 },
  { when: 'hit', whom: 'target', what: 'harm', by: 10 },
];
/** All of them call a drone in the first round. */
const SUMMONERS: Partial<Fighter> = { job: 3, effects: [{ what: 'energy', by: 100 }] };
/** Fights with ever stronger enemies; `as` changes the player's units. */
const series = (as: Partial<Fighter> = {}) => {
  const player = new World().player('captain');
  lineUp(player, { techId: 2, otherExSkillList: [SENT_FOR] });
  // Four levels by three enemy line-ups make twelve fights of the same player. Their order
  // matters, since the dice also depend on how many battles came before.
  return [110, 150, 180, 200].flatMap((level) =>
    ([0, 1, 2] as const).map((lineUp) => {
      const [team] = playerTeams(player, 1);
      // `as` comes last, so effects given there replace EFFECTS instead of joining them.
      const heroes = team.heroes.map((unit) => ({ ...unit, effects: EFFECTS, ...as }));
      return fightBattle(player, '10000', npcGroup(level, lineUp), [{ ...team, heroes }]);
    }),
  );
};

/** Those who stand, and whose hull players see. */
const fightersOn = (fight: PlayBattleData, side: number) =>
  fight
    .getMechaListByTeamId(side)
    .filter(({ heroData, curHP }) => curHP > 0 && !heroData.c_exSkillHero && !heroData.c_summonerId);
/**
 * A side with nothing left but a drone or a caster of EX skills has fallen.
 */
const stands = (fight: PlayBattleData, side: number): boolean => fightersOn(fight, side).length > 0;

beforeEach(() => ConfigManager.getInstance().useArchive(config().archive));

test('fights depend on the player, the battle and how many there were before', () => {
  expect(series().map(stepsOf)).toEqual(series().map(stepsOf));
});

test('whatever happens to a unit is in line with what is left of it', () => {
  for (const report of series()) {
    const fight = new PlayBattleInfo(report).getCurPlayBattleData();
    // getCurRecord gives the step that is about to be played and getNextStepRecord plays it, so
    // what is expected must be reckoned before the latter is called.
    for (let step = fight.getCurRecord(); step; step = fight.getCurRecord()) {
      const targets = actionOf(step)?.defHeroInfoArr ?? [];
      const changes = [...targets, ...targets.flatMap((target) => target.shareDefHeroInfoArr ?? [])];
      const left = new Map<number, number>();
      for (const { id, hp } of step.modifyHp ? [step.modifyHp] : changes) {
        // `hp` is a change with its sign, and a unit may be met twice in a step, as a target and
        // as a mate who takes a share. With 100 left, -70 and -50 give 30 and then 0, not -20, so
        // the sum must be cut off after each change and not at the end.
        left.set(id, Math.max(0, (left.get(id) ?? fight.getHeroSurplusHp(id)) + hp));
      }
      // A drone that leaves isn't hurt.
      if (step.modifyHp?.hp === 0) left.set(step.modifyHp.id, 0);
      fight.getNextStepRecord();
      expect([...left.keys()].map((id) => [id, fight.getHeroSurplusHp(id)])).toEqual([...left]);
    }
    // Exactly the winner's side may still stand: a fight that stops with both sides up fails here
    // too.
    expect([stands(fight, 1), stands(fight, 2)]).toEqual([report.winTeamId === 1, report.winTeamId === 2]);
  }
});

test('a fight is over when a side has fallen: only what the last blow has caused still comes', () => {
  for (const report of [...series(), ...series(SUMMONERS)]) {
    const fight = new PlayBattleInfo(report).getCurPlayBattleData();
    while (stands(fight, 1) && stands(fight, 2)) fight.getNextStepRecord();
    const rest = fight.recordArr.slice(fight.curRecordIndex);
    // Passive skills and changes of buffs may still follow the last blow, and so may a `modifyHp`
    // of 0, with which a drone leaves. A new round, a real change of hull, a unit from the
    // reserve, an attack or an active skill may not.
    const late = ({ skill, ...step }: BattleStepRecord) =>
      step.round || step.modifyHp?.hp || step.reserveHero || actionOf(step) || (skill && !skill.bPassiveSkill);
    expect(rest.filter(late)).toEqual([]);
  }
});

test('what a unit does once half its hull is gone comes at once, whatever has taken that', () => {
  // Fire takes hull without a blow, so the half can also be passed between attacks; the repair is
  // the sign that the unit has noticed.
  const effects: readonly Effect[] = [
    { when: 'round', what: 'burning', by: 20, lasts: 1 },
    { when: 'weak', what: 'repair', by: 10 },
  ];
  for (const report of series({ effects })) {
    const fight = new PlayBattleInfo(report).getCurPlayBattleData();
    const waiting = new Set(fight.getBattleData().heroDataArr1!.map((unit) => unit!.id));
    for (let step = fight.getCurRecord(); step; step = fight.getCurRecord()) {
      const { id = 0, bPassiveSkill, doubleHit, defHeroInfoArr = [] } = step.skill ?? actionOf(step) ?? {};
      const targets = defHeroInfoArr.map((target) => target.id);
      // A passive skill aimed first at its own unit counts as the answer. It is struck off before
      // the check below, or the very step that brings the repair would be taken for a late one.
      if (bPassiveSkill && targets[0] === id) waiting.delete(id);
      // Strictly less than half: 49 of 100 counts, 50 doesn't. These are the hulls before the step
      // is played, so a unit found here had its chance to act earlier.
      const late = fightersOn(fight, 1).filter(({ heroData, curHP }) => curHP * 2 < heroData.hpMax!);
      const idle = late.filter(({ heroData }) => waiting.has(heroData.id) && targets.includes(heroData.id));
      // Nothing comes between two strikes of the same attack.
      if (!doubleHit) expect(idle).toEqual([]);
      fight.getNextStepRecord();
    }
  }
});

test('who enters with less than half its hull does at once what it does then', () => {
  const player = new World().player('captain');
  const [team] = playerTeams(player, 1);
  const effects: readonly Effect[] = [{ when: 'weak', what: 'repair', by: 10 }];
  const heroes = team.heroes.map((unit) => ({ ...unit, effects, data: { ...unit.data, hp: unit.data.hpMax * 0.4 } }));
  const steps = stepsOf(fightBattle(player, '10000', npcGroup(150), [{ ...team, heroes }]));
  // Takes as many actions as there are units, one repair for each of them; an active skill or an
  // attack among these means that somebody came too late.
  const first = steps.flatMap(({ skill, ...step }) => skill ?? actionOf(step) ?? []).slice(0, heroes.length);
  expect(first.filter(({ bPassiveSkill }) => !bPassiveSkill)).toEqual([]);
});

test('drones leave with their summoners, and take no place from the reserve', () => {
  for (const report of series(SUMMONERS)) {
    const fight = new PlayBattleInfo(report).getCurPlayBattleData();
    const { heroDataArr1, reserveHeroDataArr1 } = fight.getBattleData();
    // Begins as true because nobody can have been missing before the first round; after that it
    // tells whether a reserve has come since the last one.
    let hasEntered = true;
    for (let step = fight.getNextStepRecord(); step; step = fight.getNextStepRecord()) {
      if (step.reserveHero?.teamId === 1) hasEntered = true;
      if (!step.round) continue;
      const standing = [...fight.getMechaMap().values()].flatMap(({ heroData, curHP }) => (curHP > 0 ? heroData : []));
      const summoners = standing.flatMap(({ c_summonerId }) => c_summonerId ?? []);
      expect(summoners.filter((id) => fight.isDieMecha(id))).toEqual([]);
      const isFull = fightersOn(fight, 1).length === heroDataArr1!.length;
      // Drones are left out of the count above, so one of them can't make the side look full and
      // keep a waiting unit from its place.
      const isWaited = reserveHeroDataArr1!.some((unit) => !fight.isExsitMecha(unit!.id));
      if (isWaited && !isFull) expect(hasEntered).toBe(true);
      hasEntered = false;
    }
  }
});

test('all damage is done by somebody: by fire, by drones, and where a mate takes a part', () => {
  const player = new World().player('captain');
  // Casters of EX skills are in no statistics.
  lineUp(player, { exSkillList: [], techId: 2 });
  for (const level of [150, 180, 200]) {
    const [fight] = fightBattle(player, '10000', npcGroup(level, 1)).result;
    const { heroDataArr1, heroDataArr2, reinforceDataArr1, shipData1 } = fight;
    const sum = (list: readonly (Partial<BattleTotals> | null | undefined)[], what: keyof BattleTotals) =>
      sumBy(list, (one) => one?.[what] ?? 0);
    // What the enemies have lost must be found with the units, the robots or the ship. Damage by
    // fire or drones that is credited to nobody makes the left sum larger.
    expect(sum(heroDataArr2!, 'defHurt')).toBe(sum([...heroDataArr1!, ...reinforceDataArr1!, shipData1], 'atkHurt'));
    expect(sum(heroDataArr1!, 'defHurt')).toBe(sum(heroDataArr2!, 'atkHurt'));
  }
});

test('the skills of the ship come in turn or by priority, as the player has chosen', () => {
  const cast = (mode: number): number[] => {
    const player = new World().player('captain');
    player.changeUser({ shipData: { techMap: { 1: { mode, skillSort: [1, 9, 3] } } } });
    lineUp(player, { techId: 1 });
    const steps = stepsOf(fightBattle(player, '10000', npcGroup(130)));
    return steps.flatMap(({ shipSkill }) => shipSkill?.skillId ?? []).slice(0, 3);
  };
  // Mode 1 follows `skillSort`: skills 1, 9 and 3 come as 111, 191 and 131. Mode 2 is back at
  // skill 1 with its third cast, before skill 9 has come at all.
  expect(cast(1)).toEqual([111, 191, 131]);
  expect(cast(2)).toEqual([111, 131, 111]);
});

test('there is a bit of everything', () => {
  const kinds = new Set(series().flatMap((report) => stepsOf(report).flatMap((step) => Object.keys(step))));
  const all = 'round begin end shipSkill skill reinforceSkill exSkill summonSkill reserveHero summonShow modifyPos';
  const effects =
    'buffAdd buffRemove buffFlush subHeroBuffTurn buffAttr buffCtrl buffState buffArea modifyHp changeEnergy';
  // Compares in both directions: a kind of step that no fight brings any more fails, and so does a
  // new one that isn't listed.
  expect([...kinds].sort()).toEqual(`${all} ${effects}`.split(' ').sort());
});

test('what lasts as long as the battle is said to', () => {
  const reports = series({ effects: [{ when: 'hit', what: 'atk', by: 10 }] });
  const lasting = reports.flatMap(stepsOf).flatMap(({ buffAdd }) => (buffAdd?.turn === 99 ? buffAdd.buffId : []));
  // An effect without `lasts` is sent with 99 turns, and the table row of its buff must say the
  // same. Finding no such buff fails as well, since the set would be empty.
  const told = lasting.map((id) => ConfigManager.getInstance().getRowAttr('skillBuff', 'id', id, 'turn'));
  expect([...new Set(told)]).toEqual([99]);
});

test('a battle is closed once, by its own id', () => {
  const player = new World().player('captain');
  const report = fightBattle(player, '11_3_7', npcGroup(20));
  // The order is the test: a wrong id gives nothing and must leave the battle open, the right one
  // gives the report, and asking again gives nothing.
  expect([
    closeBattle(player, 11, '11_3_8'),
    closeBattle(player, 11, '11_3_7'),
    closeBattle(player, 11, '11_3_7'),
  ]).toEqual([undefined, report, undefined]);
});

test('strength decides: the level, the stars and the gear of those who fight', () => {
  const player = new World().player('captain');
  const fightWith = (heroIdAliasList: string[], level: number) => {
    lineUp(player, { heroIdAliasList });
    return fightBattle(player, '1_10101_1', npcGroup(level)).result[0];
  };
  expect(fightWith(['h_1', 'h_2', 'h_3', 'h_4', 'h_5'], 4)).toMatchObject({ winTeamId: 1, round: 1 });
  expect(fightWith(['h_10', 'h_11', 'h_12'], 200)).toMatchObject({ winTeamId: 2 });

  const hull = (): number => fightWith(['h_1'], 1).heroDataArr1![0]!.hpMax;
  const hulls = [hull()];
  // These add up: first the gear goes, then stars, then levels, and the hull must shrink with
  // every step.
  for (const less of [{ wearEquipMap: EMPTIED }, { star: 8 }, { level: 60 }]) {
    player.changeBag({ heroMap: { h_1: less } });
    hulls.push(hull());
  }
  // The set drops equal hulls, so a step that changes nothing fails too: 900, 700, 700 would be
  // held against 900, 700.
  expect(hulls).toEqual([...new Set(hulls)].sort((a, b) => b - a));
});

test('nobody fights but those who were placed, and those once', () => {
  const world = new World();
  const placedBy = (player: Player) =>
    fightBattle(player, '10000', [npcGroup(10), npcGroup(10)]).result.map((fight) => [
      [...fight.heroDataArr1!, ...fight.reserveHeroDataArr1!].map((unit) => unit!.idAlias).join(' '),
      fight.reinforceDataArr1!.length + fight.exSkillDataArr1!.length + Number(fight.shipData1 !== null),
    ]);
  expect(placedBy(world.player('newcomer'))[0]).toEqual(['h_1 h_2 h_3', 0]);

  const player = world.player('captain');
  const nobody = { techId: 0, reinforceIdList: [], exSkillList: [] };
  // h_6 is named among the first queue's EX skills and placed in the second, yet may appear as a
  // fighter in the second only.
  lineUp(player, { heroIdAliasList: ['h_9'], otherExSkillList: [SENT_FOR] }, { heroIdAliasList: ['h_6'], ...nobody });
  expect(placedBy(player)).toEqual([
    ['h_9', 4],
    ['h_6', 0],
  ]);
});

test('a report tells the stars and levels that robots and the ship have', () => {
  const player = new World().player('captain');
  const { star, level } = player.data.bagData.reinforceMap.r_7103;
  lineUp(player, { techId: 1, reinforceIdList: [7103] });
  const { reinforceDataArr1, shipData1 } = fightBattle(player, '10000', npcGroup(10)).result[0];
  expect([reinforceDataArr1![0], shipData1]).toMatchObject([{ star, level }, { level: 13 }]);
});

test("friends' units fight where a line-up has them, and their battles are counted", () => {
  const player = new World().player('captain');
  const { friendHelpData } = player.data.userData;
  const [unit] = Object.values(friendHelpData.rentHeroMap!).flatMap((units) => Object.values(units));
  const heroIdAliasList = [null, battleIdOf(unit)];
  player.changeUser({ commonCountData: { atkAndDefMap: { '31-1': [{ formationId: 1, heroIdAliasList }] } } });
  const before = friendHelpData.pveRentCount?.[31] ?? 0;
  const { heroDataArr1 = [] } = fightBattle(player, '31_101', npcGroup(20)).result[0];
  expect(heroDataArr1.flatMap((hero) => (hero ? [[hero.heroId, hero.level]] : []))).toEqual([
    [unit.heroId, unit.level],
  ]);
  // A precision of -1 allows a difference of less than 5.
  expect(powerOf(playerTeams(player, 31)[0].heroes[0])).toBeCloseTo(unit.combat, -1);
  expect(player.data.userData.friendHelpData.pveRentCount?.[31]).toBe(before + 1);
  // Three battles in this mode are the limit, so the next is refused.
  player.changeUser({ friendHelpData: { pveRentCount: { 31: 3 } } });
  expect(() => fightBattle(player, '31_101', npcGroup(20))).toThrow(Refusal);
});

test('where no line-up is saved, those fight whom its screen begins with, as the player’s card says', () => {
  const player = new World().player('captain');
  const saved = { '1-1': ['h_1'], '3-2': ['h_2', 'try_1'], '23-1': ['h_3'], '26-1': [null], '31-1': [null] };
  const atkAndDefMap = mapValues(saved, (heroIdAliasList) => [{ heroIdAliasList }]);
  player.changeUser({ commonCountData: { atkAndDefMap } });
  const fighters = (scene: number) =>
    playerTeams(player, scene).map(({ heroes }) => heroes.map((one) => one.data.idAlias));
  // Mode 19 has nothing saved and takes the units of 3-2, without try_1. A line-up of empty places
  // counts as none: 26 falls back on 23-1, and 31 on 1-1.
  expect([19, 26, 23, 31].map(fighters)).toEqual([[['h_2']], [['h_3']], [['h_3']], [['h_1']]]);
  const asked = { userId: player.userId, mode: 1, scene: 26 };
  const card = answer(routes.get('game.currencyHandler.getBattleData')!, player, asked) as OtherLineUp;
  expect(card.list?.[0]?.heroIdAliasList).toEqual(['h_3']);
});

test('a trial unit fights until its time is over', () => {
  const player = new World().player('captain');
  const hero = { ...player.data.bagData.heroMap.h_2, idAlias: 'try_1' };
  lineUp(player, { heroIdAliasList: ['h_1', 'try_1'] });
  const fighters = (endTime: number): number => {
    player.changeUser({ rentHeroData: { try_1: { hero, endTime, battles: {} } } });
    return playerTeams(player, 1)[0].heroes.length;
  };
  // An end that is just reached counts as over, which leaves h_1 alone.
  expect([Date.now() + 60_000, Date.now()].map(fighters)).toEqual([2, 1]);
});

test('the boss on a card is among those who fight', () => {
  const levels = [...annihilation.tables!.fb_madestroy_lev, ...fortress.tables!.fb_worldboss_lev];
  // The guild's rows have no `boss_name`, so it is put together from the monster's number to go
  // through the same check.
  const guilds = guildBoss.tables!.guildBoss.map(({ npc, monster }) => ({
    unit_id: npc,
    boss_name: `hero_${monster}`,
  }));
  for (const { unit_id, boss_name } of [...levels, ...guilds]) {
    const names = membersOf(Number(unit_id)).map(({ bid }) => monsters.find((one) => one.bid === bid)!.name);
    expect(names).toContain(boss_name);
  }
});
