import { copyJson } from '@/core/copyJson';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';

/** The modes as the server and table `fb_config` number them. */
export enum ENUM_PVE_TYPE {
  VIR = 1,
  FORT = 2,
  RIFT = 3,
  ANNI = 4,
  PLANE = 5,
  FORTRESS = 6,
  BATTLE = 7,
  HUNT = 8,
  MINE = 9,
  COLSTAR = 10,
  THUNDERSPACE = 11,
  DEMONPALACE = 20,
  WORLDADVENTURE = 21,
  BOSSCAMPAIGN = 22,
  MEMORYCORRIDOR = 23,
  SNOWSECRET = 24,
  KINGDOMTOUR = 25,
  KNIGHT_EXP = 26,
  PVP_COLSTAR = 27,
}

/** What the server says of a mode. */
export interface PveModeEntry {
  type: ENUM_PVE_TYPE;
  /** Not 0 while the mode wants attention. */
  red: number;
  /** The floor reached in the phantom hall. */
  layer?: number;
}

interface PveList {
  list: PveModeEntry[];
  record: unknown;
}

/** What the server says of the player's modes; the hub asks for it when it opens and after battles. */
@ofPlayer
export class pveHelper {
  static pveList: PveModeEntry[] = [];
  static record: unknown = [];

  static getList(callback?: (reply: RouteResponse<PveList>) => void): void {
    askOr<PveList>('game.pveHandler.getList', {}, (reply) => {
      pveHelper.pveList = reply.result?.list ?? [];
      pveHelper.record = reply.result?.record;
      callback?.(reply);
    });
  }

  static getPveList = (): PveModeEntry[] => copyJson(pveHelper.pveList);

  /** The entry itself; 0 for modes that the server says nothing of. */
  static getPveData(type: ENUM_PVE_TYPE): PveModeEntry | 0 {
    return pveHelper.pveList.find((mode) => mode.type === type) ?? 0;
  }

  static getPveRed(type: ENUM_PVE_TYPE): number {
    return (pveHelper.getPveData(type) || undefined)?.red ?? 0;
  }

  static setPveRed(type: ENUM_PVE_TYPE, value: number): void {
    const mode = pveHelper.getPveData(type);
    if (mode) mode.red = value;
  }

  static getVirtualDrillProgress(): number {
    return (pveHelper.getPveData(ENUM_PVE_TYPE.VIR) || undefined)?.layer ?? 0;
  }

  static setVirtualDrillProgress(layer: number): void {
    const drill = pveHelper.getPveData(ENUM_PVE_TYPE.VIR);
    if (!drill || drill.layer === layer) return;
    drill.layer = layer;
    Invoke.Event.emit(EventKeyEnum.VirtualDrillType1LayerChange);
  }
}
