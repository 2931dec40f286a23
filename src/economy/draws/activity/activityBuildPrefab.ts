import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { Help } from '@/ui/overlays/Help';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown, DAYS_LEFT } from '@/ui/widgets/countdown';
import { activityBuildHelper, RefundStatus, type RefundStep, refund } from './activityBuildHelper';

const { claimed, claimable } = RefundStatus;

/** What is given back for draws, one step at a time. */
@component('activityBuildPrefab')
export class activityBuildPrefab extends Diza {
  private steps: RefundStep[] = [];
  private index = 0;

  /** There is only one such activity. */
  setActivityId(): void {}

  onEnable(): void {
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.ACTIVITY_BUILD, this.updateUI, this);
    this.updateUI();
  }

  private updateUI(): void {
    const { endTime = 0 } = Invoke.userData.getUserInfo().activityBuildData ?? {};
    this.$ui._activityTime.active = endTime > 0;
    if (endTime > 0) countdown(this.$ui._activityTime, endTime, { keys: DAYS_LEFT });
    this.steps = activityBuildHelper.getRewards();
    this.turnTo(activityBuildHelper.getIndex());
  }

  private turnTo(index: number): void {
    const step = this.steps[index];
    if (!step) return;
    this.index = index;
    const { _btnLeft, _btnRight, _leftRed, _rightRed } = this.$ui;
    _btnLeft.active = index > 0;
    _btnRight.active = index < this.steps.length - 1;
    _leftRed.active = this.steps[index - 1]?.status === claimable;
    _rightRed.active = this.steps[index + 1]?.status === claimable;
    this.showStep(step);
  }

  private showStep({ index, num, count, reward, status }: RefundStep): void {
    const { _level, _des, _persent, _progressBar, _itemIconPrefab, _go, _isGet, _red, _getLabel } = this.$ui;
    _level.$i18nLabel.init('7_activity29', [index]);
    _des.$i18nLabel.init('7_activity28', [num]);
    _persent.$Label.string = `${count}/${num}`;
    _progressBar.$ProgressBar.progress = Math.min(1, count / num);
    _itemIconPrefab.$itemIconPrefab.setData({ ...reward, isClickShowInfo: true });
    _isGet.active = status === claimed;
    _go.active = status !== claimed;
    _red.active = status === claimable;
    _getLabel.$i18nLabel.init(status === claimable ? '7_guild35' : '4_activity4');
  }

  // ---- Buttons

  _onBtnLeftTouchEnd(): void {
    this.turnTo(this.index - 1);
  }

  _onBtnRightTouchEnd(): void {
    this.turnTo(this.index + 1);
  }

  /** Claims the step, or leads to where it can be reached. */
  _onGoTouchEnd(): void {
    const step = this.steps[this.index];
    if (step?.status !== claimable) openScreen('mainScene/prefabs/buildPrefab/buildPrefab', 'TopFullScreen');
    else
      activityBuildHelper.receiveBuildReward(step.num, () =>
        getItems.show({ getItemList: [step.reward], isNoMerge: true }),
      );
  }

  _onHelpTouchEnd(): void {
    const strText = refund<string>('help') ?? '';
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText, isI18nText: true });
  }
}
