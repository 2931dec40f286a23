import '@/core/ConfigManager';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke, provide } from '@/core/services';
import { roleFacts } from '@/net/bridges/role';
import { onLoginData, onPlayerSwitch } from '@/net/loginData';
import { mergeData } from '@/net/mergeData';
import { PlayerEvent } from '@/player/PlayerEvent';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import '@/player/serverRedData';
import { unlockProgress } from '@/player/unlockProgress';
import { GuildWarData } from './GuildWarData';

declare module '@/core/services' {
  interface Services {
    guildData: GuildData;
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    /** The rest follows when the guild is asked for. */
    guildData: Partial<Pick<GuildRecord, 'guildId' | 'level'>>;
  }
}

declare module '@/core/tables' {
  interface Tables {
    guildLevel: GuildLevel & { id: number };
  }
}

declare module '@/player/serverRedData' {
  interface TakenOver {
    guildRedMap?: boolean;
  }
}

/** What a guild of some level has. */
interface GuildLevel {
  /** The experience at which the next level begins; 0 on the last. */
  level_up_need: number;
  member_max: number;
  stats_bonus: Record<string, number>[];
  daily_cost: number;
  daily_cost_storage: number;
}

export interface GuildRecord extends GuildLevel {
  guildId: number;
  name: string;
  level: number;
  exp: number;
  /** The members by their user ids. */
  userMap: Record<string, GuildMember>;
  /** The player's own. */
  position: number;
  adventureData: object;
}

export interface GuildMember {
  userId: number;
  /** 1 master, 2 submaster, 3 official, 4 member. */
  position: number;
}

const BY_LEVEL = ['level_up_need', 'member_max', 'stats_bonus', 'daily_cost', 'daily_cost_storage'] as const;

/** The player's guild, as the server's pushes tell it. */
export class GuildData extends GuildWarData {
  private record: Partial<GuildRecord> | null = null;
  private level = 0;

  /** Null until the server has sent the guild. */
  getData(): Partial<GuildRecord> | null {
    return this.record;
  }

  readonly getGuildData = this.getData;

  getGuildLevel(): number {
    return this.level;
  }

  setGuildLevel(level: number): void {
    this.level = level;
  }

  isMember(userId: number): boolean {
    return this.record?.userMap?.[userId] !== undefined;
  }

  /** Takes the whole guild. */
  setData(record: Partial<GuildRecord>): void {
    this.record = record;
    this.takeSummary(record);
    this.derive(record);
    Invoke.serverRedData.getCTakeoverSRedMap().guildRedMap = true;
    recountReds();
  }

  setChangeData(delta: Partial<GuildRecord>): void {
    if (this.record) {
      mergeData(this.record, delta);
      this.derive(this.record);
    }
    this.takeSummary(delta);
    if (delta.level !== undefined) {
      EventManager.Event.emit(Event.progress_guild_level);
      EventManager.Event.emit(PlayerEvent.unitBonus);
    }
    if (delta.adventureData) {
      EventManager.Event.emit(Event.GUILDADVENTURE_MAP_REFESH);
      EventManager.Event.emit(Event.GUILDADVENTUREMAPINFO, 'updateSoilderBossInfos');
      EventManager.Event.emit(Event.GUILDADVENTURE_NODE_REFESH);
      EventManager.Event.emit(Event.GUILDADVENTURE_STAGE_REFRESH);
      ReminderProxy.changeValue(Red.GuildAdventureBox);
      ReminderProxy.changeValue(Red.GuildAdventureChallenge);
    }
    recountReds();
  }

  /** Where the player belongs, and the guild's level. */
  takeSummary({ guildId, level }: Partial<GuildRecord>): void {
    if (guildId !== undefined) Invoke.userData.getUserInfo().guildId = guildId;
    if (level !== undefined) this.setGuildLevel(level);
  }

  clear(): void {
    this.record = null;
    this.level = 0;
    this.clearWars();
  }

  /** Adds what the guild's experience and its members say of it. */
  private derive(record: Partial<GuildRecord>): void {
    const levels = Invoke.Config.get('guildLevel');
    if (levels) {
      const { exp = 0 } = record;
      const needAt = (index: number): number => levels.getRow(index)!.getValFromColName('level_up_need');
      let index = 0;
      while (index < levels.size() - 1 && !(needAt(index) > exp)) index++;
      Object.assign(record, levels.getRow(index)!.getObj(BY_LEVEL));
      // So that the bar of the last level has an end.
      if (!record.level_up_need) record.level_up_need = needAt(Math.max(0, index - 1));
    }
    record.position = record.userMap?.[Invoke.userData.getUserInfo().userId!]?.position ?? record.position;
  }
}

function recountReds(): void {
  for (const type of [
    Red.Guild,
    Red.GuildGifts,
    Red.GuildSendLuchetGifts,
    Red.GuildBossChallenge,
    Red.GuildBuildDonate,
    Red.GuildActiveBox,
  ]) {
    ReminderProxy.changeValue(type);
  }
}

provide('guildData', () => new GuildData());
onLoginData('guildData', (data) => Invoke.guildData.takeSummary(data));
onLoginData('gvgData', (data) => Invoke.guildData.setGuildWarData(data));
onLoginData('newGVGData', (data) => Invoke.guildData.setGuildWar2Data(data));
onPlayerSwitch(() => Invoke.guildData.clear());
unlockProgress(Event.progress_guild_level, () => ({ guild_level: [Invoke.guildData.getGuildLevel()] }));
roleFacts.guild = () => {
  const { guildId, name = '' } = Invoke.guildData.getData() ?? {};
  return guildId ? { guildId, name } : null;
};
