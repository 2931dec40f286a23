import { BATTLE_SCENE } from '@/battle/BattleGNS';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { Invoke } from '@/core/services';
import { hasPrefab } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer } from '@/net/loginData';
import { mergeData } from '@/net/mergeData';
import { openWanted, tellMissing } from '@/ui/screens/openScreen';

/** A team that fights its way into the abyss. */
export interface AbyssTeam {
  difficulty: number;
  battleUserIdArr: number[];
  userMap: Record<number, { bRobot?: boolean }>;
}

export interface AbyssBattleData {
  teamMap?: Record<string, AbyssTeam>;
}

const FOLDER = 'mainScene/prefabs/pveAbyss/';
const MODE = `${FOLDER}pveAbyssPrefab`;
const TEAM = `${FOLDER}pveAbyssInvitePrefab`;

/** The way into the abyss, where players of several servers fight together. */
@ofPlayer
export class pveAbyssHelper {
  private static readonly data: AbyssBattleData = {};

  static getAbyssBattleData(): AbyssBattleData {
    return pveAbyssHelper.data;
  }

  static enterChannel(data: object, done?: () => void): void {
    connectorHelper.request('game.abyssHandler.enterChannel', data, ({ code }) => {
      if (code === 200) done?.();
    });
  }

  static enter(data: object, done?: () => void): void {
    connectorHelper.request<AbyssBattleData>('game.abyssHandler.enter', data, ({ code, result }) => {
      if (code !== 200) return;
      mergeData(pveAbyssHelper.data, result ?? {});
      done?.();
    });
  }

  /** Back into a running battle, to the player's team, or to the choice of one. */
  static openUI(opened?: () => void): void {
    if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_ABYSS)) return;
    if (!hasPrefab(MODE)) tellMissing();
    else {
      pveAbyssHelper.enterChannel({}, () =>
        pveAbyssHelper.enter({}, () => openWanted(pveAbyssHelper.isInTeam() ? TEAM : MODE, 'TopFullScreen', opened)),
      );
    }
  }

  private static isInTeam(): boolean {
    const { userId = 0 } = Invoke.userData.getUserInfo();
    const teams = Object.values(pveAbyssHelper.data.teamMap ?? {});
    return teams.some(({ battleUserIdArr, userMap }) => battleUserIdArr.includes(userId) && !userMap[userId]?.bRobot);
  }
}
