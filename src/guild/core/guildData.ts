import { isEqual } from 'es-toolkit';
import '@/core/ConfigManager';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke, provide } from '@/core/services';
import { roleFacts } from '@/net/bridges/role';
import { ofPlayer, onLoginData } from '@/net/loginData';
import { DELETED, mergeData } from '@/net/mergeData';
import { PlayerEvent } from '@/net/PlayerEvent';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import '@/player/serverRedData';
import { unlockProgress } from '@/player/unlockProgress';
import { toUnitAttr } from '@/units/data/attributes';
import { bonusSource } from '@/units/data/bonusSources';
import { type GuildRecord, Position, type UnitBonus } from './GuildRecord';
import { GuildReds } from './GuildReds';
import { guildLevelOf } from './guildLevels';
import { guildSetting, hasRight, positionName } from './guildSettings';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.GUILDADVENTUREMAPINFO]: [what: 'updateSoilderBossInfos' | 'moveMapInfoAnimate' | 'moveMapInfoMiniAnimate'];
  }
}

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

declare module '@/player/serverRedData' {
  interface TakenOver {
    guildRedMap?: boolean;
  }
}

/** Whether the player still belongs to the guild of the record. */
export enum Membership {
  member,
  /** On the way out by the player's own wish. */
  leaving,
  /** Expelled, or the guild is gone. */
  removed,
}

/** The player's guild, as the server's pushes tell it. */
export class GuildData extends GuildReds {
  private record: GuildRecord | null = null;
  private level = 0;
  private isLeaving = false;

  /** Null until the server has sent the guild; the last guild's remains after it was left. */
  getData(): GuildRecord | null {
    return this.record;
  }

  readonly getGuildData = this.getData;

  getGuildLevel(): number {
    return this.level;
  }

  setGuildLevel(level: number): void {
    this.level = level;
  }

  clearUserGuildLevel(): void {
    this.setGuildLevel(0);
    EventManager.Event.emit(Event.progress_guild_level);
  }

  /** Set while the player leaves the guild, which is then no surprise. */
  setChange(isLeaving: boolean): void {
    this.isLeaving = isLeaving;
  }

  getChange(): Membership {
    if (this.isLeaving) return Membership.leaving;
    return this.record && !Invoke.userData.getUserInfo().guildId ? Membership.removed : Membership.member;
  }

  isMember(userId: number): boolean {
    return Boolean(this.record?.guildId) && this.record!.userMap[userId] !== undefined;
  }

  /** The player's position; who isn't on the list has no more say than a member. */
  getOwnPosition(): Position {
    return this.record?.userMap[Invoke.userData.getUserInfo().userId!]?.position ?? Position.member;
  }

  readonly getGuildConfigureData = guildSetting;
  readonly getGuildBossConfigureData = guildSetting;
  readonly getI18nKeyByPosition = positionName;
  readonly getGuildLimitData = hasRight;

  /** What the guild's level adds to all units of its members. */
  getUnitBonus(): Partial<UnitBonus> {
    return (Invoke.userData.getUserInfo().guildId && this.record?.stats_bonus?.[0]) || {};
  }

  /** Takes the whole guild. */
  setData(record: GuildRecord): void {
    record.userMap ??= {};
    this.record = record;
    this.forgetMap();
    this.takeSummary(record);
    this.derive(record);
    // It may be the first guild, or another one.
    EventManager.Event.emit(Event.progress_guild_level);
    this.getAllGuildBossData();
    Invoke.serverRedData.getCTakeoverSRedMap().guildRedMap = true;
    this.setApplicationRed(false);
    recountReds();
    this.recountWarReds();
    // After a night or a lost connection its screens may still be open.
    if (record.adventureData) tellAdventure();
  }

  setChangeData(delta: Partial<GuildRecord>): void {
    if (this.record) {
      mergeData(this.record, delta);
      this.derive(this.record);
    }
    this.takeSummary(delta);
    if (delta.level !== undefined) {
      EventManager.Event.emit(Event.progress_guild_level);
    }
    if (delta.applyMap) this.setApplicationRed(false);
    if (delta.adventureData) tellAdventure();
    this.recountWarReds();
    recountReds();
  }

  /** Where the player belongs, and the guild's level. */
  takeSummary({ guildId, level }: Partial<GuildRecord>): void {
    if (level !== undefined) this.setGuildLevel(level);
    const info = Invoke.userData.getUserInfo();
    const own = guildId === DELETED ? 0 : guildId;
    if (own === undefined || own === info.guildId) return;
    info.guildId = own;
    EventManager.Event.emit(PlayerEvent.changed, { guildId: own });
  }

  /** Adds what the guild's experience and its members say of it. */
  private derive(record: GuildRecord): void {
    const { stats_bonus } = record;
    const { id: _, ...level } = guildLevelOf(record.exp ?? 0) ?? { id: 0 };
    Object.assign(record, level);
    if (!isEqual(stats_bonus, record.stats_bonus)) EventManager.Event.emit(PlayerEvent.changed, { guildData: level });
    record.position = record.userMap[Invoke.userData.getUserInfo().userId!]?.position ?? record.position;
  }
}

function tellAdventure(): void {
  EventManager.Event.emit(Event.GUILDADVENTURE_MAP_REFESH);
  EventManager.Event.emit(Event.GUILDADVENTUREMAPINFO, 'updateSoilderBossInfos');
  EventManager.Event.emit(Event.GUILDADVENTURE_NODE_REFESH);
  EventManager.Event.emit(Event.GUILDADVENTURE_STAGE_REFRESH);
  ReminderProxy.changeValue(Red.GuildAdventureBox);
}

function recountReds(): void {
  for (const type of [
    Red.Guild,
    Red.GuildGifts,
    Red.GuildSendLuchetGifts,
    Red.GuildBossChallenge,
    Red.GuildBuildDonate,
    Red.GuildActiveBox,
    Red.GuildAdventureChallenge,
  ]) {
    ReminderProxy.changeValue(type);
  }
}

provide('guildData', () => ofPlayer(new GuildData()));
bonusSource('heroAttr', () => toUnitAttr({ ...Invoke.guildData.getUnitBonus() }), 'all');
onLoginData('guildData', (data) => Invoke.guildData.takeSummary(data));
onLoginData('gvgData', (data) => Invoke.guildData.setGuildWarData(data));
onLoginData('newGVGData', (data) => Invoke.guildData.setGuildWar2Data(data));
unlockProgress(Event.progress_guild_level, () => ({ guild_level: [Invoke.guildData.getGuildLevel()] }));
roleFacts.guild = () => {
  const { guildId, name = '' } = Invoke.guildData.getData() ?? {};
  return guildId ? { guildId, name } : null;
};
