import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { openScreen } from '@/ui/screens/openScreen';
import { friendHelpData } from '@/units/data/friendHelpData';
import type { friendPrefab } from '../friends/friendPrefab';

const FEATURE = 138;
const TAB = 4;

/** Reminds the player once a day to lend friends a hand. */
export class friendHelpMgr {
  static friendHelpLeaseRed(): number {
    if (!friendHelpMgr.isUnclockFriendHelp() || friendHelpMgr.isPromptSameDay()) return 0;
    return Number(friendHelpData.getSelfLeasedNum() === 0 && friendHelpData.getLeaseSelectHeroList().length > 0);
  }

  static isPromptSameDay(): boolean {
    return TimeTool.isSameDayByRefresh(StorageEx.getInt(promptKey(), 0));
  }

  static promptRecord(): void {
    StorageEx.set(promptKey(), Invoke.userData.getServerTime());
    ReminderProxy.changeValue(Red.FriendHelpDaily);
  }

  static openFriendHelp(): void {
    openScreen<friendPrefab>('mainScene/prefabs/friendPrefab/friendPrefab', 'Canvas', { toggleType: TAB });
  }

  static isUnclockFriendHelp(): boolean {
    return UnlockManager.getInstance().isUnlockByCfgId(FEATURE);
  }
}

const promptKey = (): string => `friendhelp${Invoke.userData.getUserInfo().userId}`;

EventManager.Event.on(EventKeyEnum.change_userData, (delta) => {
  if (delta.friendHelpData) EventManager.Event.emit(EventKeyEnum.Friend_Help);
});
ReminderProxy.registerCommand(Red.FriendHelpDaily, friendHelpMgr.friendHelpLeaseRed);
