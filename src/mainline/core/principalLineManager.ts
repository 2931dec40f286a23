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
  isShowCreateName(): boolean {
    const { bCreateRole, threadData } = Invoke.userData.getUserInfo();
    return !bCreateRole && (threadData?.threadId ?? 0) >= NAMING_STAGE;
  }
}

provide('PrincipalLineMgr', () => new principalLineManager());
EventManager.Event.on(EventKeyEnum.login_succ, () => {
  if (Invoke.PrincipalLineMgr.isShowCreateName()) Invoke.Loader.loadPrefab(NAMING, 'Canvas');
});
