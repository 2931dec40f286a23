/*
 * Holds the teams known to the client and the id of the player's own. setData replaces everything,
 * while a push of on_pve_hunt_team_change goes through setChangeData, which merges it, removes the
 * emptied entries and only then emits HUNT_TEAM, so listeners find the finished state.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke, provide } from '@/core/services';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer } from '@/net/loginData';
import { mergeData } from '@/net/mergeData';
import type { HuntTeam } from './huntRecords';

declare module '@/core/services' {
  interface Services {
    huntTeamData: HuntTeamData;
  }
}

export interface HuntTeams {
  teamMap: Record<string, HuntTeam>;
  /** 0 for a player without a team. */
  selfTeamIncId: number;
}

/** The teams that hunt the leaders of the maps. */
class HuntTeamData {
  private data: HuntTeams = { teamMap: {}, selfTeamIncId: 0 };

  getTeamData(): HuntTeams {
    return this.data;
  }

  getSelfTeamIncId(): number {
    return this.data.selfTeamIncId;
  }

  setData(teams: Partial<HuntTeams>): void {
    // Fields that are missing fall back to the defaults, so no old team survives. Unlike
    // setChangeData this emits nothing.
    this.data = { teamMap: {}, selfTeamIncId: 0, ...teams };
  }

  setChangeData(delta: Partial<HuntTeams>): void {
    mergeData(this.data, delta);
    dropEmpty(this.data);
    Invoke.Event.emit(EventKeyEnum.HUNT_TEAM);
  }
}

/** Who has left is told of as nobody. */
function dropEmpty(tree: object): void {
  for (const [key, value] of Object.entries(tree)) {
    // Only null and undefined go: {a: null, b: {c: null}} becomes {b: {}}, and a selfTeamIncId of
    // 0 stays.
    if (value === null || value === undefined) delete tree[key as never];
    else if (typeof value === 'object') dropEmpty(value);
  }
}

provide('huntTeamData', () => ofPlayer(new HuntTeamData()));
connectorHelper.on('on_pve_hunt_team_change', (delta: Partial<HuntTeams>) => Invoke.huntTeamData.setChangeData(delta));
