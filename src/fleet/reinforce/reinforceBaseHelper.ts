import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { battleDataHelper } from '@/player/battleDataHelper';
import { toUnitAttr } from '@/units/data/attributes';
import { bonusSource } from '@/units/data/bonusSources';
import type { AttrMap } from '@/units/data/HeroRecord';
import { strengthen } from '@/units/strengthen';
import { reinforceHelper } from './reinforceHelper';
import { ROBOT_ATTRS } from './reinforceTables';

declare module '@/core/tables' {
  interface Tables {
    /** A single row. */
    reinforce_Config: {
      id: number;
      /** [step, its highest level], rising. */
      lev: [number, number][];
      /** [step, the slots that are open from it on], rising. */
      empty: [number, number][];
    };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    reinforceCultivateData: CultivateData;
  }
}

/** What the player has developed of the reinforcements; features add their parts. */
export interface CultivateData {
  baseLevel?: number;
}

/** The robots in the four slots of the main line-up, by their kinds. */
export type SupportList = (number | null)[];

type Done = (reply: RouteResponse) => void;

const ROUTES = 'game.reinforceHandler.';
const SLOTS = 4;
const RATE = 10_000;

const config = (column: 'lev' | 'empty'): [number, number][] =>
  Invoke.Config.getRowAttr('reinforce_Config', 'id', 1, column) ?? [];

/** The first step whose number is high enough. */
const stepFor = (pairs: [number, number][], wanted: number): number | null =>
  pairs.find(([, reached]) => reached >= wanted)?.[0] ?? null;

/** The base of the supporting robots: its steps open the slots in which they fight. */
export class reinforceBaseHelper {
  // ---- Levels and steps

  static getBaseLevel(): number {
    return Invoke.userData.getUserInfo().reinforceCultivateData?.baseLevel ?? 0;
  }

  static getBaseStepByLv(level: number): number {
    return stepFor(config('lev'), level) ?? 1;
  }

  static isMaxBaseLv(level: number): boolean {
    return level >= (config('lev').at(-1)?.[1] ?? 0);
  }

  /** The last level of a step. */
  static getBaseMaxLvByStep(step: number): number {
    const steps = config('lev');
    const [first, last] = [steps[0], steps.at(-1)];
    if (!first || !last) return 1;
    if (step <= first[0]) return first[1];
    if (step >= last[0]) return last[1];
    return steps.find(([one]) => one === step)?.[1] ?? 1;
  }

  /** The level that the player works towards: the end of the step, or of the next one. */
  static getBaseMaxLvByLv(level: number): number {
    const step = reinforceBaseHelper.getBaseStepByLv(level);
    const top = reinforceBaseHelper.getBaseMaxLvByStep(step);
    return level === top ? reinforceBaseHelper.getBaseMaxLvByStep(step + 1) : top;
  }

  /** What the next level takes. */
  static getBaseUpConst(level: number): ItemAmount[] {
    return Invoke.Config.getRowAttr('reinforce_lev', 'lev', level + 1, 'cost', true, true) || [];
  }

  static baseLevelUp(done: Done): void {
    strengthen(`${ROUTES}baseLevelUp`, {}, done);
  }

  // ---- Slots

  static getEmptyByStep(step: number): number {
    return config('empty').find(([one]) => one === step)?.[1] ?? 1;
  }

  /** The step that opens a slot from 1 to 4. */
  static getStepUnlockEmpty(slot: number): number | null {
    return stepFor(config('empty'), slot);
  }

  static isUnlockByEmpty(slot: number): boolean {
    const step = reinforceBaseHelper.getBaseStepByLv(reinforceBaseHelper.getBaseLevel());
    return step >= (reinforceBaseHelper.getStepUnlockEmpty(slot) ?? 0);
  }

  /** The robots that support the first team of the main line. */
  static getSupportList(): SupportList {
    const [queue] = battleDataHelper.getBattleData({ mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.MAIN });
    return Array.from({ length: SLOTS }, (_, i) => queue?.reinforceIdList?.[i] || null);
  }

  /** Whether a robot waits for the open, empty slot with the index. */
  static isEnableAddBasePos(index: number): boolean {
    if (!reinforceBaseHelper.isUnlockByEmpty(index + 1)) return false;
    const placed = reinforceBaseHelper.getSupportList();
    const robots = Object.values(Invoke.bagData.getBagData().reinforceMap ?? {});
    return !placed[index] && robots.some(({ reinforceId }) => !placed.includes(reinforceId));
  }

  static setReinforceOrder(data: { reinforceIdList: SupportList }, done?: Done): void {
    askOr(`${ROUTES}setReinforceOrder`, data, done);
  }

  // ---- What it brings

  static getConvertByBaseLv(level: number): number {
    return levelRow(level)?.reinforce_convert || 0;
  }

  static getHeroConvertByBaseLv(level: number): number {
    return levelRow(level)?.hero_convert || 0;
  }

  /** What the base has of its own, and its share of what all robots have. */
  static getBaseAttr(): AttrMap {
    const level = reinforceBaseHelper.getBaseLevel();
    const row = levelRow(level);
    if (!row) return {};
    const own = ownAttr(row);
    const robots = reinforceHelper.getAllReinforceAttrSum();
    const share = reinforceBaseHelper.getConvertByBaseLv(level) / RATE;
    return Object.fromEntries(ROBOT_ATTRS.map((key) => [key, own[key] + robots[key] * share]));
  }

  /** What all units gain, as tables name it. */
  static getHeroConvertAttr(): AttrMap {
    const rate = reinforceBaseHelper.getHeroConvertByBaseLv(reinforceBaseHelper.getBaseLevel());
    return { atk_per: rate, def_per: rate, hp_max_per: rate };
  }
}

function levelRow(level: number): RowOf<'reinforce_lev'> | null {
  const { Config } = Invoke;
  return Config.get('reinforce_lev') ? Config.getRowInfo('reinforce_lev', 'lev', level, true) : null;
}

/** The attributes of a level of the base, without the robots. */
export function ownAttr(row: RowOf<'reinforce_lev'>): AttrMap {
  const extra = row.value?.[0] ?? {};
  return Object.fromEntries(ROBOT_ATTRS.map((key) => [key, (extra[key] ?? 0) + (row[key] || 0)]));
}

bonusSource('heroAttr', () => toUnitAttr(reinforceBaseHelper.getHeroConvertAttr()), 'all');
