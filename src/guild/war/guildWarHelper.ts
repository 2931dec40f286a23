import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import { getOpenServerDay } from '@/net/openServer';

declare module '@/core/tables' {
  interface Tables {
    gvgConfig: { id: string; value: readonly number[] };
  }
}

/** The rules of the season's war on the map. */
export class guildWarHelper {
  static getGuildWarConfigureData(id: string): readonly number[] {
    return Invoke.Config.getRowAttr('gvgConfig', 'id', id, 'value') ?? [];
  }

  /** The running season. */
  static getGuildWarSeason(): { season_time1: number; season_time2: number; stageNum?: number } | null {
    const { seasonStartTimestamp = 0, seasonEndTimestamp = 0, id } = Invoke.guildData.getGuildWarData() ?? {};
    const now = Invoke.userData.getServerTime();
    if (now < seasonStartTimestamp || now >= seasonEndTimestamp) return null;
    const [unlockDay = 0] = guildWarHelper.getGuildWarConfigureData('gvg_unlock_serverDay');
    if (getOpenServerDay(Invoke.userData.getGameId()) < unlockDay) return null;
    return { season_time1: seasonStartTimestamp, season_time2: seasonEndTimestamp, stageNum: id };
  }

  /** Whole days, and the clock of the rest. */
  static getStrHHmmss(ms: number): [days: number, clock: string] {
    return [Math.floor(ms / DAY), TimeTool.getStrHHmmss(ms % DAY)];
  }
}
