import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/player/bag/bagData';
import type { RowOf } from '@/core/tables';
import type { ReinforceRecord } from '@/player/bag/bagData';
import './reinforceTables';

/** A kind of robot as line-ups offer it. */
export interface ReinforceEntry {
  id: number;
  /** Whether the player has it. */
  unlock: boolean;
  power: number;
}

interface Robot {
  id: number;
  star: number;
  level: number;
}

/** The robot does not profit from the industry. */
const ON_ITS_OWN = 2;
const WHOLE = 10_000;

/** The reinforcement robots, of which a player has at most one of each kind. */
export class reinforceHelper {
  static getRobot(reinforceId: number): ReinforceRecord | null {
    const robots = Object.values(Invoke.bagData.getBagData().reinforceMap ?? {});
    return robots.find((robot) => robot.reinforceId === reinforceId) ?? null;
  }

  static getReinforceList(): ReinforceEntry[] {
    return Invoke.Config.getRowInfos('reinforce_robot_make').map(({ id }) => {
      const { star = 0, level = 1 } = reinforceHelper.getRobot(id) ?? {};
      return {
        id,
        unlock: Invoke.bagData.isExistReinforceId(id),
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
    return Math.floor(((atStar?.score ?? 0) + (atLevel?.score ?? 0)) * industryRate(robot.id));
  }

  static getAttack(robot: Robot): number {
    const { atStar, atLevel } = rowsOf(robot);
    const own = Invoke.Config.getRowAttr('heroGrow', 'heroID', robot.id, 'atk', true) ?? 0;
    return Math.floor(own + ((atStar?.base_harm ?? 0) + (atLevel?.add_dam ?? 0)) * industryRate(robot.id));
  }
}

function rowsOf({ id, star, level }: Robot) {
  const { Config } = Invoke;
  const row = { key: 'id', value: id, isAllowRowNull: true } as const;
  return {
    atStar: Config.getRow('reinforce_robot_star', { ...row, key2: 'star', value2: star })?.getInfo(),
    atLevel: Config.getRow('reinforce_robot_lev', { ...row, key2: 'lev', value2: level })?.getInfo(),
  };
}

function industryRate(id: number): number {
  if (Invoke.Config.getRowAttr('reinforce_robot_make', 'id', id, 'inherit', true, true) === ON_ITS_OWN) return 1;
  const { nowData } = reinforceHelper.getWreinforce_levData(reinforceHelper.getIndustryLevel());
  return 1 + (nowData?.dam_up_per ?? 0) / WHOLE;
}
