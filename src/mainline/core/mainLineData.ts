import { Invoke, provide } from '@/core/services';
import { mergeData } from '@/net/mergeData';

declare module '@/core/services' {
  interface Services {
    mainLineData: MainLineData;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    threadData: ThreadData;
  }
}

/** How far the player is in the main line. */
export interface ThreadData {
  /** The present stage; missing until the server has told it. */
  threadId?: number;
}

/** The main-line state, which is the `threadData` of the player record. */
export class MainLineData {
  private isBack = false;

  /** Whether the player is in a chapter that is played again. */
  getBackChapterState(): boolean {
    return this.isBack;
  }

  setBackChapterState(isBack: boolean): void {
    this.isBack = isBack;
  }

  getMainLineInfo(): ThreadData {
    const record = Invoke.userData.getUserInfo();
    record.threadData ??= {};
    return record.threadData;
  }

  /** The stage that every player begins with. */
  getFirstThreadId(): number {
    return Invoke.Config.get('principal_chapter')?.getRow(0)?.getValFromColName('id') ?? 0;
  }

  /** Merges a change; an empty one empties the state, until the list is fetched again. */
  setMainLineInfo(change: ThreadData = {}): void {
    if (Object.keys(change).length > 0) mergeData(this.getMainLineInfo(), change);
    else Invoke.userData.getUserInfo().threadData = {};
  }
}

provide('mainLineData', () => new MainLineData());
