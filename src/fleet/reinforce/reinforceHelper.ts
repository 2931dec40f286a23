/*
 * Tells which robots the player has, what they cost and how strong they are. It keeps no state:
 * each answer is worked out from the bag's `reinforceMap` and the config tables. The hints combine
 * ownership, stars and cost, while power and attack join the rows of star and level and scale them
 * by the industry. `create` and `upStar` only send requests and leave the bag as it is.
 */
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/bag/BagManager';
import type { ReinforceRecord } from '@/bag/bagData';
import type { ItemAmount } from '@/bag/ItemAmount';
import type { RowOf } from '@/core/tables';
import { ask } from '@/net/ask';
import { ROBOT_ATTRS, type RobotAttrs, type RobotStarRow } from './reinforceTables';

/** A kind of robot as line-ups offer it. */
export interface ReinforceEntry {
  id: number;
  /** Whether the player has it. */
  unlock: boolean;
  /**
   * For a kind that the player lacks, the power it would have at star 0 and level 1.
   */
  power: number;
}

interface Robot {
  id: number;
  star: number;
  level: number;
}

/** The robot does not profit from the industry. */
const ON_ITS_OWN = 2;
/**
 * Rates in the tables are ten-thousandths, so 2500 means a quarter.
 */
const WHOLE = 10_000;

/** The reinforcement robots, of which a player has at most one of each kind. */
export class reinforceHelper {
  static getRobot(reinforceId: number): ReinforceRecord | null {
    // Searched by value, because the keys of the map are not the bare ids.
    const robots = Object.values(Invoke.bagData.getBagData().reinforceMap ?? {});
    return robots.find((robot) => robot.reinforceId === reinforceId) ?? null;
  }

  static isGetByReinforceId(reinforceId: number): boolean {
    return Invoke.bagData.isExistReinforceId(reinforceId);
  }

  /** The name of a robot's skeleton, and how large it is shown. */
  static getSpineById(reinforceId: number): string {
    // An empty name falls back to the id as well, not only a missing one.
    return Invoke.Config.getRowAttr('hero', 'id', reinforceId, 'spineBones', true, true) || String(reinforceId);
  }

  static getModelScaleById(reinforceId: number): number {
    return Invoke.Config.getRowAttr('hero', 'id', reinforceId, 'model_scale', true, true) || 1;
  }

  /** 0 for robots that the player lacks. */
  static getStarByReinforceId(reinforceId: number): number {
    return reinforceHelper.getRobot(reinforceId)?.star ?? 0;
  }

  static getMaxStarById(reinforceId: number): number {
    return Invoke.Config.getRowAttr('reinforce_robot_make', 'id', reinforceId, 'max_star') ?? 0;
  }

  /**
   * Null when the table has no row for this star, which callers have to expect.
   */
  static getReinforceStarRow(reinforceId: number, star: number): RobotStarRow | null {
    const query = { key: 'id', value: reinforceId, key2: 'star', value2: star, isAllowRowNull: true } as const;
    return Invoke.Config.getRow('reinforce_robot_star', query)?.getInfo() ?? null;
  }

  /** The attributes of all robots together. */
  static getAllReinforceAttrSum(): RobotAttrs {
    const sum = { add_hp: 0, add_atk: 0, add_def: 0 };
    for (const { reinforceId, star } of Object.values(Invoke.bagData.getBagData().reinforceMap ?? {})) {
      const row = reinforceHelper.getReinforceStarRow(reinforceId, star);
      // A robot without a row for its star counts as zero instead of spoiling the sum.
      for (const key of ROBOT_ATTRS) sum[key] += row?.[key] ?? 0;
    }
    return sum;
  }

  // ---- Making robots and raising their stars

  /** What making the robot takes, and each star after that. */
  static getCost(reinforceId: number): ItemAmount[] {
    return Invoke.Config.getRowAttr('reinforce_robot_make', 'id', reinforceId, 'cost') || [];
  }

  /** Whether the player can make the robot now. */
  static getRedCreate(reinforceId: number): boolean {
    return !reinforceHelper.isGetByReinforceId(reinforceId) && isAffordable(reinforceId);
  }

  /** Whether the player's robot can get a star now. */
  static getRedUpStar(reinforceId: number): boolean {
    const robot = reinforceHelper.getRobot(reinforceId);
    // With a maximum of 5, a robot at 4 qualifies and one at 5 doesn't. A kind without a maximum
    // counts as 0 and never qualifies.
    return robot !== null && robot.star < reinforceHelper.getMaxStarById(reinforceId) && isAffordable(reinforceId);
  }

  static create(data: { reinforceId: number }, done: () => void): void {
    ask('game.reinforceHandler.create', data, done);
  }

  static upStar(data: { reinforceId: number }, done: () => void): void {
    ask('game.reinforceHandler.upStar', data, done);
  }

  // ---- In line-ups and battles

  static getReinforceList(): ReinforceEntry[] {
    return Invoke.Config.getRowInfos('reinforce_robot_make').map(({ id }) => {
      // The defaults apply to robots that the player lacks, so that line-ups can still show a
      // power.
      const { star = 0, level = 1 } = reinforceHelper.getRobot(id) ?? {};
      return {
        id,
        unlock: reinforceHelper.isGetByReinforceId(id),
        power: reinforceHelper.getPower({ id, star, level }),
      };
    });
  }

  static getIndustryLevel(): number {
    return Invoke.userData.getUserInfo().reinforceData?.level ?? 0;
  }

  static getWreinforce_levData(level: number): { nowData: RowOf<'reinforce_lev'> | null } {
    return { nowData: Invoke.Config.getRowInfo('reinforce_lev', 'lev', level, true) };
  }

  static getPower(robot: Robot): number {
    const { atStar, atLevel } = rowsOf(robot);
    // Rounded down once, after scaling: scores of 100 and 50 at a rate of 1.25 give 187.5, thus
    // 187.
    return Math.floor(((atStar?.score ?? 0) + (atLevel?.score ?? 0)) * industryRate(robot.id));
  }

  static getAttack(robot: Robot): number {
    const { atStar, atLevel } = rowsOf(robot);
    const own = Invoke.Config.getRowAttr('heroGrow', 'heroID', robot.id, 'atk', true) ?? 0;
    // The unit's own attack stays outside the industry's rate: 40 + (100 + 50) * 1.25 = 227.5,
    // thus 227.
    return Math.floor(own + ((atStar?.base_harm ?? 0) + (atLevel?.add_dam ?? 0)) * industryRate(robot.id));
  }
}

function isAffordable(reinforceId: number): boolean {
  const cost = reinforceHelper.getCost(reinforceId);
  // An empty cost means that the table names no price, not that the robot is free; without this
  // check it would raise a hint.
  return cost.length > 0 && Invoke.Bag.isHaveNeed(cost);
}

/**
 * Either row may be missing, for instance at a star beyond the table, so callers put 0 in its
 * place.
 */
function rowsOf({ id, star, level }: Robot) {
  const { Config } = Invoke;
  const row = { key: 'id', value: id, isAllowRowNull: true } as const;
  return {
    atStar: Config.getRow('reinforce_robot_star', { ...row, key2: 'star', value2: star })?.getInfo(),
    atLevel: Config.getRow('reinforce_robot_lev', { ...row, key2: 'lev', value2: level })?.getInfo(),
  };
}

/**
 * A factor, never below 1 unless the table has a negative rate: `dam_up_per` 2500 gives 1.25, and
 * a level without a row gives 1.
 */
function industryRate(id: number): number {
  if (Invoke.Config.getRowAttr('reinforce_robot_make', 'id', id, 'inherit', true, true) === ON_ITS_OWN) return 1;
  const { nowData } = reinforceHelper.getWreinforce_levData(reinforceHelper.getIndustryLevel());
  return 1 + (nowData?.dam_up_per ?? 0) / WHOLE;
}
