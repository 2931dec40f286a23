import './MainLineManager';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke, provide } from '@/core/services';

declare module '@/core/services' {
  interface Services {
    PrincipalLineMgr: principalLineManager;
  }
}

/** The stage from which on a role must have a name. */
const NAMING_STAGE = 10201;
const NAMING = 'mainScene/prefabs/login/createRolePrefab';

/** The rules of the present chapter and stage. */
export class principalLineManager {
  /** The present stage. */
  GetCurChapterLev(): [chapter: number, lev: number] | null {
    const { threadId } = Invoke.mainLineData.getMainLineInfo();
    const stage = threadId && Invoke.Config.getRowInfo('principal_chapter', 'id', threadId, true);
    return stage ? [stage.chapter, stage.lev] : null;
  }

  isShowCreateName(): boolean {
    const { bCreateRole, threadData } = Invoke.userData.getUserInfo();
    return !bCreateRole && (threadData?.threadId ?? 0) >= NAMING_STAGE;
  }
}

provide('PrincipalLineMgr', () => new principalLineManager());
EventManager.Event.on(EventKeyEnum.login_succ, () => {
  if (Invoke.PrincipalLineMgr.isShowCreateName()) Invoke.Loader.loadPrefab(NAMING, 'Canvas');
});
