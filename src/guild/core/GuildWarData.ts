import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { mergeData } from '@/net/mergeData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';

declare module '@/net/loginData' {
  interface LoginData {
    gvgData: GuildWarRecord;
    newGVGData: GuildMatchWarRecord;
  }
}

/** The season's war on the map; without keys while there is none. */
export interface GuildWarRecord {
  /** The stage of the season. */
  status?: number;
  /** The season's number. */
  id?: number;
  seasonStartTimestamp?: number;
  seasonEndTimestamp?: number;
  /** The cells by "<x>-<y>". */
  mapDataMap?: { map?: Record<string, object> };
}

/** The war against the members of one other guild. */
export interface GuildMatchWarRecord {
  status?: number;
  /** When there is fighting, in milliseconds; empty without a season. */
  timeRangeArr?: [start: number, end: number][];
  /** Each guild's enemy. */
  matchDataMap?: Record<string, number>;
  /** By "<attacking guild>_<its enemy>". */
  pvpDataMap?: Record<string, { enemyMemberData?: Record<string, { hp: number }> }>;
}

const isEmpty = (record: object = {}): boolean => Object.keys(record).length === 0;

const recount = (...types: Red[]): void => {
  for (const type of types) ReminderProxy.changeValue(type);
};

/** What the guild store holds of the guild's two wars. */
export abstract class GuildWarData {
  private gvgData: GuildWarRecord | null = null;
  private newGVGData: GuildMatchWarRecord | null = null;

  abstract getData(): { guildId?: number } | null;

  getGuildWarData(): GuildWarRecord | null {
    return this.gvgData;
  }

  setGuildWarData(record: GuildWarRecord): void {
    this.gvgData = record;
  }

  /** An empty change ends the war. */
  mergeGuildWarData(delta: GuildWarRecord): void {
    if (isEmpty(delta)) {
      this.gvgData = delta;
      EventManager.Event.emit(Event.GUILD_WAR_CLOSEUI);
      return;
    }
    if (this.gvgData) mergeData(this.gvgData, delta);
    if (delta.mapDataMap?.map) EventManager.Event.emit(Event.GUILD_WAR_MAP, delta.mapDataMap.map);
    if (delta.status) recount(Red.GuildWar, Red.GuildWarSignUp, Red.GuildWaring);
  }

  getGuildWar2Data(): GuildMatchWarRecord | null {
    return this.newGVGData;
  }

  setGuildWar2Data(record: GuildMatchWarRecord): void {
    this.newGVGData = record;
  }

  /** A change that names neither pairs nor battles ends the war. */
  mergeGuildNewWarData(delta: GuildMatchWarRecord): void {
    const own = this.getData()?.guildId;
    if (!own || !this.newGVGData) return;
    const isOver = isEmpty(delta.matchDataMap) && isEmpty(delta.pvpDataMap);
    // Listeners compare with what the store still holds.
    if (!isOver) this.tellHits(own, this.newGVGData.matchDataMap?.[own], delta);
    mergeData(this.newGVGData, delta);
    if (isOver) {
      EventManager.Event.emit(Event.GUILD_NEW_WAR_CLOSE, 1);
      EventManager.Event.emit(Event.GUILD_NEW_WAR_CLOSE_TIP);
    }
    if (delta.status) recount(Red.GuildNewWarReward, Red.GuildNewWarChallenge);
  }

  private tellHits(own: number, enemy: number | undefined, { pvpDataMap = {} }: GuildMatchWarRecord): void {
    const ours = pvpDataMap[`${own}_${enemy}`]?.enemyMemberData;
    const hits = ours ?? pvpDataMap[`${enemy}_${own}`]?.enemyMemberData ?? {};
    const event = ours ? Event.GUILD_NEW_WAR_HP : Event.GUILD_NEW_WAR_HP1;
    for (const [userId, member] of Object.entries(hits)) EventManager.Event.emit(event, userId, member);
  }
}
