import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DrawPage } from '../DrawPage';
import type { Draw } from '../drawTypes';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { openScreen } from '@/ui/screens/openScreen';
import './reinforceBuildBg';
import { reinforceBuildHelper } from './reinforceBuildHelper';
import './reinforceBuildReward';
import type { reinforceCallAni } from './reinforceCallAni';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.reinforce_items]: [items: readonly number[]];
  }
}

const FOLDER = 'mainScene/prefabs/carrierPrefab/reinforce/reinforceBuild/';

/** Draws reinforcement robots, and what they are made of. */
@component('reinforceBuild')
export class reinforceBuild extends DrawPage {
  /** The reward whose content was told last. */
  private explained = -1;

  protected get cost() {
    return reinforceBuildHelper.getBuildCost();
  }

  onEnable(): void {
    Invoke.Event.on(EventKeyEnum.change_userData, this.refresh, this);
    super.onEnable();
  }

  start(): void {
    const { _wishOne, _wishFree, _wishTen } = this.$ui;
    _wishOne.$Reminder.refreshReminder(Red.reinforceBuild1);
    _wishFree.$Reminder.refreshReminder(Red.reinforceBuildFree);
    _wishTen.$Reminder.refreshReminder(Red.reinforceBuild10);
    super.start();
  }

  refresh(): void {
    super.refresh();
    const { one_costitem, one_costdiamond } = this.cost;
    const items = [...(one_costitem || []), ...(one_costdiamond || [])].map(({ id }) => id);
    if (this.node.activeInHierarchy) Invoke.Event.emit(EventKeyEnum.reinforce_items, items);
  }

  protected writePrices(): void {
    super.writePrices();
    const { _wishFree, _wishOne, _labPoints, _labDiamonds, _rewards } = this.$ui;
    _wishFree.active = reinforceBuildHelper.isFreeBuild();
    _wishOne.active = !_wishFree.active;
    _labPoints.$i18nLabel.init('reinforce_points', [reinforceBuildHelper.getBuildTimes()]);
    _labDiamonds.active = reinforceBuildHelper.isLimitDiamondBuild();
    _labDiamonds.$i18nLabel.init('reinforce_diamondsLeft', [reinforceBuildHelper.getTodayDiamondBuildLeaveTimes()]);
    _rewards.$ScrollViewE.setScrollviewDatas(reinforceBuildHelper.getSummonRewardRows(), {
      cbUpdateList: () => this.refresh(),
      cbClick: (index: number) => this.explain(index),
    });
  }

  private explain(index: number): void {
    const { _tip, _tipItems } = this.$ui;
    _tip.active = index !== this.explained || !_tip.active;
    this.explained = index;
    _tipItems.$ScrollViewE.setDatas(explained(reinforceBuildHelper.getSummonRewardRows()[index].reward));
  }

  _onWishFreeTouchEnd(): void {
    this.draw(1, true);
  }

  protected showDrawn({ rewards }: Draw): void {
    openScreen<reinforceCallAni>(`${FOLDER}reinforceCallAni`, 'TopFullScreen', rewards);
  }

  _onBtnPrivilegeTouchEnd(): void {
    openScreen(`${FOLDER}reinforceBuildPrivilege`, 'Canvas');
  }
}
