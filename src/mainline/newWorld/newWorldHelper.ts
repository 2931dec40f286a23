import type { ItemAmount } from '@/bag/ItemAmount';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { raiseShip } from '@/fleet/carrier/core/shipBonuses';
import { connectorHelper } from '@/net/connectorHelper';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { bonusSource } from '@/units/data/bonusSources';
import type { AttrMap } from '@/units/data/HeroRecord';
import { newWorldConfig, type TitlePlace } from './newWorldConfig';

declare module '@/core/tables' {
  interface Tables {
    /** What a recovery level gives to the ship and to the units. */
    recovery_lv: {
      lv: number;
      /** Beyond what the level before it takes. */
      exp: number;
      captain_hp: number;
      captain_atk: number;
      hero_hp: number;
      hero_atk: number;
    };
  }
}

/** What the player hands in. */
export interface Recovered {
  itemArr: ItemAmount[];
  heroIdAliasArr: string[];
  reinforceIdAliasArr: string[];
}

type Callback<T extends object = object> = (reply: RouteResponse<T>) => void;

const send = <T extends object>(route: string, data: object, ok?: Callback<T>, failed?: Callback<T>, silent = false) =>
  connectorHelper.request<T>(`game.${route}`, data, (reply) => (reply.code === 200 ? ok : failed)?.(reply), silent);

/** The rules and requests of the new world. */
export class newWorldHelper {
  static enter(data: object, done?: Callback): void {
    send('newWorldHandler.enter', data, done);
  }

  static challenge(data: object, done?: Callback, failed?: Callback): void {
    send('newWorldHandler.challenge', data, done, failed, true);
  }

  static endChallenge(data: object, done?: Callback, failed?: Callback): void {
    const end: Callback = (reply) => {
      EventManager.Event.emit(EventKeyEnum.NEW_WORLD_END);
      done?.(reply);
    };
    send('newWorldHandler.endChallenge', data, end, failed);
  }

  static recovery(data: Recovered, done?: Callback<{ rewardArr?: ItemAmount[] }>): void {
    send('newWorldHandler.recovery', data, done);
  }

  static unlockBattlReinforce(data: object, done?: Callback): void {
    send('currencyHandler.unlockBattlReinforce', data, done);
  }

  static getNewWorldConfig(): readonly TitlePlace[] {
    return newWorldConfig;
  }

  /** What recovery gives to the ship. */
  static getRecoveryData(): AttrMap {
    const row = recoveryRow(levelNow());
    return { hp_max: row?.captain_hp ?? 0, atk: row?.captain_atk ?? 0 };
  }

  /** What it gives to each unit. */
  static getRecoveryLvData(): AttrMap {
    const row = recoveryRow(levelNow());
    return { hpMax: row?.hero_hp ?? 0, atk: row?.hero_atk ?? 0 };
  }
}

const levelNow = (): number => Invoke.userData.getUserInfo().newWorldData?.recoveryLevel ?? 0;

export const recoveryRow = (level: number) =>
  level ? Invoke.Config.getRowInfo('recovery_lv', 'lv', level, true) : null;

raiseShip(() => newWorldHelper.getRecoveryData());
bonusSource('heroAttr', () => newWorldHelper.getRecoveryLvData(), 'all');

battleModes[BATTLE_SCENE.NEW_WORLD] = {
  start({ pveSceneParam: { pveSubType, pveFloor } = {} }, failed) {
    newWorldHelper.challenge({ id: pveSubType, floor: pveFloor }, undefined, failed);
  },
  end({ uuid, mapId }, settled, failed) {
    newWorldHelper.endChallenge({ uuid, mapId }, ({ result }) => settled((result ?? {}) as Settlement), failed);
  },
};
