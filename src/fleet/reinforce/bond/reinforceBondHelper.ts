/*
 * Joins the table of bonds with the player's saved states to tell what a bond adds, whether it can
 * be activated or raised, and when a reminder is due. The methods read both sources at each call
 * and store nothing. Both requests run through develop, which calls the caller back and then
 * renews the reminder of the tab. Loading the module registers the bonus of the active bonds,
 * while the reminders need a call of registerReminder.
 */
import '@/core/ConfigManager';
import { groupBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { mergeAttr, toUnitAttr } from '@/units/data/attributes';
import { bonusSource } from '@/units/data/bonusSources';
import type { AttrMap } from '@/units/data/HeroRecord';
import { strengthen } from '@/units/strengthen';
import { reinforceHelper } from '../reinforceHelper';
import { BOND_BONUSES } from '../reinforceTables';

declare module '../reinforceBaseHelper' {
  interface CultivateData {
    /** By bond. */
    teamDataMap?: Record<string, Partial<ReinforceTeamState>>;
  }
}

/** Two kinds of robots that add to all units once the player has both. */
export interface ReinforceFetter {
  team: number;
  ids: number[];
  /** A text key. */
  team_name: string;
}

export interface ReinforceTeamState {
  bActive: number | boolean;
  level: number;
}

type Done = (reply: RouteResponse) => void;

const ROUTES = 'game.reinforceHandler.';
const BONDS = 170;

/**
 * A player without saved bonds gives an empty map, so the callers can index and loop over it
 * without a check.
 */
const states = () => Invoke.userData.getUserInfo().reinforceCultivateData?.teamDataMap ?? {};

/** The bonds between reinforcement robots. */
export class reinforceBondHelper {
  static getReinforceFetter(): ReinforceFetter[] {
    // The table has a row for each robot of a bond: rows with team 1 and ids 5 and 6 become one
    // bond with ids [5, 6]. The keys of the groups are strings, hence the conversion back to
    // numbers below.
    const byBond = groupBy(Invoke.Config.getRowInfos('reinforce_team'), ({ team }) => Number(team));
    return Object.entries(byBond)
      .map(([team, rows]) => ({
        team: Number(team),
        ids: rows.map(({ id }) => id),
        team_name: rows[0].team_name,
      }))
      .sort((a, b) => a.team - b.team);
  }

  static getReinforceTeamById(team: number): ReinforceTeamState {
    // A bond without a saved state counts as inactive at level 0.
    const { bActive = 0, level = 0 } = states()[team] ?? {};
    return { bActive, level };
  }

  /** What a bond adds to all units at a level, as the tables have it. */
  static getAttrAt(team: number | string, level: number): AttrMap {
    const query = { key: 'team', value: team, key2: 'star', value2: level, isAllowRowNull: true } as const;
    // A level that has no row adds nothing.
    return Invoke.Config.getRow('reinforce_team_star', query)?.getObj(BOND_BONUSES) ?? {};
  }

  /** The same of all active bonds together. */
  static getAddAttr(): AttrMap {
    const sum: AttrMap = {};
    for (const [team, { bActive, level = 0 }] of Object.entries(states())) {
      // The flag decides and not the level: an active bond at level 0 already adds its first
      // bonus, an inactive one is skipped.
      if (bActive) mergeAttr(sum, reinforceBondHelper.getAttrAt(team, level));
    }
    return sum;
  }

  /** Whether the player can activate the bond or raise it. */
  static isEnable({ team, ids }: ReinforceFetter): boolean {
    const pair = ids.slice(0, 2);
    if (!pair.every(reinforceHelper.isGetByReinforceId)) return false;
    const { bActive, level } = reinforceBondHelper.getReinforceTeamById(team);
    // Activation needs both robots but no particular stars.
    if (!bActive) return true;
    // Both robots need more stars than the bond has levels. At level 2, stars 3 and 4 allow the
    // raise, while 3 and 2 do not.
    return (
      level < reinforceBondHelper.getTopLevel(ids) &&
      pair.every((id) => reinforceHelper.getStarByReinforceId(id) > level)
    );
  }

  /**
   * The highest star of the first robot is the limit for the whole bond; a bond without robots has
   * the limit 0.
   */
  static getTopLevel([first]: readonly number[]): number {
    return first === undefined ? 0 : reinforceHelper.getMaxStarById(first);
  }

  static teamActive(data: { team: number }, done?: Done): void {
    develop('teamActive', data, done);
  }

  static teamLevelUp(data: { team: number }, done?: Done): void {
    develop('teamLevelUp', data, done);
  }

  static registerReminder(): void {
    // A function and not a value, so that the unlock is checked at each reminder and not once at
    // registration.
    const isOpen = (): boolean => UnlockManager.getInstance().isUnlockByCfgId(BONDS);
    ReminderProxy.registerCommand(
      Red.REINFORCEFETTERITEM,
      (bond: ReinforceFetter) => isOpen() && reinforceBondHelper.isEnable(bond),
    );
    // isEnable is passed on without its class, which works because it calls its neighbours through
    // reinforceBondHelper and not through this.
    ReminderProxy.registerCommand(
      Red.REINFORCEFETTERTAB,
      () => isOpen() && reinforceBondHelper.getReinforceFetter().some(reinforceBondHelper.isEnable),
    );
  }
}

function develop(action: string, data: { team: number }, done?: Done): void {
  strengthen(ROUTES + action, data, (reply) => {
    // The caller comes first, so its redraw is started before the reminder of the tab changes.
    done?.(reply);
    ReminderProxy.changeValue(Red.REINFORCEFETTERTAB);
  });
}

// Hands over a function, so the sum can follow the states of the moment instead of those at
// loading.
bonusSource('reinforceAttr', () => toUnitAttr(reinforceBondHelper.getAddAttr()), 'all');
