/*
 * Plays rounds against the score widget on a test stage and reads the grade from the last picture
 * it asked for. A second table of cases checks the arithmetic of `reckon`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { reckon } from '@/core/formula';
import { Invoke } from '@/core/services';
import { reportOf } from '@/testing/report';
import { open, run, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { pveMACurrentScore } from './pveMACurrentScore';

const SCORE = 'mainScene/prefabs/pveMAwarPrefab/pveMACurrentScore';

beforeEach(() => {
  // The rows come out as 15 rounds for a score of 1, 10 for 3 and 5 for 5.
  useTables({
    thunderSpaceScore: [15, 10, 5].map((rounds, i) => ({ rounds, score: 2 * i + 1 })),
    fb_madestroy_score: [{ score: 1, score_desc: 'SSS', win_round: [1, 4] }],
  });
  return stage(SCORE);
});

test.each([
  [BATTLE_SCENE.PVE_THUNDERSPACE, [4, 8, 12, 20], ['SSS', 'S', 'B', 'B']],
  // Rounds that aren't graded leave what is shown.
  [BATTLE_SCENE.PVE_ANNI, [3, 4], ['SSS', 'SSS']],
])('a battle of scene %i shows the grade that its rounds bring', async (scene, rounds, grades) => {
  const info = new PlayBattleInfo(reportOf());
  // Set before the widget opens, because the widget reads the current battle as soon as it starts.
  BattleInfoMgr.setCurPlayBattleInfo(info);
  const picture = vi.spyOn(Invoke.Loader, 'loadSpriteFrame');
  await open(SCORE, 'Canvas', (widget) => widget.getComponent(pveMACurrentScore)!.setType(scene));
  const shown = rounds.map((round) => {
    // The widget takes the round from the battle data and not from the event, so both have to tell
    // the same.
    info.getCurPlayBattleData().getCurRound = () => round;
    Invoke.Event.emit(EventKeyEnum.battle_set_round, round);
    // Longer than the second that the widget waits before its first grade.
    run(1.5);
    // An unchanged grade loads no picture; from round 12 to 20 this still finds the earlier call
    // for B.
    return picture.mock.lastCall![0];
  });
  expect(shown).toEqual(grades.map((grade) => `battleScene/img/battleScore/score_${grade}`));
});

// With x = 3, the third case is 8 * 10 / 4 = 20.
test.each([
  ['10*x+5', 35],
  ['5+x*10', 35],
  ['(5+x)*10/4', 20],
  ['-x+0.5', -2.5],
])('the formula %s is reckoned by the usual rules', (formula, value) => {
  expect(reckon(formula, 3)).toBe(value);
});
