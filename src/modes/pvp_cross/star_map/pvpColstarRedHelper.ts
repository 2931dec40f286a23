/*
 * Connects the star-map war to the reminders, the monthly preview, the war chat and the list of
 * timed modes. Importing it is enough: the statements at the end register everything once, when
 * the module loads. The reminder counts run later, whenever ReminderProxy asks for them, and read
 * the present state from pvpColstarData. The preview hangs on the login event and keeps its own
 * mark in local storage.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { type ModeState, modeStates } from '@/modes/pve/hub/timedModes';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { recountWhenDue } from '@/player/recountWhenDue';
import { warChannels } from '@/social/chat/chatSend';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';
import { fightTimes, warDays } from './colstarTimes';
import { pvpColstarData, STAR_MAP } from './pvpColstarData';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.pvpColstarIsReward]: [isWaiting: boolean];
  }
}

const PREVIEW = 'mainScene/prefabs/pvpColstar/pvpColstarPreview';
const ENDS = ['5_colstar_59', '5_colstar_60', '5_colstar_61'] as const;
const BEGINS = ['5_colstar_56', '5_colstar_57', '5_colstar_58'] as const;

/** Tells of the star-map war: what waits there for the player, and once a month that it has begun. */
export class pvpColstarRedHelper {
  static registerReminder(): void {
    // Turns a yes-or-no check into a count of 1 or 0. While the war is closed the check isn't run
    // at all, so its side effects don't happen either.
    const ifOpen = (count: () => boolean) => () => (pvpColstarData.isOpen() && count() ? 1 : 0);
    ReminderProxy.registerCommand(
      Red.pvpColstarReward,
      ifOpen(() => {
        const isWaiting = pvpColstarData.isEnableGetRewards();
        // Counting also tells listeners the result, whether or not it has changed, so a listener
        // must cope with the same value twice.
        Invoke.Event.emit(Event.pvpColstarIsReward, isWaiting);
        return isWaiting;
      }),
    );
    ReminderProxy.registerCommand(
      Red.pvpColstarRandShop,
      ifOpen(() => {
        // Compares with undefined, so a point with the id 0 would still count as a shop that is
        // there.
        const isThere = pvpColstarData.isAcitivyTime() && pvpColstarData.getRandShopPointId() !== undefined;
        return isThere && !pvpColstarData.isTodayOpenRandShopTag();
      }),
    );
    ReminderProxy.registerCommand(
      Red.pvpColstarShop,
      ifOpen(() => !pvpColstarData.isTodayOpenShopTag()),
    );
    ReminderProxy.registerCommand(
      Red.pvpColstarHelp,
      ifOpen(() => !pvpColstarData.getUserColstarData().bStrategyReward),
    );
    EventManager.Event.on(Event.login_succ, pvpColstarRedHelper.checkOpenPreview);
  }

  /** At the first login of each month's war. */
  static checkOpenPreview(): void {
    // These checks come before the mark is written. A login outside the battle days, or with the
    // map already open, leaves the month unmarked, and a later login can still bring the preview.
    if (!pvpColstarData.isOpen() || Invoke.Loader.isOpenPrefab(STAR_MAP) || !warDays().isFought) return;
    const key = `user_${Invoke.userData.getUserInfo().userId}_pvpColstar`;
    const now = Invoke.userData.getServerRefreshMoment();
    // The month counts from 0, so January ends in ".0". The text is only compared with the stored
    // one and never shown.
    const month = `${now.year()}.${now.month()}`;
    if (StorageEx.getString(key) === month) return;
    // Marked when the popup is queued, not when it is seen, so that another login in the same
    // month doesn't queue it twice.
    StorageEx.set(key, month);
    PopupManager.getInstance().addScreen(PopupType.pvpColstarTips, PREVIEW, {
      inCity: true,
      // Asked again by the queue, because the war can close between queueing and showing.
      isDue: () => pvpColstarData.isOpen(),
    });
  }
}

pvpColstarRedHelper.registerReminder();
recountWhenDue('userColstarData', fightTimes, Red.pvpColstarRandShop);
warChannels.areOpen = () => pvpColstarData.isOpen() && warDays().isFought;

modeStates[BATTLE_SCENE.PVP_COLSTAR] = (): ModeState => {
  const { isFought, until } = warDays();
  // Without a camp in the present match the mode gives a refusal instead of a countdown. With one,
  // the texts speak of the end while there is fighting, and of the beginning otherwise.
  return pvpColstarData.getSelfMatchCampId()
    ? { until, timeKeys: isFought ? ENDS : BEGINS }
    : { refusal: 'colstar_open_time' };
};
