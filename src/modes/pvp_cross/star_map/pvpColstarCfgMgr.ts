import { clamp } from 'es-toolkit';
import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { type Vec2, type Vec3, view } from '@/engine';
import { UnlockManager } from '@/player/UnlockManager';

/** The x and y of the start, of two points that bend the way, and of the end. */
export type StarPath = readonly number[];

declare module '@/core/tables' {
  interface Tables {
    /** The settings of the star-map war. */
    colstarConfig: { id: string; value: readonly (number | ItemAmount)[] };
    /** The points of the map, each with those that ways lead to. */
    colstarMap: {
      strongpoint_id: number;
      name: string;
      icon: string;
      player_limit: number;
      connect: readonly { id: number }[];
      /** What holding it brings a camp in an hour. */
      score: number;
    };
    /** The way between two points, from the smaller id to the larger. */
    colstarMapAni: { from_id: number; to_id: number; path: StarPath };
    /** A camp has the id of the point that is its home. */
    colstarCamp: { id: number; force: number; name: string };
    /** What turns up on points; `type` 1 is a shop. */
    colstarRandomreward: { id: number; type: number; reward: readonly ItemAmount[] };
  }
}

const FEATURE = 208;
/** The map is a square around its middle. */
export const MAP_SIZE = 1900;
const SHOP = 1;

const PLACES: Readonly<Record<number, readonly [x: number, y: number]>> = {
  1001: [-498.007, 725.961],
  1002: [683.572, 638.746],
  1003: [-594.654, -698.243],
  1004: [640.775, -672.978],
  2001: [-727.668, 402.634],
  2002: [-466.586, 394.53],
  2003: [-212.127, 583.971],
  2004: [42.87, 680.391],
  2005: [323.11, 612.123],
  2006: [431.772, 426.386],
  2007: [610.453, 279.118],
  2008: [703.751, 32.291],
  2009: [723.455, -273.863],
  2010: [444.712, -323.258],
  2011: [290.232, -547.521],
  2012: [107.637, -704.95],
  2013: [-262.594, -644.478],
  2014: [-398.306, -441.991],
  2015: [-675.568, -243.669],
  2016: [-735.259, 58.284],
  2017: [-569.908, 226.765],
  2018: [-332.517, 236.566],
  2019: [-481.031, 33.946],
  2020: [-414.579, -241.446],
  2021: [-100.439, -499.106],
  2022: [124.115, -403.228],
  2023: [294.26, -215.023],
  2024: [537.207, -88.631],
  2025: [345.149, 10.398],
  2026: [267.074, 311.583],
  2027: [108.236, 511.813],
  2028: [-101.627, 419.485],
  2029: [-83.636, 235.955],
  2030: [132.409, 137.28],
  2031: [102.969, -69.654],
  2032: [-66.774, -241.156],
  2033: [-284.334, -72.617],
  2034: [-96.927, 37.326],
};

/** What the tables say of the star-map war. */
export class pvpColstarCfgMgr {
  static isUnlock = (): boolean => UnlockManager.getInstance().isUnlockByCfgId(FEATURE);

  // ---- The map

  static getPointPosMap = (): typeof PLACES => PLACES;

  static getPointPos(pointId: number, scale = 1): Vec3 {
    const [x, y] = PLACES[pointId] ?? [0, 0];
    return { x: x * scale, y: y * scale, z: 0 };
  }

  /** Where the map has to lie for the point to be in the middle of the window, as far as its edges allow. */
  static pointToContentPos(pointId: number): Vec2 {
    const { x, y } = pvpColstarCfgMgr.getPointPos(pointId);
    const [right, top] = [(MAP_SIZE - view.width) / 2, (MAP_SIZE - view.height) / 2];
    return { x: clamp(-x, -right, right), y: clamp(-y, -top, top) };
  }

  static getAllPointIds = (): number[] =>
    Invoke.Config.getRowInfos('colstarMap').map(({ strongpoint_id }) => strongpoint_id);

  static getPointName = (pointId: number): string =>
    Invoke.Config.getRowAttr('colstarMap', 'strongpoint_id', pointId, 'name') ?? '';

  static getPointPlayerLimit = (pointId: number): number =>
    Invoke.Config.getRowAttr('colstarMap', 'strongpoint_id', pointId, 'player_limit') ?? 0;

  static getPointConnect = (pointId: number): readonly { id: number }[] =>
    Invoke.Config.getRowAttr('colstarMap', 'strongpoint_id', pointId, 'connect') ?? [];

  static isConnected = (from: number, to: number): boolean =>
    pvpColstarCfgMgr.getPointConnect(from).some(({ id }) => id === to);

  /** The way as one goes it; none between points that aren't linked. */
  static getPath(from: number, to: number): StarPath | null {
    const ends = [Math.min(from, to), Math.max(from, to)] as const;
    const path = Invoke.Config.getRowAttrByKey2('colstarMapAni', 'from_id', ends[0], 'to_id', ends[1], 'path', true);
    if (!path || from < to) return path;
    const [x0, y0, x1, y1, x2, y2, x3, y3] = path as [number, number, number, number, number, number, number, number];
    return [x3, y3, x2, y2, x1, y1, x0, y0];
  }

  // ---- Camps

  static isCamp = (id: number): boolean => Boolean(Invoke.Config.getRowInfo('colstarCamp', 'id', id, true));

  static getCampForce = (campId: number | undefined): number =>
    campId ? (Invoke.Config.getRowAttr('colstarCamp', 'id', campId, 'force') ?? 0) : 0;

  static getCampName = (campId: number | undefined): string | 0 =>
    campId ? (Invoke.Config.getRowAttr('colstarCamp', 'id', campId, 'name') ?? 0) : 0;

  // ---- Settings

  static getAtkTokenId = (): number => setting('atk_token_id');
  static getAtkTokenIdUse = (): number => setting('atk_token_num');
  static getAtkTokenLimit = (): number => setting('atk_token');
  /** In seconds. */
  static getAtkTokenTime = (): number => setting('atk_token_time');

  static getMoveTokenId = (): number => setting('move_token_id');
  static getMoveTokenIdUse = (): number => setting('move_token_num');
  static getMoveTokenLimit = (): number => setting('move_token');
  static getMoveTokenTime = (): number => setting('move_token_time');

  /** The hours of a day in which the camps fight: the first, and the one at which it ends. */
  static getBattleTime = (): readonly [from: number, to: number] => [setting('war_time'), setting('war_time', 1)];

  /** The days of a month on which the war begins and ends, both included. */
  static getBattleDays = (): readonly [first: number, last: number] => [
    setting('cross_month_beginDay'),
    setting('cross_month_endrDay'),
  ];

  /** Of the player's, for the way in. */
  static getNeededLevel = (): number => setting('colstar_rolelv');

  static getTeamTotal = (): number => setting('team_num');

  static getTaskShowRewardId = (): number => setting('show_reward');

  // ---- What turns up on points

  static isShopByRandomrewardId = (id: number): boolean =>
    Invoke.Config.getRowAttr('colstarRandomreward', 'id', id, 'type') === SHOP;

  static getRandomreward = (id: number): ItemAmount | undefined =>
    pvpColstarCfgMgr.isShopByRandomrewardId(id)
      ? undefined
      : Invoke.Config.getRowAttr('colstarRandomreward', 'id', id, 'reward')?.[0];
}

export const setting = (id: string, place = 0): number =>
  Number(Invoke.Config.getRowAttr('colstarConfig', 'id', id, 'value')?.[place] ?? 0);
