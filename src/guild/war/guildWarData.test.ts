/*
 * Checks what guildData derives from the raw war map: the guild's cells and best point, where
 * teams stand, guild colours and entrusted teams. The same small map with two guilds is set up
 * anew for each test, because some tests merge changes into it.
 */
import { beforeEach, expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import '../core/guildData';
import type { GuildRecord } from '../core/GuildRecord';
import { GarrisonAction, type GuildWarGarrison } from './GuildWarMap';

const ME = 5;
const MATE = 6;
const OWN = 9;
const RIVAL = 4;

/**
 * Belongs to the player's guild unless told otherwise. Without an action a team still counts as
 * placed, like team 1 at 8-8.
 */
const team = (userId: number, index: number, action?: GarrisonAction, guildId = OWN): GuildWarGarrison => ({
  guildId,
  userId,
  index,
  action,
});

beforeEach(() => {
  // Pairs of type and level: the big type 7 has level 6.
  const kinds = [
    [1, 0],
    [3, 2],
    [7, 6],
  ] as const;
  useTables({
    gvgStrategic: kinds.map(([id, lv]) => ({ id, lv })),
    gvgMap: [
      [1, 1, 1],
      [2, 1, 3],
      [3, 3, 7],
      [4, 3, 7],
      [4, 4, 7],
      [3, 4, 7],
      [8, 8, 3],
    ].map(([id_x, id_y, strategic_type]) => ({ id_x, id_y, strategic_type })),
  });
  Invoke.userData.getUserInfo().userId = ME;
  Invoke.guildData.setData({ guildId: OWN, userMap: {} } as unknown as GuildRecord);
  Invoke.guildData.setGuildWarData({
    status: 31,
    mapDataMap: {
      guildIdArr: [RIVAL, OWN],
      garrisonCountMap: { [ME]: { 1: 2 } },
      map: {
        '1-1': { guildId: OWN },
        '3-3': {
          guildId: OWN,
          defGarrisonMap: { 0: team(ME, 0, GarrisonAction.idle), 1: team(MATE, 0, GarrisonAction.committed) },
        },
        '8-8': { guildId: RIVAL, atkGarrisonMap: { 0: team(ME, 1) }, defGarrisonMap: { 0: team(7, 2, 0, RIVAL) } },
      },
    },
  });
});

test('a big point counts with all its cells, and is the best that the guild holds', () => {
  // The map data names only 3-3, yet the three other cells of the big point are listed too.
  expect(Invoke.guildData.getGuildWarMapArr()).toEqual([
    ['1', '1'],
    ['3', '3'],
    ['4', '3'],
    ['4', '4'],
    ['3', '4'],
  ]);
  expect(Invoke.guildData.getGvgMapTopData()).toMatchObject({ id_x: 3, id_y: 3, lv: 6 });
});

test('teams are told apart by what they do, and follow every change of the map', () => {
  const { guildData } = Invoke;
  expect(guildData.getGuildWarTeamData1(1)?.data.data).toEqual({ id_x: '8', id_y: '8' });
  // Team 0 is idle at 3-3, so the first lookup passes it over and the second finds it.
  expect([guildData.getGuildWarTeamData1(0), guildData.getGuildWarTeamData2(0)?.num]).toEqual([undefined, 1]);
  expect(guildData.getGuildWarOtherTeamData1(MATE, 0)?.num).toBe(1);
  expect(guildData.getGuildWarOtherTeamsData()[RIVAL][7][2]).toMatchObject({ guildId: RIVAL });
  // These numbers come from garrisonCountMap, not from the places; team 0 has no entry there and
  // gives 0.
  expect([guildData.getGuildWarTeamData(1), guildData.getGuildWarTeamData(0)]).toEqual([2, 0]);

  // The same team now appears at both 8-8 and 1-1, which raises num to 2.
  guildData.mergeGuildWarData({ mapDataMap: { map: { '1-1': { atkGarrisonMap: { 0: team(ME, 1) } } } } });
  expect(guildData.getGuildWarTeamData1(1)?.num).toBe(2);
  guildData.setGuildWarOtherTeamData(ME, { index: 0, data: { id_x: '2', id_y: '1' } });
  expect(guildData.getGuildWarTeamData1(0)?.data.data).toEqual({ id_x: '2', id_y: '1' });
  // A merge without mapDataMap drops the map, and with it what was derived from it.
  guildData.mergeGuildWarData({});
  expect([guildData.getGuildWarTeamData1(1), guildData.getGuildWarMapArr()]).toEqual([undefined, null]);
});

test('every guild on the map has a colour, also before any screen asked for them', () => {
  // The player's guild gets 1 although guildIdArr lists it second.
  expect(Invoke.guildData.getGuildWarColorData()).toEqual({ [OWN]: 1, [RIVAL]: 2 });
});

test('a team stays with the commanders until the time after its recall is over', () => {
  const now = Invoke.userData.getServerTime();
  // An entry of 0 means entrusted, and a later time means recalled but not yet free. A past time,
  // -1 and a missing entry all mean neither.
  Invoke.guildData.setChangeData({ guildGVGData: { entrustMap: { [ME]: [0, now + 9_000, now - 1, -1] } } });
  expect([0, 1, 2, 3, 4].map((index) => Invoke.guildData.getGuildWarEntrust(index))).toEqual([
    { flag: true, time: 0 },
    { flag: false, time: now + 9_000 },
    ...Array(3).fill({ flag: false, time: 0 }),
  ]);
});
