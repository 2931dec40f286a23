import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { HttpReply } from '@/core/http/HttpHelper';
import { logger } from '@/core/Logger';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { roleFacts } from '../bridges/role';
import { onLoginEnd } from '../loginSteps';
import { getOpenServerDay, getOpenServerTime, openServerTimes } from '../openServer';
import { overlays } from '../overlays';

export enum ServerStatus {
  FLUENT = 1,
  FULL = 2,
  MAINTAIN = 3,
  NOT_OPEN = 4,
}

export interface ServerEntry {
  gameId: number;
  status: ServerStatus;
  /** Shown instead of the server's localized name. */
  aliasName?: string;
  newServerTag?: number | boolean;
}

export interface ServerGroup {
  /** "role": where the account has a role; "recommend"; otherwise the zone's own name. */
  area: string;
  serverList: ServerEntry[];
  /** The tab that the player is looking at. */
  bSelect: boolean;
}

/** What is empty may be missing, or null. */
interface ServerListReply extends HttpReply {
  result?: {
    /** In the order of their tabs. */
    groups?: (Pick<ServerGroup, 'area'> & { serverList?: ServerEntry[] | null })[] | null;
    /** The servers on which the account has a role. */
    roles?: number[] | null;
    /** When each server opened, in milliseconds. */
    openTimes?: Record<string, number> | null;
  };
}

/** Before the account's id: the server that it chose or played on last. */
const LAST_SERVER = 'last_server';

/**
 * The game servers that the account may enter, and the one it has chosen:
 *
 *     serverListHelper.requestAutoSelectServer(uid, () => this.updateServerInfo());
 */
export class serverListHelper {
  private static uid = '';
  private static groups: readonly Omit<ServerGroup, 'bSelect'>[] = [];
  private static readonly servers = new Map<number, ServerEntry>();
  private static roles = new Set<number>();
  private static selected: number | null = null;
  private static requests = 0;
  /** The latest request that has brought the list. */
  private static answered = 0;

  /** Whoever has no use for the list himself passes `isSilent`: then the player isn't told that it hasn't come. */
  static requestServerList(uid: string, onSuccess?: () => void, onFail?: () => void, isSilent = false): void {
    const url = `${AppConst.HTTP_URL_HEAD}/api/get_server_list`;
    const request = ++serverListHelper.requests;
    Invoke.Http.getRequest<ServerListReply>(url, { uid }, (status, reply) => {
      if (reply?.code === 200 && reply.result) {
        // An answer that was overtaken may be about another account.
        if (serverListHelper.answered < request) {
          serverListHelper.answered = request;
          serverListHelper.take(uid, reply.result);
        }
        onSuccess?.();
        return;
      }
      logger.warn('serverListHelper', `no server list: ${reply?.code ?? status}`);
      // A later request may have brought it long ago.
      if (!isSilent && serverListHelper.answered < request) overlays.toast('3_login9');
      onFail?.();
    });
  }

  /**
   * Chooses the server of the last time, else one where the account has a role, even while it is under maintenance, else
   * the first one that is open.
   */
  static requestAutoSelectServer(uid: string, callback: () => void): void {
    serverListHelper.selected = null;
    serverListHelper.requestServerList(uid, () => {
      const servers = [...serverListHelper.servers.values()];
      // The list may be that of another account, which has asked since.
      const last = StorageEx.getInt(LAST_SERVER + serverListHelper.uid, 0);
      const isOpen = ({ status }: ServerEntry) => status === ServerStatus.FLUENT || status === ServerStatus.FULL;
      const server =
        serverListHelper.servers.get(last) ??
        servers.find(({ gameId }) => serverListHelper.isCreateRole(gameId)) ??
        servers.find(isOpen) ??
        servers[0];
      serverListHelper.selected = server?.gameId ?? null;
      callback();
    });
  }

  private static take(uid: string, { groups, roles, openTimes }: NonNullable<ServerListReply['result']>): void {
    const { servers } = serverListHelper;
    serverListHelper.uid = uid;
    serverListHelper.groups = (groups ?? []).map(({ area, serverList }) => ({ area, serverList: serverList ?? [] }));
    serverListHelper.roles = new Set(roles);
    servers.clear();
    for (const { serverList } of serverListHelper.groups)
      for (const server of serverList) servers.set(server.gameId, server);
    for (const [gameId, time] of Object.entries(openTimes ?? {})) openServerTimes.set(Number(gameId), time);
    EventManager.Event.emit(EventKeyEnum.serverList);
  }

  /** The groups in the order of their tabs, none of them selected. */
  static getServerListGroup(): ServerGroup[] {
    return serverListHelper.groups.map((group) => ({ ...group, bSelect: false }));
  }

  /** Null while no server is chosen. */
  static getCurSelectGameId(): number | null {
    return serverListHelper.selected;
  }

  static setCurSelectGameId(gameId: number): void {
    serverListHelper.selected = gameId;
    StorageEx.set(LAST_SERVER + serverListHelper.uid, gameId);
  }

  static getServerInfoByGameId(gameId: number | null): ServerEntry | undefined {
    return gameId === null ? undefined : serverListHelper.servers.get(gameId);
  }

  /** The text key of the server's localized name. */
  static getListServerNameById(gameId: number): string {
    return `server_${gameId}`;
  }

  /** What to show for a server: its own name, or the text key of its localized one. */
  static getServerNameById(gameId: number): string {
    return serverListHelper.servers.get(gameId)?.aliasName || serverListHelper.getListServerNameById(gameId);
  }

  static getUserServerName(): string {
    return serverListHelper.getServerNameById(Invoke.userData.getGameId());
  }

  /** Whether the account has a role on that server. */
  static isCreateRole(gameId: number): boolean {
    return serverListHelper.roles.has(gameId);
  }

  static readonly getOpenServerDay = getOpenServerDay;
  static readonly getOpenServerTime = getOpenServerTime;
}

// Most players never choose it by hand.
onLoginEnd(() => void StorageEx.set(LAST_SERVER + Invoke.userData.getUid(), Invoke.userData.getGameId()));
roleFacts.serverName = () => serverListHelper.getUserServerName();
