/*
 * Two popups whose rows can be claimed, one for star totals and one for the tasks of the mode. A
 * popup fills its list with bare numbers, star thresholds or task ids, and each row looks up its
 * own state from its number when it is drawn. Claiming a row sends the request and shows the items
 * received; the popups refill their lists when the user data or the task progress changes.
 */
import { type Claim, ClaimRow } from '@/bag/ClaimRow';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { netTaskHelper } from '@/tasks/netTaskHelper';
import { TaskItem } from '@/tasks/TaskItem';
import { scrollToDot } from '@/ui/list/scrollToDot';
import { Popup } from '@/ui/screens/Popup';
import { pveFantasyHelper as fantasy, taskIds } from './pveFantasyHelper';

const steps = (): number[] => Invoke.Config.getRowInfos('fantasyBattleStar').map(({ star_num }) => star_num);

/**
 * A step is received, claimable or still ahead, the last being neither flag. With 12 stars, a step
 * of 10 is claimable until its reward is received, while a step of 15 stays ahead.
 */
function claimOf(need: number): Claim {
  const isReceived = fantasy.isReceiveStarReward(need);
  return { isReceived, isAchieve: !isReceived && fantasy.getOwnStarCount() >= need };
}

/** What the stars of all bosses together bring. */
@component('pveFantasyStarReward')
export class pveFantasyStarReward extends Popup {
  start(): void {
    onUserChange(this, ['fantasyBattleData'], this.updateUI);
    this.updateUI();
    // The list has to be filled first; the test picks out the steps that can be claimed now.
    scrollToDot(this.$ui._scrollview, steps(), (need) => claimOf(need).isAchieve);
  }

  protected updateUI(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(steps());
  }
}

@component('pveFantasyStarRewardItem')
export class pveFantasyStarRewardItem extends ClaimRow<number> {
  protected readonly slash = '/';

  protected show(need: number): void {
    const { _title, _btnReceive, _received, _ahead } = this.$ui;
    const num = fantasy.getOwnStarCount();
    // A threshold without a reward in the table gives an empty list instead of a failure.
    const reward = Invoke.Config.getRowAttr('fantasyBattleStar', 'star_num', need, 'reward') ?? [];
    _title.$i18nLabel.init('12_pveFantasy9', [need]);
    this.showTask({ num, need, reward, ...claimOf(need) }, [_btnReceive, _received, _ahead]);
  }

  _onBtnReceiveTouchEnd(): void {
    // The row's data is the star threshold itself, which tells the helper which step is claimed.
    fantasy.receiveStarReward({ star: this.data! }, ({ result }) =>
      getItems.show({ getItemList: result?.rewardArr ?? [] }),
    );
  }
}

/** The tasks of the mode. */
@component('pveFantasyTask')
export class pveFantasyTask extends Popup {
  start(): void {
    Invoke.Event.on(Event.notify_updateTaskProgress, this.updateUI, this);
    this.updateUI();
    scrollToDot(this.$ui._scrollview, taskIds(), (id) => Invoke.taskData.isEnableReceiveByTaskId(id));
  }

  protected updateUI(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(taskIds());
  }
}

@component('pveFantasyTaskItem')
export class pveFantasyTaskItem extends TaskItem<number> {
  protected show(id: number): void {
    // An id that the task table does not know leaves the row undrawn.
    const task = Invoke.Config.getRowInfo('task', 'id', id);
    if (!task) return;
    // Done in this mode, they need no way there.
    this.showTask({ ...task, target_ui: 0 });
    this.$ui._labNoComplete.active = !Invoke.taskData.isReachByTaskId(id);
  }

  _onBtnReceiveTouchEnd(): void {
    netTaskHelper.receive<{ rewards?: ItemAmount[] }>({ taskIds: [this.data!] }, ({ result }) => {
      getItems.show({ getItemList: result?.rewards ?? [] });
    });
  }
}
