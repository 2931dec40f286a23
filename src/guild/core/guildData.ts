import { Invoke, provide } from '@/core/services';
import { onLoginData, onPlayerSwitch } from '@/net/loginData';
import { mergeData } from '@/net/mergeData';

declare module '@/core/services' {
  interface Services {
    guildData: GuildData;
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    guildData: Partial<GuildRecord>;
  }
}

export interface GuildRecord {
  guildId: number;
  level: number;
  /** The members by their user ids. */
  userMap: Record<string, object>;
}

/** The player's guild. */
export class GuildData {
  private data: Partial<GuildRecord> | null = null;

  /** Null outside of a guild. */
  getData(): Partial<GuildRecord> | null {
    return this.data;
  }

  mergeData(delta: Partial<GuildRecord>): void {
    this.data ??= {};
    mergeData(this.data, delta);
    if (delta.guildId !== undefined) Invoke.userData.getUserInfo().guildId = delta.guildId;
  }

  clear(): void {
    this.data = null;
  }

  isMember(userId: number): boolean {
    return this.data?.userMap?.[userId] !== undefined;
  }
}

provide('guildData', () => new GuildData());
onLoginData('guildData', (data) => Invoke.guildData.mergeData(data));
onPlayerSwitch(() => Invoke.guildData.clear());
