import { mapValues } from 'es-toolkit';
import { noteUse } from '@/core/followCounts';
import { evaluate } from '@/core/formula';
import { logger } from '@/core/Logger';
import { publicValue } from '@/core/publicValue';
import { Invoke, provide } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { onPlayerSwitch } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import { getOpenServerTime } from '@/net/openServer';
import type { ConnectorInfo } from '@/net/protocol/SocketClient';
import { type LevelUpgrade, levelExpTotal, share, upgradeSince } from './levelProgress';
import { ServerClock } from './ServerClock';
import type { UserInfo } from './userInfo';
import { react, valuesOf } from './userReactions';

declare module '@/core/services' {
  interface Services {
    userData: UserData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    vip: VipRow;
    /** Places for units: those that are free, and how many a purchase adds for one step more than the last. */
    heroConfig: { bagNum: number; addNum: number; Zs: number };
  }
}

declare module './userInfo' {
  interface UserInfo {
    /** The extra skills by unit and skill. */
    exSkillData: { exMap?: Record<string, Record<string, unknown>> };
  }
}

export interface VipRow {
  id: number;
  /** A flat list: the id of a right, its value, the next id … */
  right: number[];
}

type Day = readonly [year: number, month: number, day: number];

declare module '@/core/publicValue' {
  interface PublicValues {
    /** The units that are reset for free for some time. */
    limit_reset_ms: readonly number[];
    limit_reset_ms_startTime: Day;
    limit_reset_ms_endTime: Day;
  }
}

const NO_DAY: Day = [0, 0, 0];

/** The player's data store: who has logged in where, the player record, and the server's clock. */
export class UserData extends ServerClock {
  /** Kept current by the server; empty before the first login data. */
  userInfo: Partial<UserInfo> = {};
  token = '';
  /** The address of the connection in use. */
  connectorInfo?: ConnectorInfo;
  private uid = '';
  private gameId = 0;

  /** The live record. */
  getUserInfo(): Partial<UserInfo> {
    return this.userInfo;
  }

  clearUserInfo(): void {
    this.userInfo = {};
  }

  /** The account's id; empty before any login. */
  getUid(): string {
    return this.uid;
  }

  setUid(uid: string): void {
    this.uid = uid;
  }

  setToken(token: string): void {
    this.token = token;
  }

  /** The game server that the player chose. */
  getGameId(): number {
    return this.gameId;
  }

  setGameId(gameId: number): void {
    this.gameId = gameId;
  }

  setCurConnectorInfo(info: ConnectorInfo): void {
    this.connectorInfo = info;
  }

  /** Takes what the server says of the player, and lets the app follow. `full` is false for the data of a login. */
  setUserInfo(delta: Partial<UserInfo>, full = true): void {
    const info = this.userInfo;
    const before = valuesOf(info);
    forgetExSkills(info, delta);
    takeData(info, delta, full);
    react(delta, before, full);
    if (delta.level) info.originalLevel ||= delta.level;
    if (delta.userStep) info.originalUserStep ||= delta.userStep;
  }

  /** A configured time in milliseconds: [day of the server, …, …], [day of the role, …, …, …] or a date and time. */
  getActivityTime(time: readonly number[] | null | undefined): number {
    if (!time) {
      logger.error(this, '---------------------------getActivityTime arr is null.');
      return 0;
    }
    if (time.length === 3) return this.startOfRefreshDay(getOpenServerTime(this.gameId), time[0] - 1);
    if (time.length === 4) return this.startOfRefreshDay(this.userInfo.createTime ?? 0, time[0] - 1);
    return this.onRefreshClock(time);
  }

  /** 1 on the refresh day on which the role was created. */
  getCreateUserDays(): number {
    return TimeTool.getDayNumber(this.userInfo.createTime ?? this.getServerTime());
  }

  getLevel(): number {
    return this.userInfo.level ?? 0;
  }

  getVip(): { vip: number; vipExp: number } {
    for (const part of ['vip', 'vipExp']) noteUse(part);
    const { vip = 0, vipExp = 0 } = this.userInfo;
    return { vip, vipExp };
  }

  /** What the player's VIP level grants of a right; 0 when it doesn't grant it. */
  getVipRightValue(right: number): number {
    const rights = Invoke.Config.getRowAttr('vip', 'id', this.getVip().vip, 'right', true, true) ?? [];
    for (let i = 0; i < rights.length; i += 2) if (rights[i] === right) return rights[i + 1] ?? 0;
    return 0;
  }

  is15DayPrivilegeTime(): boolean {
    noteUse('privilegeTime');
    return this.getServerTime() < (this.userInfo.privilegeTime ?? 0);
  }

  /** How many units the player may hold. */
  getHeroBagNum(): number {
    const free = Invoke.Config.get('heroConfig')?.getRow(0)?.getValFromColName('bagNum') ?? 0;
    return free + (Invoke.bagData.getBagData().heroBagNum ?? 0);
  }

  /** The filled part of the level bar. */
  getCurLevelProgress(): number {
    return Math.min(1, share(this.userInfo.levelExp ?? 0, levelExpTotal(this.getLevel())));
  }

  /** The highest level needs more than there is. */
  getUpLevelNeedExp(): number {
    const level = this.getLevel();
    if (!Invoke.Config.getRowInfo('playerlv', 'lv', level + 1, true)) return Number.POSITIVE_INFINITY;
    return Math.max(0, levelExpTotal(level) - (this.userInfo.levelExp ?? 0));
  }

  /** How the level bar came from an earlier level and experience to where it is. */
  getUpgradeInfoByLastLevel(lastLevel: number, lastLevelExp: number): LevelUpgrade {
    return upgradeSince(lastLevel, lastLevelExp, this.getLevel(), this.userInfo.levelExp ?? 0);
  }

  /** The highest that the server knows of. */
  getMaxCombat(): number {
    return this.userInfo.combat ?? 0;
  }

  /** A copy of the map with its formulas reckoned for a level. */
  calcByParamText(map: Record<string, number | string>, level: number): Record<string, number | string> {
    return mapValues(map, (value) => (String(value).includes('x') ? evaluate(String(value), level) : value));
  }

  /** Whether the unit can be reset for free just now. */
  isFindFreeResetHero(heroId: number): boolean {
    if (!publicValue('limit_reset_ms', true)?.includes(heroId)) return false;
    const start = publicValue('limit_reset_ms_startTime', true) ?? NO_DAY;
    const end = publicValue('limit_reset_ms_endTime', true) ?? NO_DAY;
    const now = this.getServerTime();
    return this.getActivityTime([...start, 0, 0]) < now && now < this.getActivityTime([...end, 0, 0]);
  }
}

/** An extra skill of a unit arrives whole: merging would keep what it no longer has. */
function forgetExSkills({ exSkillData: held }: Partial<UserInfo>, { exSkillData: coming }: Partial<UserInfo>): void {
  for (const unit in coming?.exMap) {
    for (const skill in coming.exMap[unit]) delete held?.exMap?.[unit]?.[skill];
  }
}

const userData = new UserData();
provide('userData', () => userData);
onPlayerSwitch(() => userData.clearUserInfo());
