/*
 * Shows the station with the state of its errands and its workshop, and opens the screens it leads
 * to. `start` subscribes to two events, draws everything, and from then on redraws the errands,
 * the accrued time and its bar every second; the speeds are redrawn only on their event. Each
 * redraw asks `dispatchHelper` and `workshopHelper` anew, so the view keeps no copy of their data.
 * The ways to the errands and to the studies check an unlock on the tap.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { dispatchHelper } from '@/economy/dispatch/dispatchHelper';
import { isKnown } from '@/economy/dispatch/missions';
import { workshopHelper } from '@/economy/workshop/workshopHelper';
import '@/economy/workshop/workshopSpeedItem';
import { component } from '@/engine';
import { ARTIFACTS } from '@/fleet/artifacts/revStudyHelper';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openWanted } from '@/ui/screens/openScreen';

const FOLDER = 'mainScene/prefabs/';
/**
 * The feature's id for `UnlockManager`; the label and the tap handler share it so that they agree
 * on whether the errands are open.
 */
const DISPATCH = 5;

/** The space port: the way to the workshop, the errands, the trade, the research and the revolution studies. */
@component('spacePortPrefab')
export class spacePortPrefab extends FullScreen {
  start(): void {
    Invoke.Event.on(EventKeyEnum.DISPATCH_ENERGE, this.updateDispatchInfo, this);
    Invoke.Event.on(EventKeyEnum.workshop_updateResourcesSpeed, this.updateSpeeds, this);
    this.showReds();
    this.updateSpeeds();
    this.updateDispatchInfo();
    this.scheduleUpdateWorkShopInfo();
  }

  private showReds(): void {
    const { _node_dispatch, _node_goldWork, _node_trade, _node_reserch } = this.$ui;
    const { _btn_upgrade_facilities, _btn_revStudy } = this.$ui;
    _node_dispatch.$Reminder.refreshReminder([Red.DispatchIsCanRed, Red.DispatchIsReceiveRed, Red.DispatchIsLevelRed]);
    _node_goldWork.$Reminder.refreshReminder([Red.Workshop, Red.WorkshopUpgrade]);
    _btn_upgrade_facilities.$Reminder.refreshReminder(Red.WorkshopFacilitiesUpgrade);
    _node_trade.$Reminder.refreshReminder([Red.Trade, Red.TradeServer]);
    _node_reserch.$Reminder.refreshReminder([Red.ReserchComplete, Red.ReserchLock, Red.ReserchCan, Red.ReserchTask]);
    _btn_revStudy.$Reminder.refreshReminder(Red.NEWPILOTBAG_ALLREMINDER);
  }

  // ---- What goes on there

  @isComponentValid()
  updateDispatchInfo(): void {
    const { $i18nLabel } = this.$ui._labDispatch;
    const unlocks = UnlockManager.getInstance();
    // `missing` is null once the feature is open. While it is locked, the label says what is
    // needed in place of the counts.
    const missing = unlocks.isUnlockByCfgId(DISPATCH) ? null : unlocks.getI18nUnlockTips(DISPATCH);
    if (missing) {
      $i18nLabel.init(missing.string, missing.params);
      return;
    }
    // Errands that `isKnown` rejects count neither as done nor as under way.
    const started = dispatchHelper.getDispatchData().processingList.filter(({ eventId }) => isKnown(eventId));
    const now = Invoke.userData.getServerTime();
    // An errand is done from the very moment it ends: with end times of 100, 200 and 300 and a
    // `now` of 200, two are done and one is under way.
    const done = started.filter(({ endTime }) => endTime <= now).length;
    $i18nLabel.init('spacePort_errands', [done, started.length - done, dispatchHelper.getOffered().length]);
  }

  @isComponentValid()
  updateWorkShopTime(): void {
    const accrued = workshopHelper.getCumulativeResourcesTime();
    this.$ui._labWorkTime.$Label.string = TimeTool.getStrHHmmss(accrued);
  }

  @isComponentValid()
  updateTimeProgress(): void {
    // The factor brings the limit to the unit of the accrued time: a limit of 3600 with 1800000
    // accrued gives a progress of 0.5.
    const most = workshopHelper.get_hook_max_time() * 1000;
    const accrued = workshopHelper.getCumulativeResourcesTime();
    // A limit of 0 gives an empty bar, where the division would yield NaN or Infinity.
    this.$ui._progressBar.$ProgressBar.progress = most ? accrued / most : 0;
  }

  @isComponentValid()
  scheduleUpdateWorkShopInfo(): void {
    // Errands become done merely because time passes, so their counts are refreshed here too and
    // don't wait for `DISPATCH_ENERGE`.
    const update = (): void => {
      this.updateWorkShopTime();
      this.updateTimeProgress();
      this.updateDispatchInfo();
    };
    // Called directly as well, so that time and bar are filled in without waiting for the first
    // interval.
    update();
    this.schedule(update, 1);
  }

  private updateSpeeds(): void {
    this.$ui._speeds.$ScrollViewE.setScrollviewDatas(workshopHelper.getResourcesSpeedList());
  }

  // ---- The ways on

  @isComponentValid()
  _onNode_dispatchTouchEnd(): void {
    // The node can be tapped while the feature is locked, so the check has to be made here as well
    // as for the label.
    if (!UnlockManager.getInstance().isUnlockOrTip(DISPATCH)) return;
    openWanted(`${FOLDER}dispatchPrefab/dispatchPrefab`, 'TopFullScreen');
  }

  @isComponentValid()
  _onNode_goldWorkTouchEnd(): void {
    openWanted(`${FOLDER}workshop/workshop`, 'Canvas');
  }

  @isComponentValid()
  _onBtn_upgrade_facilitiesTouchEnd(): void {
    openWanted(`${FOLDER}workshop/workshopFacilities`, 'Canvas');
  }

  _onNode_tradeTouchEnd(): void {
    openWanted(`${FOLDER}spacePortPrefab/tradePrefab/tradePrefab`, 'TopFullScreen');
  }

  _onNode_reserchTouchEnd(): void {
    openWanted(`${FOLDER}spacePortPrefab/reserchPrefab/reserchPrefab`, 'TopFullScreen');
  }

  _onBtn_revStudyTouchEnd(): void {
    if (!UnlockManager.getInstance().isUnlockOrTip(ARTIFACTS)) return;
    openWanted(`${FOLDER}revStudyPrefab/revStudyPrefab`, 'TopFullScreen');
  }
}
