/*
 * Checks that ids are split into a scene and the fields of its record, and that ids without a
 * known scene give null.
 */
import { expect, test } from 'vitest';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { parseMapId } from './parseMapId';

// Only the listed keys are compared, so a row may leave out flags. '102_3' lacks its second field,
// which is read as 0.
test.each([
  ['18', { battleScene: BATTLE_SCENE.GUILD_WAR, bPVE: false, bPVP: true }],
  ['11_3_7', { battleScene: BATTLE_SCENE.PVE_VIR, bPVE: true, bPVP: false, pveInfo: { pveSubType: 3, pveFloor: 7 } }],
  ['102_3', { pveInfo: { pveSubType: 3, pveFloor: 0 } }],
  ['1_12_2_0', { bPVE: false, mainInfo: { threadId: 12, id: 2, bSkip: false } }],
  ['1_12_2_true', { mainInfo: { threadId: 12, id: 2, bSkip: true } }],
  ['36_4_1', { tacticInfo: { floor: 4, bSkip: true } }],
  ['21_1_2_0_4_true', { huntInfo: { mapIndex: 1, eventIncId: 2, finalEventId: 0, eventId: 4, bSkip: true } }],
  ['517_9_30_2', { activityAssistance: { activityId: 9, sum: 30, wave: 2 } }],
])('%s names its battle', (mapId, expected) => {
  expect(parseMapId(mapId)).toMatchObject(expected);
});

// The scene is looked up by number, so 'MAIN' becomes NaN and finds nothing.
test.each(['', '0', '7777_1', 'MAIN', 'MAIN_1', null])('%j names none', (mapId) => {
  expect(parseMapId(mapId)).toBeNull();
});
