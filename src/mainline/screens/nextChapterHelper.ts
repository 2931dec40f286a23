/*
 * Compares the chapter of the current stage with the one last saved in the player's client data,
 * opens the screen that leads over, and saves the new chapter. The saved number decides whether
 * the way over is still to be shown.
 */
import { Invoke } from '@/core/services';
import { connectorHelper } from '@/net/connectorHelper';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { openScreen } from '@/ui/openScreen';
import { MainLineManager } from '../core/MainLineManager';
import type { ChapterRow } from '../core/mainLineTables';

/** What the screen shows. */
export interface Chapters {
  curChapter: number;
  list: readonly ChapterRow[];
}

/** The way over to a chapter that the main line has reached: until the player takes it, the old one's map stays. */
export class nextChapterHelper {
  static isNeedSwitchChapter(): boolean {
    const [chapter, lev] = currentStage();
    // At chapter 3, stage 1, a saved 2 asks for the change and a saved 3 doesn't. From stage 2 on
    // it is no longer asked for.
    return chapter >= 2 && lev === 1 && nextChapterHelper.getSwitchChapter() < chapter;
  }

  static getSwitchChapter(): number {
    // A missing number or 0 counts as chapter 1.
    return Invoke.userData.getUserInfo().clientData?.mainLineSwitchChapter || 1;
  }

  static show(): void {
    const list: ChapterRow[] = [];
    Invoke.Config.forEachTable('principal_renown_chapter', (row) => {
      list.push(row.getInfo());
    });
    const [curChapter] = currentStage();
    openScreen('mainScene/prefabs/nextChapter/nextChapterPrefab', 'TopFullScreen', { curChapter, list });
  }

  static saveSwitchChapter(callback: (reply: RouteResponse) => void): void {
    const [val] = currentStage();
    const done = (reply: RouteResponse) => {
      // Any other code drops the callback, so the caller doesn't go on.
      if (reply.code === 200) callback(reply);
    };
    connectorHelper.request('game.userHandler.setClientData', { key: ['mainLineSwitchChapter'], val }, done, true);
  }
}

const currentStage = (): [chapter: number, lev: number] =>
  MainLineManager.getInstance().GetChapterLev(Invoke.mainLineData.getThreadId());
