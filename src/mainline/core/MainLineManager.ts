import '@/core/ConfigManager';
import { EventKeyEnum, eventOf } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { unlockProgress } from '@/player/unlockProgress';
import './mainLineData';

declare module '@/core/tables' {
  interface Tables {
    /** The stages of the main line in their order. */
    principal_chapter: StageRow;
  }
}

export interface StageRow {
  id: number;
  chapter: number;
  lev: number;
  /** The events of its positions, each in a list of one; empty where there is none. */
  event1: number[];
  event2: number[];
  event3: number[];
}

/** The rules of the main line. */
export class MainLineManager {
  private static instance: MainLineManager | undefined;

  static getInstance(): MainLineManager {
    MainLineManager.instance ??= new MainLineManager();
    return MainLineManager.instance;
  }

  /** The last stage that the player has passed; [0, 0] before the first. */
  GetFinishChapterLev(): [chapter: number, lev: number] {
    const { threadId } = Invoke.mainLineData.getMainLineInfo();
    const query = { key: 'id', value: threadId, isAllowRowNull: true } as const;
    const stage = threadId && Invoke.Config.getRow('principal_chapter', query);
    if (!stage || stage.getRowIndex() === 0) return [0, 0];
    const passed = Invoke.Config.getRow('principal_chapter', { ...query, addIndex: -1 })!;
    return [passed.getValFromColName('chapter'), passed.getValFromColName('lev')];
  }
}

unlockProgress(EventKeyEnum.progress_principal_line_level, () => {
  const chapters = MainLineManager.getInstance().GetFinishChapterLev();
  EventManager.Event.emit(eventOf.guideMainProgress(...chapters));
  return { chapters };
});
