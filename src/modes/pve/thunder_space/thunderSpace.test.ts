/*
 * Plays thunder space against the demo server on a fixed day, through real screens and taps. It
 * covers the cycle and week end, the rules for tries, the ranking in two languages and the skill
 * popups. The expected numbers rest on the demo player's record, which starts with floor 5 to come
 * and two challenges left. The battle test moves that player on to floor 6, so cases added after
 * it meet a changed record.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EnumLanguage } from '@/core/EnumLanguage';
import { i18nMgr } from '@/core/i18nMgr';
import { logger } from '@/core/Logger';
import { TimeTool } from '@/core/TimeTool';
import { type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { pveThunderSpaceHelper as thunder } from './pveThunderSpaceHelper';
import { weekEnd } from './pveThunderSpacePrefab';

const FOLDER = 'mainScene/prefabs/pveThunderSpace/';
const [SCREEN, SWEEP] = [`${FOLDER}pveThunderSpacePrefab`, `${FOLDER}pveThunderSweepPrefab`];
const SKILL = 'public/prefabs/cardSkill/skill_details';

await useDemo();
// Fakes the date alone and leaves timers running, since the waits below depend on them. The login
// follows, so that the session begins on that day.
beforeAll(async () => {
  // A Wednesday.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-12-09T04:00:00Z') });
  await login();
});
beforeEach(() => stage(SCREEN, SWEEP, SKILL));
afterEach(() => vi.restoreAllMocks());

/**
 * Lets 0.6 go by before the tap, more than the 0.4 that the main screen takes to fade, so the node
 * is in place.
 */
const press = (screen: Node, name: string): void => {
  run(0.6);
  tap(screen.findDescendant(name)!);
};

test('the bosses take turns by the season, and the week ends with Sunday', () => {
  const season = thunder.getBossConfig()!.hero_id;
  expect([thunder.getCurCycleId(), season]).toEqual([2, 21401]);
  // Wednesday is day 3, so four days follow the next refresh: 7 - 3. The division turns
  // milliseconds into days.
  expect((weekEnd() - TimeTool.getNextDayServerRefreshTime()) / 86_400_000).toBe(4);
});

// Uses up both tries by sweeping, then shows that a cleared floor is refused while the next one
// still opens the line-up.
test('the next floor is fought without a try, sweeps take the rest of them', async () => {
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const show = vi.spyOn(getItems, 'show').mockImplementation(() => {});
  const screen = await open(SCREEN, 'TopFullScreen');
  const floor = (index: number): Node => screen.findDescendant('_floors')!.$ScrollViewE.getNodeItemByIndex(index)!;
  press(screen, '_btnSweep');
  const sweep = await opened(SWEEP);
  for (let left = 1; left >= 0; left--) {
    press(sweep, '_qure');
    // The count falls only once the answer is in, so each round waits for it before tapping again:
    // 2 to 1, then 1 to 0.
    await vi.waitFor(() => expect(thunder.getChallengesLeft()).toBe(left));
  }
  await vi.waitFor(() => expect(show).toHaveBeenCalledTimes(2));
  // The third tap has no try left and must bring the hint instead of a request.
  press(sweep, '_qure');
  expect(toast).toHaveBeenCalledTimes(1);
  press(sweep, '_cancel');
  run(0.2);
  // Index 3 is floor 4, already cleared: a second hint and no line-up. Index 4 below is floor 5,
  // the next one, which needs no try.
  press(floor(3), '_btnChanllenge');
  expect([toast.mock.calls.length, goEmbattle.mock.calls.length]).toEqual([2, 0]);
  press(floor(4), '_btnChanllenge');

  const { start, end } = battleModes[BATTLE_SCENE.PVE_THUNDERSPACE]!;
  const mapId = '31_205';
  // Passes on exactly what the tap gave to the line-up, so the hand-over of the floor's id is
  // tested too.
  start!(goEmbattle.mock.lastCall![0] as CurEmbattleParam, () => {});
  await vi.waitFor(() => expect(BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.PVE_THUNDERSPACE)).toBe(mapId));
  // Turns the callbacks into a promise. A failed request would never settle it, so the test would
  // then run into its time limit.
  const { bWin } = await new Promise<Settlement>((settled) =>
    end!({ uuid: '', mapId, place: parseMapId(mapId)!, battleInfo: null }, settled, () => {}),
  );
  expect([bWin, thunder.getCurFloor()]).toEqual([true, 6]);
});

test('the floors of the best are named in the language that the player changes to', async () => {
  const screen = await open(SCREEN, 'TopFullScreen');
  const floor = () => screen.findDescendant('_place1')!.getChildByName('power')!.$Label.string;
  // The label fills once the ranking has arrived, hence the wait. After the switch the check is
  // immediate and the screen is not reopened: the label has to rewrite itself.
  await vi.waitFor(() => expect(floor()).toMatch(/^第\d+层$/));
  i18nMgr.setLanguage(EnumLanguage.EN);
  expect(floor()).toMatch(/^Floor \d+$/);
  // The language is shared by all tests here, so it is put back for the next one.
  i18nMgr.setLanguage(EnumLanguage.CN);
});

test('a tap on a skill explains it, for this boss and the next one', async () => {
  const error = vi.spyOn(logger, 'error');
  const popup = await open(`${FOLDER}pveThunderSpaceBossPrefab`, 'Canvas');
  for (const tab of ['_cunrrent', '_next']) {
    press(popup, tab);
    press(popup.findDescendant('_skills')!, '_btn');
    const skill = await opened(SKILL);
    // A number with a percent sign shows that the values were filled into the description.
    expect(skill.findDescendant('_labDesc')!.$RichText.string).toMatch(/\d+%/);
    // Closes the popup before the next tab, so that the following wait cannot find the old one.
    skill.destroy();
    run(0.1);
  }
  expect(error).not.toHaveBeenCalled();
});
