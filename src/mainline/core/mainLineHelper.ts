import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { onLogin } from '@/net/loginSteps';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import { PopupManager } from '@/ui/PopupManager';
import type { ThreadData } from './mainLineData';
import './mainLineData';

/** An event of the present stage that the player has done. */
export interface FinishedEvent {
  /** Its position from 1 to 3, or the placeholder event. */
  id: number;
  branch?: number;
  /** Set in a chapter that is played again. */
  back?: boolean;
  /** Of the battle that was fought for it. */
  mapId?: string;
  /** 1 for the placeholder event, which is jumped over. */
  jump?: 1;
}

interface FinishReply {
  /** The stage that the player has come to. */
  threadId: number;
  winTeam: number;
  rewards?: ItemAmount[];
  levelUpRewards?: ItemAmount[];
}

/** What finishing an event has brought. */
export interface FinishEventInfo {
  bWin: boolean;
  /** The player has come to another stage. */
  bFinishEvent: boolean;
  oThreadId: number;
  rewards?: ItemAmount[];
  levelUpRewards?: ItemAmount[];
  oldLevel: number;
  oldExp: number;
}

/** The requests of the main line. */
export class mainLineHelper {
  private static bProgress = false;

  /** While an event is being started, no pop-up of the queue comes in between. */
  static isProgress(): boolean {
    return mainLineHelper.bProgress;
  }

  static setProgress(isStarting: boolean): void {
    mainLineHelper.bProgress = isStarting;
  }

  static finishEvent(
    event: FinishedEvent,
    callback: (info: FinishEventInfo) => void,
    target?: unknown,
    onFail?: () => void,
  ): void {
    if (event.back) Invoke.mainLineData.setBackChapterState(true);
    const back = Invoke.mainLineData.getBackChapterState();
    const route = event.jump ? 'jump' : 'finishEvent';
    const { level: oldLevel = 0, levelExp: oldExp = 0 } = Invoke.userData.getUserInfo();
    const data = back ? { ...event, back } : event;
    Invoke.Net.request<FinishReply>(`game.threadHandler.${route}`, data, ({ code, result }) => {
      if (code !== 200 || !result) {
        onFail?.call(target);
        return;
      }
      const { threadId, winTeam, rewards, levelUpRewards } = result;
      const { threadId: oThreadId = 0 } = Invoke.mainLineData.getMainLineInfo();
      if (!back) Invoke.mainLineData.setMainLineInfo({ threadId });
      EventManager.Event.emit(EventKeyEnum.progress_principal_line_level);
      const bFinishEvent = threadId !== oThreadId;
      callback.call(target, {
        bWin: winTeam === 1,
        bFinishEvent,
        oThreadId,
        rewards,
        levelUpRewards,
        oldLevel,
        oldExp,
      });
    });
  }

  static getList(callback: (model: ThreadData) => void, target?: unknown): void {
    Invoke.Net.request<{ model: ThreadData }>('game.threadHandler.getList', {}, ({ code, result }) => {
      if (code === 200 && result) callback.call(target, result.model);
    });
  }
}

PopupManager.getInstance().holdWhile(mainLineHelper.isProgress);

onLogin('MAINLINE', 3, (done) => {
  mainLineHelper.getList((model) => {
    Invoke.mainLineData.setMainLineInfo(model);
    done();
  });
});
