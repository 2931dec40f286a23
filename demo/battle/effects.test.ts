import { expect, test } from 'vitest';
import type { BagData, UserData } from '../player';
import { World } from '../world';
import type { Battle } from './attributes';
import { type Effect, effectsOf } from './effects';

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
    { when: 'hit', what: 'atk', lowers: true, whom: 'target', by: 9, lasts: 1 },
  ],
  ['the tactic of its line-up', { battle: { tacticsType: 1 } }, { what: 'damage', by: 14, rounds: [1, 1] }],
  [
    'a skill of the academy that its line-up takes along',
    { battle: { otherExSkillList: [{ type: 2, positionLevel: 3, idAliasList: [] }] } },
    { what: 'shield', by: 10 },
  ],
])('a unit does in fights what the text of %s says', (_, { bag = {}, user = {}, battle }, effect) => {
  const player = new World().player('captain');
  player.changeBag(bag as Partial<BagData>);
  player.changeUser(user as Partial<UserData>);
  expect(effectsOf(player, player.data.bagData.heroMap.h_1!, { scene: 1, ...battle })).toContainEqual(effect);
});
