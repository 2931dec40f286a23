import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { Written } from '@/core/written';
import { mergeData } from '@/net/mergeData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { GuildWarData, isEmpty } from '../war/GuildWarData';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.GUILD_NEW_WAR_HP]: [userId: string, member: Partial<GuildWar2Member>];
    [Event.GUILD_NEW_WAR_HP1]: [userId: string, member: Partial<GuildWar2Member>];
    [Event.GUILD_NEW_WAR_CLOSE]: [isOver: 1];
    [Event.GUILD_NEW_WAR_NEW]: [record: GuildMatchWarRecord];
    [Event.GUILD_NEW_WAR_UPDATE]: [record: GuildMatchWarRecord];
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    newGVGData: GuildMatchWarRecord;
  }
}

/** The war against the members of one other guild. */
export interface GuildMatchWarRecord {
  status?: number;
  /** When there is fighting, in milliseconds; empty without a season. */
  timeRangeArr?: [start: number, end: number][];
  /** Each guild's enemy. */
  matchDataMap?: Record<string, number>;
  /** By "<attacking guild>_<its enemy>". */
  pvpDataMap?: Record<string, GuildWar2PairData>;
}

/** How one guild fares against the members of the other. */
export interface GuildWar2PairData {
  enemyMemberData?: Record<string, GuildWar2Member>;
  killRecordData?: Record<string, GuildWar2KillRecord>;
  enemyGuildData?: { name: Written; flag?: string };
  /** Each point makes the attackers stronger. */
  moraleCount?: number;
}

export interface GuildWar2Member {
  userId: number;
  nickname?: Written;
  level?: number;
  combat?: number;
  flag?: string | number;
  gender?: string;
  headFrame?: string | number;
  /** What is left; may fall below 0. */
  hp: number;
  totalHp?: number;
}

export interface GuildWar2KillRecord {
  /** The attacker's. */
  guildId: number;
  atkData: { nickname: Written };
  defData: { nickname: Written };
  createTime: number;
}

/** What names neither pairs nor battles ends the war. */
const isEnd = ({ matchDataMap, pvpDataMap }: GuildMatchWarRecord): boolean =>
  isEmpty(matchDataMap) && isEmpty(pvpDataMap);

function tellEnd(): void {
  EventManager.Event.emit(Event.GUILD_NEW_WAR_CLOSE, 1);
  EventManager.Event.emit(Event.GUILD_NEW_WAR_CLOSE_TIP);
}

/** What the guild store holds of the matched war. */
export abstract class GuildMatchWar extends GuildWarData {
  private newGVGData: GuildMatchWarRecord | null = null;

  getGuildWar2Data(): GuildMatchWarRecord | null {
    return this.newGVGData;
  }

  /** Takes the whole war, also after a new login. Screens about another enemy than before close. */
  setGuildWar2Data(record: GuildMatchWarRecord): void {
    const own = this.getData()?.guildId ?? 0;
    const isSame = record.matchDataMap?.[own] === this.newGVGData?.matchDataMap?.[own];
    this.newGVGData = {};
    // What is empty may be marked as gone.
    mergeData(this.newGVGData, record);
    this.recountWarReds();
    if (isEnd(record)) tellEnd();
    else EventManager.Event.emit(isSame ? Event.GUILD_NEW_WAR_UPDATE : Event.GUILD_NEW_WAR_NEW, record);
  }

  mergeGuildNewWarData(delta: GuildMatchWarRecord): void {
    const own = this.getData()?.guildId;
    if (!own || !this.newGVGData) return;
    const isOver = isEnd(delta);
    // Listeners compare with what the store still holds.
    if (!isOver) this.tellHits(own, this.newGVGData.matchDataMap?.[own], delta);
    mergeData(this.newGVGData, delta);
    if (isOver) tellEnd();
    if (isOver || delta.status) this.recountWarReds();
  }

  protected override recountWarReds(): void {
    super.recountWarReds();
    ReminderProxy.changeValue(Red.GuildNewWarReward);
    ReminderProxy.changeValue(Red.GuildNewWarChallenge);
  }

  private tellHits(own: number, enemy: number | undefined, { pvpDataMap = {} }: GuildMatchWarRecord): void {
    const ours = pvpDataMap[`${own}_${enemy}`]?.enemyMemberData;
    const hits = ours ?? pvpDataMap[`${enemy}_${own}`]?.enemyMemberData ?? {};
    const event = ours ? Event.GUILD_NEW_WAR_HP : Event.GUILD_NEW_WAR_HP1;
    for (const [userId, member] of Object.entries(hits)) EventManager.Event.emit(event, userId, member);
  }
}
