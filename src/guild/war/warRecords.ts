import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ofPlayer } from '@/net/loginData';
import type { GuildWarBattleRecord } from './GuildWarMap';

/** How many battles the player has read of, and in which season. */
const seen = ofPlayer({ season: 0, count: 0 });

/** In the order in which they were fought. */
export function warRecords(): GuildWarBattleRecord[] {
  const { recordBattleMap = {} } = Invoke.guildData.getGuildWarData() ?? {};
  return Object.keys(recordBattleMap)
    .sort((a, b) => Number(a) - Number(b))
    .map((key) => recordBattleMap[key]);
}

const season = (): number => Invoke.guildData.getGuildWarData()?.id ?? 0;

export const unseenRecords = (): number =>
  Math.max(0, warRecords().length - (seen.season === season() ? seen.count : 0));

export function sawRecords(): void {
  Object.assign(seen, { season: season(), count: warRecords().length });
  Invoke.Event.emit(Event.GUILD_WAR_RECORD_NUM);
}
