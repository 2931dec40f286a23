import { sumBy } from 'es-toolkit';
import { strFromU8, unzipSync } from 'fflate';
import { beforeAll, expect, test } from 'vitest';
import type { BattleInfo } from '@/battle/BattleInfo';
import { ConfigManager } from '@/core/ConfigManager';
import { random } from '../art/draw/random';
import { cheer, liveMatch, MAX_LAYERS } from '../duel';
import { guildOf } from '../features/guild/guild';
import { attackKey, changeDuel } from '../features/guild/matchedWar';
import type { BagData, Player, UserData } from '../player';
import { watchDuel } from '../testing';
import { config, World } from '../world';
import type { Battle } from './attributes';
import { type Effect, effectsOf } from './effects';
import { fight } from './fight';
import { npcGroup } from './monsters';
import { rulesOf, withEffects } from './rules';
import { npcTeam, playerTeams } from './teams';
import { videoAt } from './videos';

beforeAll(() => ConfigManager.getInstance().useArchive(config().archive));

const unit = (change: object) => ({ heroMap: { h_1: change } });

test.each<[string, { bag?: object; user?: object; battle?: Partial<Battle> }, Effect]>([
  ['a pilot', { bag: unit({ pilotIdAlias: 'js_9701' }) }, { what: 'atk', by: 8 }],
  ['a driver', { bag: unit({ driverIdAlias: 'dr_7001' }) }, { when: 'weak', what: 'damageR', by: 12 }],
  ['a companion, by its star', { bag: unit({ pibroIdAlias: 'pb_9801' }) }, { what: 'again', by: 13 }],
  ['a chip, by the level of its skill', {}, { what: 'damageR', by: 11, rounds: [1, 1] }],
  [
    'a core with a primary skill',
    { bag: { chipMap: { c_6202: { primarySkill: 6305 } } } },
    { when: 'round', what: 'repair', by: 3 },
  ],
  ['a refit', { bag: unit({ repackMap: { 1: { 4: 1 } } }) }, { what: 'damage', by: 20, rounds: [1, 1] }],
  [
    'a star of exclusive equipment',
    {
      bag: unit({ exclusiveMap: { 1: { type: 1, exclusiveId: 1 } } }),
      user: { heroAwokeMap: { 23401: { exclusiveData: { starLevel: 1, starExp: 0 }, exclusiveMap: {} } } },
    },
    { what: 'shield', by: 15 },
  ],
  [
    'a reform, by its level',
    { bag: unit({ reformMap: { 2: { groupId: 17 } } }) },
    { when: 'hit', what: 'atk', lowers: true, whom: 'target', by: 9, lasts: 2 },
  ],
  ['the tactic of its line-up', { battle: { tacticsType: 1 } }, { what: 'damage', by: 14, rounds: [1, 1] }],
  [
    'a skill of the academy that its line-up takes along',
    { battle: { otherExSkillList: [{ type: 2, positionLevel: 3, idAliasList: [] }] } },
    { what: 'shield', by: 10 },
  ],
  [
    'one that is for the first unit, behind that of a friend',
    {
      battle: {
        heroIdAliasList: ['fh,1,h_1', 'h_1'],
        otherExSkillList: [{ type: 1, positionLevel: 6, idAliasList: [] }],
      },
    },
    { when: 'round', what: 'harm', whom: 'enemies', by: 60, rounds: [1, 1] },
  ],
])('a unit does in fights what the text of %s says', (_, { bag = {}, user = {}, battle }, effect) => {
  const player = new World().player('captain');
  player.changeBag(bag as Partial<BagData>);
  player.changeUser(user as Partial<UserData>);
  expect(effectsOf(player, player.data.bagData.heroMap.h_1, { scene: 1, ...battle })).toContainEqual(effect);
});

test.each<[string, string, (player: Player) => void, Effect]>([
  [
    'a slot that the guild has cleared in its adventure',
    '20_11',
    (player) => {
      guildOf(player).adventureData = { mapData: { '9-6': { clear: 1, addBuff: [2] } } };
    },
    { what: 'hull', by: 5 },
  ],
  [
    'the morale of a guild match',
    '29_1',
    (player) => changeDuel(player, { pvpDataMap: { [attackKey(player)]: { moraleCount: 3 } } }),
    { what: 'atk', by: 1.5 },
  ],
  [
    'the skill that helpers bring to the wave challenge',
    '517_1_1_1',
    (player) => player.changeUser({ activityAssistanceData: { helpRewardStatus: 1 } }),
    { what: 'atk', by: 8 },
  ],
])('a team fights with what screens show of %s', (_, mapId, reach, effect) => {
  const player = new World().player('demo');
  reach(player);
  expect(rulesOf(player, mapId).own).toContainEqual(effect);
});

test('cheers count in matches that are still to be fought', () => {
  const dealtWith = (cheers: number, round: number) => {
    const player = new World().player('demo');
    const match = liveMatch(player, { round, wave: 1 });
    for (let i = 0; i < cheers; i++) cheer(player, match.userA!.userId, MAX_LAYERS);
    const video = unzipSync(videoAt(`/battle/${match.battleUuid}.bin`)!);
    const { result }: BattleInfo = JSON.parse(strFromU8(Object.values(video)[0]));
    return sumBy(result[0].heroDataArr1!, (unit) => unit!.atkHurt / result[0].round);
  };
  // The first stage is over by then.
  watchDuel();
  expect(dealtWith(1, 1)).toBe(dealtWith(0, 1));
  expect(dealtWith(1, 2)).toBeGreaterThan(dealtWith(0, 2));
});

/** What the units of the player's side did in some fights, all of whose units had these effects. */
function didWith(effects: readonly Effect[]) {
  const team = withEffects(playerTeams(new World().player('captain'), 1)[0], effects);
  const fights = Array.from({ length: 12 }, (_, i) => fight(team, npcTeam(npcGroup(120)), '', random(`${i}`)));
  const units = fights.flatMap(({ heroDataArr1 }) => heroDataArr1!.map((unit) => unit!));
  const rounds = sumBy(fights, ({ round }) => round);
  return {
    hull: sumBy(units, ({ hpMax }) => hpMax),
    dealt: sumBy(units, ({ atkHurt }) => atkHurt) / rounds,
    taken: sumBy(units, ({ defHurt }) => defHurt) / rounds,
    repaired: sumBy(units, ({ defAddHp }) => defAddHp),
    left: sumBy(units, ({ _hp }) => _hp ?? 0),
  };
}

test.each<[string, Effect, keyof ReturnType<typeof didWith>, 'more' | 'less' | 'same']>([
  ['an attribute', { what: 'atk', by: 50 }, 'dealt', 'more'],
  ['one that is lowered', { what: 'atk', by: 50, lowers: true }, 'dealt', 'less'],
  ['a rate', { what: 'damageR', by: 30 }, 'taken', 'less'],
  ['the hull', { what: 'hull', by: 20 }, 'hull', 'more'],
  ['rounds that never come', { what: 'atk', by: 50, rounds: [16, 20] }, 'dealt', 'same'],
  ['a race that nobody has', { what: 'damage', by: 50, against: { race: 6 } }, 'dealt', 'same'],
  ['a race that some have', { what: 'damage', by: 50, against: { race: 1 } }, 'dealt', 'more'],
  ['a shield at first', { what: 'shield', by: 30 }, 'left', 'more'],
  ['repairs in each round', { when: 'round', what: 'repair', by: 5 }, 'repaired', 'more'],
  ['harm after a hit', { when: 'hit', whom: 'target', what: 'harm', by: 50 }, 'dealt', 'more'],
  ['a change in the enemy', { when: 'hit', whom: 'target', what: 'atk', by: 40, lowers: true }, 'taken', 'less'],
  ['another attack', { what: 'again', by: 80 }, 'dealt', 'more'],
])('effects come true in fights: %s', (_, effect, figure, change) => {
  const [before, after] = [didWith([])[figure], didWith([effect])[figure]];
  expect(after > before * 1.05 ? 'more' : after < before * 0.95 ? 'less' : 'same').toBe(change);
});

test('skills that do the same at the same moment add up', () => {
  const effect: Effect = { when: 'hit', what: 'atk', by: 20 };
  expect(didWith([effect, { ...effect }]).dealt).toBeGreaterThan(didWith([effect]).dealt * 1.05);
});

test('what a reform lets attacks take from their targets counts also if these had their turns before', () => {
  const player = new World().player('captain');
  player.changeBag(unit({ reformMap: { 2: { groupId: 17 } } }) as Partial<BagData>);
  const [weakens] = effectsOf(player, player.data.bagData.heroMap.h_1, { scene: 1 }).filter(
    ({ when, what }) => when === 'hit' && what === 'atk',
  );
  const slow: Effect = { what: 'speed', by: 90, lowers: true };
  expect(didWith([slow, { ...weakens, by: 40 }]).taken).toBeLessThan(didWith([slow]).taken * 0.95);
});
