import { Invoke } from '@/core/services';
import '../core/principalLineManager';

const MAPS = '$bundleRes/public/adventureMap/map/';

/** Where the adventure takes place. */
export class agentCfgManger {
  /** That of the current chapter unless another is named. */
  static getMapName(chapter?: number): string {
    const shown = chapter || Invoke.PrincipalLineMgr.GetCurChapterLev()[0];
    return String(Invoke.Config.getRowAttr('principal_renown_chapter', 'chapter', shown, 'idle_map') ?? '');
  }

  static getMapPartPathByChapterId(chapter: number): string {
    return MAPS + agentCfgManger.getMapName(chapter);
  }
}
