/*
 * Decides whether the player still has to go over to a newly reached chapter, and brings up the
 * screen for it. The chapter of the present stage is compared with the one stored in the player's
 * client data; while the stored one is lower, offer can queue the screen. Saving stores the
 * present chapter under the same key that getSwitchChapter reads, which settles the comparison.
 */
import { Invoke } from '@/core/services';
import type { Component, Node } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { PopupManager, type PopupReport, PopupType } from '@/ui/screens/PopupManager';
import { MainLineManager } from './MainLineManager';
import { CHAPTER_MAP } from './mainLineHelper';
import type { ChapterRow } from './mainLineTables';

const SCREEN = 'mainScene/prefabs/nextChapter/nextChapterPrefab';

/** What the screen shows. */
export interface Chapters {
  curChapter: number;
  list: readonly ChapterRow[];
}

/** The way over to a chapter that the main line has reached: until the player takes it, the old one's map stays. */
export class nextChapterHelper {
  static isNeedSwitchChapter(): boolean {
    const [chapter, lev] = currentStage();
    // Stage 2-1 with 1 stored gives true. At 2-2 it is false, whatever is stored.
    return chapter >= 2 && lev === 1 && nextChapterHelper.getSwitchChapter() < chapter;
  }

  static getSwitchChapter(): number {
    // A missing entry and a stored 0 both count as chapter 1.
    return Invoke.userData.getUserInfo().clientData?.mainLineSwitchChapter || 1;
  }

  /** Shows the way once the player is free, if they are still on the map then. */
  static offer(): void {
    if (!nextChapterHelper.isNeedSwitchChapter()) return;
    const open = (report: PopupReport): void => {
      // Asked again when the popup's turn comes, since the player may have switched or left the
      // map while it waited.
      const isWanted = nextChapterHelper.isNeedSwitchChapter() && Invoke.Loader.isOpenPrefab(CHAPTER_MAP);
      // Each outcome reports once: the screen's node when it opened, null when loading failed or
      // it is no longer wanted.
      if (isWanted) nextChapterHelper.show(report, () => report(null));
      else report(null);
    };
    PopupManager.getInstance().addPopupList(PopupType.nextChapter, open, SCREEN);
  }

  static show(opened?: (screen: Node) => void, failed?: () => void): void {
    const list: ChapterRow[] = [];
    Invoke.Config.forEachTable('principal_renown_chapter', (row) => {
      list.push(row.getInfo());
    });
    const [curChapter] = currentStage();
    const give = (screen: Node) => {
      screen.getComponent<Component & { setData(chapters: Chapters): void }>('nextChapterPrefab')!.setData({
        curChapter,
        list,
      });
      // Reported only after setData, so whoever hears of the screen finds it filled.
      opened?.(screen);
    };
    Invoke.Loader.loadPrefab(SCREEN, 'TopFullScreen', give, failed);
  }

  static saveSwitchChapter(callback: (reply: RouteResponse) => void): void {
    const [val] = currentStage();
    const done = (reply: RouteResponse) => {
      // Replies with another code are dropped, so the callback may rely on a stored chapter.
      if (reply.code === 200) callback(reply);
    };
    connectorHelper.request('game.userHandler.setClientData', { key: ['mainLineSwitchChapter'], val }, done, true);
  }
}

const currentStage = (): [chapter: number, lev: number] =>
  MainLineManager.getInstance().GetChapterLev(Invoke.mainLineData.getThreadId());
