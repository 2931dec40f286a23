import { mapValues } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { AttrMap } from '@/units/data/HeroRecord';
import { addToShip } from '../carrier/core/shipBonuses';
import { meritoriousHelper } from './meritoriousHelper';
import type { CaptainSkillRow } from './meritTables';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The captain's skill level. */
    skillLevel: number;
    inheritData: InheritData;
  }
}

/** The bonds of the player, by user id. */
export interface InheritData {
  /** Whom the player inherits from: one at most. */
  inheritUserMap?: Record<string, InheritUserSummary>;
  /** Who inherits from the player. */
  beInheritUserMap?: Record<string, InheritUserSummary>;
  /** The captain's title has yet to be named, which is free once. */
  modifyTitleNameStatus?: number;
  /** What the captain has called it. */
  titleName?: Written;
}

/** The title that captains name themselves. */
export const CAPTAIN_TITLE = 56;

export interface InheritUserSummary {
  userId: number;
  nickname: Written;
  level: number;
  flag: string | number;
  headFrame: string | number;
  gender?: string;
  online?: number | boolean;
  /** In milliseconds. */
  logoutTime?: number;
  gameId?: number;
}

/** The two kinds of bonds: whom the player inherits from, and who inherits from the player. */
export enum InheritSide {
  inherit = 1,
  beInherited,
}

interface MeritSettings {
  /** The merit level at which others can inherit from the player, and how many of them. */
  meritorious_inherit_lv: number;
  meritorious_player_num: number;
  /** The price of a new title. */
  meritorious_name_need: ItemAmount;
}

type Reply<T = unknown> = (reply: RouteResponse<T>) => void;

const RATE = 10_000;
/** The ship's attributes that the captain takes over, with the rates that say how much. */
const CONVERTED = [
  ['atk', 'atk', 'atk_per'],
  ['hpMax', 'hp_max', 'hp_max_per'],
  ['speed', 'speed', 'speed'],
  ['def', 'def', 'def'],
] as const;

/** The rules and requests of the captain's skill, title and heirs. */
export class meritoriousCaptainHelper {
  static readonly getSerData = meritoriousHelper.getSerData;
  /** Invites somebody to a bond; the chat knows how. */
  static invite: (user: InheritUserSummary, side: InheritSide) => void = () => {};

  static getConfig<K extends keyof MeritSettings>(id: K): MeritSettings[K] {
    return Invoke.Config.getRowAttr('meritorious_config', 'id', id, 'value')?.[0] as MeritSettings[K];
  }

  // ---- Requests

  /** Asks the server for the captain's state; what has changed arrives as pushes. */
  static enter(data: object, done: Reply): void {
    askOr('game.shipHandler.enter', data, done);
  }

  static upUserSkillLevel(data: object, done: Reply): void {
    askOr('game.shipHandler.upUserSkillLevel', data, done);
  }

  static setTitleName(data: { titleId: number; name: string }, done: Reply): void {
    askOr('game.meritoriousHandler.setTitleName', data, done);
  }

  /** Who can be invited. */
  static getEnableInheritList(data: { type: InheritSide }, done: Reply<{ userDataArr: InheritUserSummary[] }>): void {
    askOr('game.meritoriousHandler.getEnableInheritList', data, done);
  }

  /** The answers to an invitation. */
  static agreeInherit(data: { userId: number }, done: Reply): void {
    askOr('game.meritoriousHandler.agreeInherit', data, done);
  }

  static agreeBeInherit(data: { userId: number }, done: Reply): void {
    askOr('game.meritoriousHandler.agreeBeInherit', data, done);
  }

  // ---- The captain's skill

  /** What the captain's skill gives to the ship. */
  static getCaptainLvAdd(): AttrMap {
    return Object.assign({}, ...(skillRow()?.shipAtt || []));
  }

  /** What the captain takes over of that. */
  static getCaptainLvData(): Record<(typeof CONVERTED)[number][0], number> {
    const rates: AttrMap = mapValues(Object.assign({}, ...(skillRow()?.convertAtt || [])), (rate) => rate / RATE);
    const ship = meritoriousCaptainHelper.getCaptainLvAdd();
    const captain = { def: 0, hpMax: 0, atk: 0, speed: 0 };
    for (const [name, source, rate] of CONVERTED) captain[name] = (ship[source] ?? 0) * (rates[rate] ?? 0);
    return captain;
  }

  /** What the next skill level takes; nothing at the last one. */
  static getSkillPrice(): ItemAmount[] {
    return (skillRow()?.need || []).filter((item): item is ItemAmount => item.id !== undefined);
  }

  /** Whether the reward of every captain task was taken. */
  static isCaptainTaskCompleteAll(): boolean {
    const tasks = Invoke.Config.get('captain_skill_unlock');
    if (!tasks) return false;
    for (let i = 0; i < tasks.size(); i++) {
      if (!Invoke.taskData.isReceiveByTaskId(tasks.getRow(i)!.getValFromColName('id'))) return false;
    }
    return true;
  }

  // ---- Red dots

  /** The title waits for its first name. */
  static canNameTitle(): boolean {
    const { inheritData } = Invoke.userData.getUserInfo();
    return Boolean(inheritData?.modifyTitleNameStatus) && meritoriousCaptainHelper.isCaptainTaskCompleteAll();
  }

  static canRaiseSkill(): boolean {
    const price = meritoriousCaptainHelper.getSkillPrice();
    return meritoriousCaptainHelper.isCaptainTaskCompleteAll() && price.length > 0 && Invoke.Bag.isHaveNeed(price);
  }
}

function skillRow(): CaptainSkillRow | null {
  const { skillLevel = 0 } = Invoke.userData.getUserInfo();
  return Invoke.Config.getRowInfo('captain_skill_lv', 'lv', skillLevel, true);
}

addToShip(meritoriousCaptainHelper.getCaptainLvAdd);
ReminderProxy.registerCommand(Red.meritoriousPeopleSkill, () => meritoriousCaptainHelper.canNameTitle());
ReminderProxy.registerCommand(Red.meritoriousPeopleSkillUp, () => meritoriousCaptainHelper.canRaiseSkill());
