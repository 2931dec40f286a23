import { BATTLE_SCENE } from '@/battle/BattleGNS';
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import { type ModeState, modeStates } from '@/modes/pve/hub/timedModes';
import { ofPlayer, onLoginData } from '@/net/loginData';
import { mergeData } from '@/net/mergeData';

declare module '@/core/tables' {
  interface Tables {
    /** The settings of the star-map war. */
    colstarConfig: { id: string; value: readonly number[] };
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    colstarData: ColstarData;
  }
}

/** The war's state as the server sends it; the mode adds what it reads. */
export interface ColstarData {
  mapDataMap?: {
    /** By camp: the game servers that fight for it. */
    matchDataMap?: Record<string, { gameIds: readonly number[] }>;
  };
}

const ENDS = ['5_colstar_59', '5_colstar_60', '5_colstar_61'] as const;
const BEGINS = ['5_colstar_56', '5_colstar_57', '5_colstar_58'] as const;

/** The star-map war, in which servers fight over the points of a map for some days of each month. */
@ofPlayer
export class pvpColstarData {
  private static data: ColstarData = {};

  static mergeData(delta: ColstarData): void {
    mergeData(pvpColstarData.data, delta);
  }

  /** The camp of the player's server; nothing while it has none. */
  static getSelfMatchCampId(): string | undefined {
    const gameId = Invoke.userData.getGameId();
    const camps = Object.entries(pvpColstarData.data.mapDataMap?.matchDataMap ?? {});
    return camps.find(([, { gameIds }]) => gameIds.includes(gameId))?.[0];
  }
}

const dayOf = (id: string): number => Invoke.Config.getRowAttr('colstarConfig', 'id', id, 'value')?.[0] ?? 1;

/** The end of this month's fighting days, or the beginning of the next ones. */
function warTime(): ModeState {
  const [first, last] = [dayOf('cross_month_beginDay'), dayOf('cross_month_endrDay')];
  const today = Invoke.userData.getServerRefreshMoment().date();
  const month = today > last ? TimeTool.getNextMonthServerRefreshTime() : TimeTool.getLastMonthServerRefreshTime();
  const isFought = first <= today && today <= last;
  return { until: month + (isFought ? last : first - 1) * DAY, timeKeys: isFought ? ENDS : BEGINS };
}

modeStates[BATTLE_SCENE.PVP_COLSTAR] = () =>
  pvpColstarData.getSelfMatchCampId() ? warTime() : { refusal: 'colstar_open_time' };

onLoginData('colstarData', pvpColstarData.mergeData);
