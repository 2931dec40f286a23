import { isEqual, pickBy } from 'es-toolkit';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { mergeData } from '@/net/mergeData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import type { GuildRecord } from '../core/GuildRecord';
import { hasRight, Right } from '../core/guildSettings';
import { GuildWarMap, type GuildWarPointState, type GuildWarRecord } from './GuildWarMap';
import { guildWarHelper } from './guildWarHelper';
import { hasBattles, takesOrders, WarStatus, warSetting } from './season';
import { warTaskIds } from './warTasks';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.GUILD_WAR_MAP]: [changed: Partial<Record<string, GuildWarPointState>>];
    [Event.GUILD_WAR_UPDATE]: [change: GuildWarRecord];
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    gvgData: GuildWarRecord;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The wipe-outs of this stage. */
    userGVGData: { wipeOutCount?: number };
  }
}

export const isEmpty = (record: object = {}): boolean => Object.keys(record).length === 0;

const recount = (...types: Red[]): void => {
  for (const type of types) ReminderProxy.changeValue(type);
};

/** Wipe-outs are possible whenever teams are not at rest. */
export const allowsWipeOut = (status?: WarStatus): boolean => takesOrders(status) || hasBattles(status);

/** What the guild store holds of the season's war. */
export abstract class GuildWarData extends GuildWarMap {
  /** Takes the whole war; open screens follow, also after a new login. */
  setGuildWarData(record: GuildWarRecord): void {
    const { id = record.id, mapDataMap } = this.gvgData ?? {};
    const before = mapDataMap?.map ?? {};
    this.gvgData = record;
    this.forgetMap();
    this.recountWarReds();
    // Its end may have been missed.
    if (id !== record.id || isEmpty(record)) EventManager.Event.emit(Event.GUILD_WAR_CLOSEUI);
    if (!isEmpty(record)) {
      const map = record.mapDataMap?.map ?? {};
      const isNew = (_: unknown, key: string): boolean => !isEqual(before[key], map[key]);
      EventManager.Event.emit(Event.GUILD_WAR_MAP, pickBy({ ...before, ...map }, isNew));
      EventManager.Event.emit(Event.GUILD_WAR_UPDATE, record);
    }
  }

  /** An empty change ends the war. */
  mergeGuildWarData(delta: GuildWarRecord): void {
    if (isEmpty(delta)) {
      this.setGuildWarData(delta);
      return;
    }
    if (this.gvgData) mergeData(this.gvgData, delta);
    this.forgetPoints();
    if (delta.mapDataMap?.map) EventManager.Event.emit(Event.GUILD_WAR_MAP, delta.mapDataMap.map);
    if (delta.status) this.recountWarReds();
  }

  protected recountWarReds(): void {
    recount(Red.GuildWar, Red.GuildWarSignUp, Red.GuildWaring, Red.GuildWarTask);
  }

  // ---- What waits there for the player: each of these answers 1 or 0

  /** The guild can join the season, and the player may say so. */
  getWarSignUpRed(): number {
    return this.inWar(({ level, userMap, guildGVGData }) => {
      const isSignUp = this.gvgData?.status === WarStatus.signUp && !guildGVGData?.bSignUp;
      if (!isSignUp || !guildWarHelper.getGuildWarSeason()) return false;
      const { enroll_time1, enroll_time2 } = guildWarHelper.getGuildWarSeasonTimeObj();
      const now = Invoke.userData.getServerTime();
      return (
        enroll_time1 <= now &&
        now < enroll_time2 &&
        level >= warSetting('gvg_unlock_guild_lv')[0] &&
        Object.keys(userMap).length >= warSetting('gvg_unlock_guild_sum')[0] &&
        hasRight(this.getOwnPosition(), Right.signUpForWar)
      );
    });
  }

  /** Members who want to be commanders, and room for one. */
  getWarApplyCommanderMapRed(): number {
    return this.inWar(
      ({ guildGVGData: { commanderMap, applyCommanderMap } = {} }) =>
        !isEmpty(applyCommanderMap) &&
        Object.keys(commanderMap ?? {}).length < warSetting('gvg_commander_num')[0] &&
        hasRight(this.getOwnPosition(), Right.chooseCommanders),
    );
  }

  /** Wipe-outs that are left in this stage, on a map that only guilds of this season enter. */
  getWarClearCountRed(): number {
    return this.inWar(({ guildGVGData }) => {
      if (!guildGVGData?.bUnlock) return false;
      const done = Invoke.userData.getUserInfo().userGVGData?.wipeOutCount ?? 0;
      return allowsWipeOut(this.gvgData?.status) && done < guildWarHelper.getWipeOutLimit();
    });
  }

  /** Tasks of the running season with rewards to take; nobody has to be on the map for them. */
  getWarTaskRed(): number {
    const isOpen = Invoke.userData.getUserInfo().guildId && guildWarHelper.getGuildWarSeason();
    return isOpen && warTaskIds().some((id) => Invoke.taskData.isEnableReceiveByTaskId(id)) ? 1 : 0;
  }

  private inWar(test: (guild: GuildRecord) => boolean): number {
    const guild = this.getData();
    const isIn = guild && Invoke.userData.getUserInfo().guildId && this.gvgData?.mapDataMap;
    return isIn && test(guild) ? 1 : 0;
  }
}

recountWith('userGVGData', Red.GuildWaring);
