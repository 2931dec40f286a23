import { afterEach, expect, test, vi } from 'vitest';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { NO_REPLY } from '@/net/protocol/SocketClient';
import { battleOf, play } from '@/testing/battle';
import { reportOf } from '@/testing/report';
import { loseOnce } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { BattleSceneEndMgr } from './BattleSceneEndMgr';
import { BattleSceneStartMgr } from './BattleSceneStartMgr';
import { BattleStateMgr } from './BattleStateMgr';
import { battleModes } from './battleModes';
import { addFort } from './forts';

const FORT = BATTLE_SCENE.PVE_FORT;
const fbId = (wave: number) => 40 + wave;
const wave = (number: number) => reportOf([{}], { mapId: `10_2_${fbId(number)}` });

afterEach(() => {
  delete battleModes[FORT];
  BattleStateMgr.setPlayingBattleScene(0);
});

test('a fort is fought wave after wave, and told to be over after the last', async () => {
  useTables({
    hero: [1001, 1002].map((id) => ({ id, spineBones: 'unit', model_scale: 1, race: 1 })),
    spineAnimetor: [{ id: 'unit' }],
    fb_fort_floor: [1, 2].map((number) => ({ fb_id: fbId(number), wave: number, show_skill: 0 })),
  });
  const asked: number[] = [];
  let ended = 0;
  const givenUp: boolean[] = [];
  addFort(FORT, {
    floors: 'fb_fort_floor',
    beforeChallenge() {},
    challenge: (pveSubType) => asked.push(pveSubType),
    endChallenge: (_, giveUp, done) => {
      givenUp.push(giveUp);
      done([]);
    },
    getMaxWave: () => 2,
    isEndBattle: () => asked.length === 0,
  });
  Invoke.Event.on(EventKeyEnum.battle_end, () => ended++);

  await battleOf({ ...wave(1), c_fortBeforeBattle: true });
  BattleSceneEndMgr.giveUpBattle('10_2_41', vi.fn(), vi.fn());
  expect(givenUp).toEqual([]);
  Invoke.Event.emit(EventKeyEnum.battle3dStart);
  await play(4);
  expect([asked, ended]).toEqual([[2], 0]);
  BattleSceneStartMgr.notifyBattle(wave(1));
  await play(1);
  expect([asked, ended]).toEqual([[2, 2], 0]);
  BattleSceneStartMgr.notifyBattle(wave(2));
  await play(4);
  expect([asked, ended]).toEqual([[2, 2], 1]);
  BattleSceneEndMgr.giveUpBattle('10_2_42', vi.fn(), vi.fn());
  expect(givenUp).toEqual([true]);
});

test('who can’t be offered skills before a wave leaves the field, and can take the run up again', async () => {
  useTables({
    hero: [1001, 1002].map((id) => ({ id, spineBones: 'unit', model_scale: 1, race: 1 })),
    fb_fort_floor: [{ fb_id: fbId(1), wave: 1, show_skill: 1 }],
  });
  const endChallenge = vi.fn();
  addFort(FORT, {
    floors: 'fb_fort_floor',
    beforeChallenge() {},
    challenge() {},
    endChallenge,
    getMaxWave: () => 2,
    isEndBattle: () => false,
  });
  await battleOf({ ...wave(1), c_fortBeforeBattle: true });
  const left = vi.fn();
  Invoke.Event.once(EventKeyEnum.battleMain_destroy, left);
  loseOnce('mainScene/prefabs/pveSpaceWarp/pveSWSelectSkill');
  BattleSceneStartMgr.fortChallenge();
  await vi.waitFor(() => expect(left).toHaveBeenCalled());
  expect(endChallenge).not.toHaveBeenCalled();
});

test.each([
  ['is refused its next wave is given up', 500, 1],
  ['gets no answer to that can be taken up again', NO_REPLY, 0],
])('a run that %s', async (_, code, givenUp) => {
  useTables({
    hero: [1001, 1002].map((id) => ({ id, spineBones: 'unit', model_scale: 1, race: 1 })),
    fb_fort_floor: [{ fb_id: fbId(1), wave: 1, show_skill: 0 }],
  });
  const endChallenge = vi.fn();
  addFort(FORT, {
    floors: 'fb_fort_floor',
    beforeChallenge() {},
    challenge: (_pveSubType, failed) => failed({ code }),
    endChallenge,
    getMaxWave: () => 2,
    isEndBattle: () => false,
  });
  await battleOf({ ...wave(1), c_fortBeforeBattle: true });
  BattleSceneStartMgr.fortChallenge();
  expect(endChallenge).toHaveBeenCalledTimes(givenUp);
  expect(BattleStateMgr.isPlayingBattle()).toBe(givenUp === 1);
});

test.each([
  ['a wave', {}],
  ['the opening', { c_fortBeforeBattle: true }],
])('a run that is being given up during %s asks for no further wave', async (_, report) => {
  useTables({
    hero: [1001, 1002].map((id) => ({ id, spineBones: 'unit', model_scale: 1, race: 1 })),
    spineAnimetor: [{ id: 'unit' }],
    fb_fort_floor: [1, 2].map((number) => ({ fb_id: fbId(number), wave: number, show_skill: 0 })),
  });
  const challenge = vi.fn();
  addFort(FORT, {
    floors: 'fb_fort_floor',
    beforeChallenge() {},
    challenge,
    endChallenge() {},
    getMaxWave: () => 2,
    isEndBattle: () => false,
  });
  await battleOf({ ...wave(1), ...report });
  BattleSceneEndMgr.quitCurPlayBattle();
  Invoke.Event.emit(EventKeyEnum.battle3dStart);
  await play(4);
  expect(challenge).not.toHaveBeenCalled();
});
