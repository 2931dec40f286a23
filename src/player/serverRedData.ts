import { provide } from '@/core/services';
import { ofPlayer } from '@/net/loginData';

declare module '@/core/services' {
  interface Services {
    serverRedData: serverRedData;
  }
}

/** What the server says of red dots whose state the client doesn't hold. A feature adds its own flags. */
export interface ServerRedFlags {
  friendRedMap?: { reqFriendRed?: boolean };
}

/** The groups of red dots that the client counts itself by now; a feature adds its own. */
export interface TakenOver {
  friendRedMap?: boolean;
}

/** The server's red-dot flags; both records are live, and their features change them in place. */
export class serverRedData {
  private static instance: serverRedData | undefined;
  private serverRedData: ServerRedFlags = {};
  private _cTakeoverSRedMap: TakenOver = {};

  static getInstance(): serverRedData {
    serverRedData.instance ??= ofPlayer(new serverRedData());
    return serverRedData.instance;
  }

  getServerRedData(): ServerRedFlags {
    return this.serverRedData;
  }

  setServerRedData(flags: ServerRedFlags): void {
    this.serverRedData = flags;
  }

  getCTakeoverSRedMap(): TakenOver {
    return this._cTakeoverSRedMap;
  }
}

provide('serverRedData', () => serverRedData.getInstance());
