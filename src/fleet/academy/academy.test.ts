import { countOn } from '@demo/features/economy/tasks';
import { useDemo } from '@demo/testing';
import { intersection, range } from 'es-toolkit';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { UseType } from '@/bag/itemKinds';
import { realUses } from '@/bag/realUses';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { academy, instructorLevel, type MilitaryCollegeRecord, StudyType } from './academyRecord';
import { positionRow } from './academyTables';
import { freeUnits, getUnlockDaylyTaskArr, isTask } from './errands/dailyTasks';
import { militaryCollegeSkillInheritPrefab } from './inherit/militaryCollegeSkillInheritPrefab';
import { militaryCollegeHelper } from './militaryCollegeHelper';
import { FOLDER } from './pictures';
import { chkIsCanStudy, nextTraining, TrainingKind } from './studies';

const [MAIN, SKILLS, UPGRADE, DETAIL, TASKS, SEND, INHERIT, EXAMINE] = [
  'Prefab',
  'SkillStudyPrefab',
  'SkillUpgradePrefab',
  'SkillDetailPrefab',
  'TaskPrefab',
  'DetailsPrefab',
  'SkillInheritPrefab',
  'ExaminePrefab',
].map((name) => `${FOLDER}militaryCollege${name}`) as [string, string, string, string, string, string, string, string];
const SELECT = `${FOLDER}militaryCollegeSelectPrefab`;
const QUESTION = 'mainScene/prefabs/assemblingPrefab/asToastPrefab';
const [HOUR, BADGE, MANUAL] = [3_600_000, 10861, 10862];

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const press = (screen: Node, name: string): void => tap(nodeOf(screen, name));
const cell = (screen: Node, list: string, index: number): Node =>
  nodeOf(screen, list).$ScrollViewE.getNodeItemByIndex(index)!;
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();

/** The server changes the player's record. */
const change = (militaryCollegeData: MilitaryCollegeRecord): Promise<void> => {
  player.changeUser({ militaryCollegeData });
  return push(player, 'test', {});
};

beforeAll(() => login());
beforeEach(() => void toast.mockClear());

describe('rules', () => {
  it.each<[string, MilitaryCollegeRecord, Red, number]>([
    ['a study that runs', { studyMap: { dailyStudy: study(-2) } }, Red.MILITARYCOLLEGESTUDYRECEIVE, 0],
    ['a study that is done', { studyMap: { dailyStudy: study(-4) } }, Red.MILITARYCOLLEGESTUDYRECEIVE, 1],
    ['a study in the way of the next one', { studyMap: { dailyStudy: study(-2) } }, Red.MILITARYCOLLEGESTUDY, 0],
    ['no study left', { studyMap: { dailyStudy: study(-4, 2) } }, Red.MILITARYCOLLEGESTUDY, 0],
    [
      'more trainings than there are',
      { trainingMap: { 1: { dailyTrainingCount: 9 }, 2: { dailyTrainingCount: 9 } } },
      Red.MILITARYCOLLEGESTUDYTRAIN,
      0,
    ],
    ['one training left', { trainingMap: { 2: { dailyTrainingCount: 4 } } }, Red.MILITARYCOLLEGESTUDYTRAIN, 1],
    ['which has its price', { trainingMap: { 1: { dailyTrainingCount: 9 } } }, Red.MILITARYCOLLEGESTUDYTRAINFREE, 0],
    ['a free training', { trainingMap: { 1: { dailyTrainingCount: 0 } } }, Red.MILITARYCOLLEGESTUDYTRAINFREE, 1],
    ['a privilege whose reward waits', { collegeGiftDayReceive: false }, Red.MILITARYCOLLEGESTUDYDAYILYSPECIAL, 1],
    ['the reward taken', { collegeGiftDayReceive: true }, Red.MILITARYCOLLEGESTUDYDAYILYSPECIAL, 0],
    ['no instructor', { curInstructorType: 0 }, Red.MILITARYCOLLEGESTUDYSKILL, 0],
    ['those who were there before', { curInstructorType: 0 }, Red.MILITARYCOLLEGESTUDYSKILLINST, 1],
    ['an instructor with skills to raise', { curInstructorType: 1 }, Red.MILITARYCOLLEGESTUDYSKILL, 1],
  ])('%s', async (_, record, type, count) => {
    await change(record);
    expect(ReminderProxy.getReminderCount(type, 1)).toBe(count);
  });

  it('the privilege adds a study of the kind that was begun, and makes training cheaper', async () => {
    await change({ studyMap: { dailyStudy: study(-4, 2) }, trainingMap: { 2: { dailyTrainingCount: 4 } } });
    expect([StudyType.normal, StudyType.accelerated].map(chkIsCanStudy)).toEqual([true, false]);
    expect(nextTraining(TrainingKind.advanced).need?.num).toBe(28);
    await change({ collegeGiftTime: 1 });
    expect(chkIsCanStudy(StudyType.normal)).toBe(false);
    expect(nextTraining(TrainingKind.advanced).need?.num).toBe(35);
  });

  it('tasks to collect come first, then those without a unit, the better ones before the others', () => {
    const phases = getUnlockDaylyTaskArr().map((task) => (isTask(task) ? task.taskId : 'locked'));
    expect(phases).toEqual([5, 1, 3, 2, ...phases.slice(4)]);
    expect(phases.slice(4).every((one) => one === 'locked')).toBe(true);
    expect(freeUnits(4).map(({ idAlias }) => idAlias)).toEqual(['h_1', 'h_8']);
  });

  it('a queue wants a skill that no queue uses, and units for one that needs them', () => {
    const skill = (type: number, positionLevel: number, ...idAliasList: string[]) => ({
      type,
      positionLevel,
      idAliasList,
    });
    const wants = (...queues: (ReturnType<typeof skill> | null)[][]) =>
      militaryCollegeHelper.getMilitarycollegeEmbattle(1, queues);
    const [relief, barrage, shield] = [skill(1, 3, 'h_5'), skill(1, 6), skill(2, 3)];
    expect(wants([relief, null], [barrage, null])).toBe(true);
    expect(wants([relief, null], [barrage, shield])).toBe(false);
    expect(wants([barrage, shield], [null, null])).toBe(false);
    for (const idle of [skill(1, 3), skill(1, 3, 'used_up')]) expect(wants([idle, shield], [null, null])).toBe(true);
  });

  it('a unit is not offered what it has inherited, nor what is for another job', async () => {
    const offers = () => militaryCollegeHelper.getDataByRaceInst('h_2').map(({ id }) => id);
    expect(offers()).toEqual([1, 2]);
    const [first] = militaryCollegeHelper.getDataByRaceInst('h_2');
    player.changeBag({ heroMap: { h_2: { inheritSkillId: first.skillid } } });
    await push(player, 'test', {});
    expect(offers()).toEqual([2]);
  });
});

describe('screens', () => {
  beforeEach(async () => void (await stage(MAIN, SKILLS, UPGRADE, DETAIL, TASKS, SEND, INHERIT, EXAMINE)));

  it('a study that ends while the player looks on can be collected', async () => {
    await change({ studyMap: { dailyStudy: study(-4) } });
    // For the player it still runs.
    Invoke.userData.setServerTime(Date.now() - 2 * HOUR);
    const screen = await open(MAIN, 'TopFullScreen');
    expect([nodeOf(screen, '_btnGet').active, nodeOf(screen, '_study').active]).toEqual([false, false]);
    Invoke.userData.setServerTime(Date.now());
    run(1);
    expect(nodeOf(screen, '_btnGet').active).toBe(true);
    press(screen, '_btnGet');
    await vi.waitFor(() => expect(nodeOf(screen, '_study').active).toBe(true));
  });

  it('a unit inherits a skill that was raised as far as it goes', async () => {
    const [offer] = militaryCollegeHelper.getDataByRaceInst('h_3');
    const { skill_lev, skill_id } = Invoke.Config.getRowInfo('militaryCollegeSkill', 'skillid', offer.skillid)!;
    expect([skill_lev, skill_id[0]]).toEqual([5, 0]);
    press(
      await open(INHERIT, 'Canvas', (node) => node.getComponent(militaryCollegeSkillInheritPrefab)!.setData('h_3')),
      '_btnOk',
    );
    await vi.waitFor(() => expect(Invoke.heroData.getDataByIdAlias('h_3')!.inheritSkillId).toBe(offer.skillid));
  });

  it('the first instructor stays until the top, others for a day', async () => {
    const screen = await open(MAIN, 'TopFullScreen');
    press(screen, '_select');
    await change({ curInstructorType: 2, curInstructorTypeLastTime: Date.now() });
    screen.destroy();
    press(await open(MAIN, 'TopFullScreen'), '_select');
    expect(toast.mock.calls).toEqual([['militaryCollege_tips_3'], ['militaryCollege_tips_8']]);
    await change({ curInstructorType: 1 });
  });

  it('the president’s card pays for the choice that it has opened, and for none over that', async () => {
    await stage(SELECT, MAIN);
    const hire = ['useCollegePresidentCard', 'selectInstructor'] as const;
    const sent = hire.map((way) => vi.spyOn(militaryCollegeHelper, way).mockReturnValue());
    realUses[UseType.collegeCard](0);
    const byCard = await opened(SELECT);
    tap(cell(byCard, '_scrollview', 1));
    const page = await open(MAIN, 'TopFullScreen');
    const own = await open(SELECT);
    tap(cell(own, '_scrollview', 2));
    press(own, '_btnOk');
    for (const screen of [own, page]) screen.destroy();
    run(0.5);
    press(byCard, '_btnOk');
    expect(sent.map(({ mock }) => mock.calls.map(([{ type }]) => type))).toEqual([[2], [3]]);
    for (const way of sent) way.mockRestore();
  });

  it('a promotion takes along what its tasks bring', async () => {
    for (const id of positionRow(1, 6)!.task_group || []) countOn(player, id);
    await push(player, 'test', {});
    const badges = Invoke.Bag.getPropertyCount(BADGE);
    press(await open(EXAMINE), '_btnUp');
    await vi.waitFor(() => expect(instructorLevel(1)).toBe(7));
    expect(Invoke.Bag.getPropertyCount(BADGE) - badges).toBe(3 * 70);
  });

  it('a skill is raised in one window, which makes way after the last level', async () => {
    player.changeBag({ propMap: { [MANUAL]: { id: MANUAL, idAlias: `${MANUAL}`, num: 500 } } });
    await push(player, 'test', {});
    const screen = await open(SKILLS, 'TopFullScreen');
    // At level 4 of 5.
    tap(cell(screen, '_skills', 1));
    press(await opened(UPGRADE), '_btnUp');
    const detail = await vi.waitUntil(() => {
      run(0.1);
      return Invoke.Loader.findPrefabNode(DETAIL);
    });
    expect(Invoke.Loader.findPrefabNode(UPGRADE)).toBeNull();
    expect([nodeOf(detail, '_max').active, nodeOf(detail, '_btnStudy').active]).toEqual([true, false]);
  });

  it('a task takes a unit that fits', async () => {
    const screen = await open(TASKS);
    const waiting = getUnlockDaylyTaskArr().findIndex(({ taskId }) => taskId === 3);
    tap(nodeOf(cell(screen, '_scrollview', waiting), '_unit'));
    const send = await opened(SEND);
    press(send, '_btn_dispatch');
    tap(cell(send, '_units', 0));
    press(send, '_btn_dispatch');
    expect(toast.mock.calls).toEqual([['6_mainLine_10083'], ['6_mainLine_10084']]);
    press(send, '_btn_autoAdd');
    press(send, '_btn_dispatch');
    await vi.waitFor(() => expect(academy().daylyTaskMap![3].conditionArr).toMatchObject([{ idAlias: 'h_5' }]));
  });

  it('who asks for other tasks can’t pay again before they have come, nor after opening the list anew', async () => {
    await stage(QUESTION, TASKS, SEND);
    const screen = await open(TASKS);
    press(screen, '_btnRefresh');
    demo.disturb('game.militaryCollegeHandler.refreshTask', { delay: 60_000, times: 1 });
    press(await opened(QUESTION), '_btnR');
    screen.destroy();
    const anew = await open(TASKS);
    const { $Button } = nodeOf(anew, '_btnRefresh');
    expect($Button.interactable).toBe(false);
    const waiting = getUnlockDaylyTaskArr().findIndex((task) => isTask(task) && !task.finishTime);
    tap(nodeOf(cell(anew, '_scrollview', waiting), '_unit'));
    const send = await opened(SEND);
    demo.drop();
    await vi.waitFor(() => expect([$Button.interactable, send.isValid]).toEqual([true, false]));
  });

  it.each([1, 4, 6])('%i waiting tasks are replaced by others, each by one of its own', async (waiting) => {
    const places = range(1, 7);
    const task = (id: number) => ({ taskIncId: id, taskId: id, finishTime: id > waiting ? 1 : 0, conditionArr: [] });
    await change({ daylyTaskMap: Object.fromEntries(places.map((id) => [id, task(id)])) });
    await new Promise<unknown>((done) => militaryCollegeHelper.refreshTask({}, done));
    const tasks = Object.values(academy().daylyTaskMap!).map(({ taskId }) => taskId);
    expect(intersection(tasks, places)).toEqual(places.slice(waiting));
    expect(new Set(tasks).size).toBe(places.length);
  });
});

function study(hours: number, count = 1) {
  return { type: StudyType.normal, count, lastTime: Date.now() + hours * HOUR, receive: false };
}
