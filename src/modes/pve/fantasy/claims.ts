import { ClaimRow } from '@/bag/ClaimRow';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { netTaskHelper } from '@/tasks/netTaskHelper';
import { TaskItem } from '@/tasks/TaskItem';
import { Popup } from '@/ui/screens/Popup';
import { pveFantasyHelper as fantasy, taskIds } from './pveFantasyHelper';

/** What the stars of all bosses together bring. */
@component('pveFantasyStarReward')
export class pveFantasyStarReward extends Popup {
  start(): void {
    onUserChange(this, ['fantasyBattleData'], this.updateUI);
    this.updateUI();
  }

  protected updateUI(): void {
    const steps = Invoke.Config.getRowInfos('fantasyBattleStar').map(({ star_num }) => star_num);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(steps);
  }
}

@component('pveFantasyStarRewardItem')
export class pveFantasyStarRewardItem extends ClaimRow<number> {
  protected readonly slash = '/';

  protected show(need: number): void {
    const { _title, _btnReceive, _received, _ahead } = this.$ui;
    const num = fantasy.getOwnStarCount();
    const isReceived = fantasy.isReceiveStarReward(need);
    const reward = Invoke.Config.getRowAttr('fantasyBattleStar', 'star_num', need, 'reward') ?? [];
    _title.$i18nLabel.init('12_pveFantasy9', [need]);
    this.showTask({ num, need, reward, isReceived, isAchieve: !isReceived && num >= need }, [
      _btnReceive,
      _received,
      _ahead,
    ]);
  }

  _onBtnReceiveTouchEnd(): void {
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
  }

  protected updateUI(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(taskIds());
  }
}

@component('pveFantasyTaskItem')
export class pveFantasyTaskItem extends TaskItem<number> {
  protected show(id: number): void {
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
