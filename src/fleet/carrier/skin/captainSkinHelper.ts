import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { AttrMap } from '@/units/data/HeroRecord';
import { raiseShip } from '../core/shipBonuses';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.CARRIERTEAMCAPTAIN]: [what: 'updateCaptainStepUpAndTrainUp'];
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    playerSkinData: PlayerSkinData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    player_skin: PlayerSkinRow;
  }
}

export interface PlayerSkinData {
  /** The captain's skin; none until the player has chosen one. */
  skinId?: number;
  unlockList?: number[];
  /** The skins of units. */
  heroSkinList?: number[];
}

export interface PlayerSkinRow {
  id: number;
  name: string;
  desc: string;
  /** Unlocks the skin; 0 for those that everybody has. */
  item: number;
  /** A passive skill, if the skin has one. */
  p_skill: number;
  skill_name: string;
  skill_desc: string;
  /** The tech whose ship the skill serves; 0 for all. */
  ship_id: number;
}

/** The skins of the captain: what is worn, what is unlocked, and what of it is new. */
@ofPlayer
export class captainSkinHelper {
  private static newSkinIds: readonly number[] = [];
  private static beforeSkinIds: readonly number[] = [];

  static getPlayerSkinId(): number {
    const { playerSkinData, gender } = Invoke.userData.getUserInfo();
    return playerSkinData?.skinId || (String(gender || '1') === '1' ? 1 : 2);
  }

  static getPlayerSkinUnlockList(): readonly number[] {
    return Invoke.userData.getUserInfo().playerSkinData?.unlockList ?? [];
  }

  static isUnlockPlayerSkin(id: number): boolean {
    const { Config } = Invoke;
    return (
      captainSkinHelper.getPlayerSkinUnlockList().includes(id) ||
      !Number(Config.getRowAttr('player_skin', 'id', id, 'item', false, true) || 0)
    );
  }

  /** What the worn skin gives to the ship. */
  static getPlayerSkinAttrCfg(): AttrMap {
    const { Config } = Invoke;
    const skill = Config.getRowAttr('player_skin', 'id', captainSkinHelper.getPlayerSkinId(), 'p_skill', true, true);
    return (skill && (Config.getRowAttr('skillPassive', 'id', skill, 'value') as AttrMap)) || {};
  }

  static setPlayerSkin(data: { skinId: number }, callback?: (reply: RouteResponse) => void): void {
    askOr('game.userHandler.setPlayerSkin', data, (reply) => {
      EventManager.Event.emit(EventKeyEnum.CARRIERTEAMCAPTAIN, 'updateCaptainStepUpAndTrainUp');
      callback?.(reply);
    });
  }

  // ---- New skins

  static setNewSkinIds(ids: readonly number[]): void {
    captainSkinHelper.newSkinIds = ids;
    ReminderProxy.changeValue(Red.PlayerSkinId);
  }

  static getNewSkinIds(): readonly number[] {
    return captainSkinHelper.newSkinIds;
  }

  static clearNewSkinIds(): void {
    captainSkinHelper.setNewSkinIds([]);
  }

  static isNewBySkinId(id: number): boolean {
    return captainSkinHelper.newSkinIds.includes(id);
  }

  /** Marks what each change of the unlocked skins has added. */
  static registerReminder(): void {
    const { Event } = EventManager;
    Event.on(EventKeyEnum.change_userDataBefore, ({ playerSkinData }) => {
      if (playerSkinData?.unlockList) {
        captainSkinHelper.beforeSkinIds = [...captainSkinHelper.getPlayerSkinUnlockList()];
      }
    });
    Event.on(EventKeyEnum.change_userData, ({ playerSkinData }) => {
      if (!playerSkinData?.unlockList) return;
      const known = captainSkinHelper.beforeSkinIds;
      captainSkinHelper.setNewSkinIds(captainSkinHelper.getPlayerSkinUnlockList().filter((id) => !known.includes(id)));
    });
    ReminderProxy.registerCommand(Red.PlayerSkinId, () => captainSkinHelper.newSkinIds.length);
  }
}

captainSkinHelper.registerReminder();
raiseShip(captainSkinHelper.getPlayerSkinAttrCfg);
