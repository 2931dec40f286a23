/*
 * Follows typed commands through runGmCommand to the call they end in: a server request, a toast
 * or a battle report. Those three are stubbed, so nothing is sent, shown or played, and the tests
 * read the recorded arguments. battleTest and studyCamera run for real, on the rows given to
 * useTables.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { BattleData } from '@/battle/BattleData';
import type { BattleInfo } from '@/battle/BattleInfo';
import { BattleRecordMgr } from '@/battle/BattleRecordMgr';
import { Invoke } from '@/core/services';
import '@/net/netHelper';
import { useTables } from '@/testing/tables';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { runGmCommand } from './gmCommands';

const request = vi.spyOn(Invoke.Net, 'request').mockReturnValue();
const toast = vi.spyOn(TooltipText, 'show').mockReturnValue();
const play = vi.spyOn(BattleRecordMgr, 'playReport').mockReturnValue();
beforeEach(() => {
  // Forgets the recorded calls but keeps the stubs, which are set up just once for the whole file.
  vi.clearAllMocks();
  vi.spyOn(console, 'error').mockReturnValue();
});

const type = (text: string): void => runGmCommand(text, { exSkill: '', ship: '', shipSkill: '', mapId: '' });

// In the first row the last 3 has no partner and is dropped. "attr" without a space after it
// misses the comparing rule and goes to the server as it stands, as the empty text does.
it.each([
  ['1 100 2 30 3', 'addPro', { type: 0, rewards: { 1: 100, 2: 30 } }],
  ['heros', 'addPro', { type: 3 }],
  ['pve 3', 'pveVdAll', { pveType: 3 }],
  ['tasks of today', 'setTask', {}],
  ['attr h1 h2', 'gmCmd', { cmd: 'attr h1' }],
  ['attr', 'gmCmd', { cmd: 'attr' }],
  ['', 'gmCmd', { cmd: '' }],
])('"%s" asks the server', (text, route, data) => {
  type(text);
  // The callback, a third argument, is left out of the comparison; the stub doesn't call it, so no
  // success toast follows.
  expect(request.mock.calls.map(([asked, given]) => [asked, given])).toEqual([[`game.debugHandler.${route}`, data]]);
});

it.each([
  ['pve one', '格式：pve 1'],
  ['battleRecord {', '解析战报失败'],
])('"%s" is refused', (text, words) => {
  type(text);
  expect([toast.mock.calls, request.mock.calls, play.mock.calls]).toEqual([[[words]], [], []]);
});

it('plays a pasted report, of forts on the test map', () => {
  type('battleRecord {"mapId":"10_3","result":[]}');
  type('battleRecord {"result":[]}');
  // One call for two commands: the second report has no mapId and is ignored.
  expect(play.mock.calls).toEqual([[{ mapId: '10000', result: [] }]]);
});

it('has an extra skill and a ship act when their cameras are studied', () => {
  const skills = ['exSkill', 'salvo'].map((action, i) => ({ id: 8 + i, action, attack_targe: 1 }));
  // With no hero rows the units have no skills of their own, so the steps come from the extra
  // skill (8) and the ship (9) alone.
  useTables({ C_skillActive: skills, hero: [] });
  runGmCommand('camera skill3 7', { exSkill: '4', ship: '2', shipSkill: 'salvo', mapId: '' });
  const [{ result }] = play.mock.lastCall as [BattleInfo];
  const { recordArr, exSkillDataArr1, shipData1 } = result[0];
  const steps = Object.values(recordArr!);
  expect([steps.find(({ exSkill }) => exSkill)?.exSkill?.skillId, exSkillDataArr1![0]!.heroId]).toEqual([8, 4]);
  expect(steps.find(({ shipSkill }) => shipSkill)?.shipSkill?.skillId).toBe(9);
  expect(shipData1).toMatchObject({ techId: 2, skillGroupIds: [9] });
  // studyCamera keeps the last ship type when the box is empty, so the 2 would otherwise last into
  // later commands.
  BattleData.import3dCameraTechId = 0;
});

it('has units try the skills that are asked for', () => {
  // Skill 9 has no row and the empty cells name none, which leaves 1, 2 and 3 for unit 7.
  useTables({
    hero: [{ id: 7, normalSkill: [1], activeSkill: [2, 9], passiveSkill1: [3], passiveSkill2: '', passiveSkill3: '' }],
    C_skillActive: [
      { id: 1, action: 'normalSkill', attack_targe: 2 },
      { id: 2, action: 'activeSkill', attack_targe: 1 },
      { id: 3, action: 'uniqueSkill', attack_targe: 1 },
    ],
  });
  const triedBy = (text: string): string[] => {
    type(text);
    const [{ result }] = play.mock.lastCall as [BattleInfo];
    const steps = Object.values(result[0].recordArr!).filter(({ skill }) => skill?.pos === 1);
    return steps.map(({ skill }) => `${skill!.skillId} on ${skill!.defHeroInfoArr.length}`);
  };
  // Skill 1 has target 2 and so hits the whole other side: five for "skill0 7", two for "battle 7
  // 7". "skill9" names no kind, so nothing is left to play; 5 is played although it has no row.
  const commands = ['skill0 7', 'skill2 7', 'camera skill9 7', 'battleSkill 7 5', 'battle 7 7'];
  expect(commands.map(triedBy)).toEqual([['1 on 5'], ['3 on 1'], [], ['5 on 1'], ['1 on 2', '2 on 1', '3 on 1']]);
});
