import '@/player/Reminder';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Diza } from '@/ui/screens/Diza';
import { openWanted } from '@/ui/screens/openScreen';
import { gamePreviewHelper, type PreviewEntry } from './gamePreviewHelper';

/** What the rows share with the pop-up. */
export interface PreviewInfo {
  /** The row that shows its tasks. */
  openId: number | null;
  /** A row has opened, or closed. */
  cbDown(): void;
  cbUp(): void;
}

const NO_DATA = 130;

/** Shows the features that the player works towards, what leads to each, and the reward for getting there. */
@component('gamePreview')
export class gamePreview extends Diza {
  private type = 1;
  private readonly info: PreviewInfo = {
    openId: null,
    cbDown: () => this.list.refresh(),
    cbUp: () => this.list.refresh(),
  };

  start(): void {
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.updateList, this);
    this.$ui._toggle1.$Toggle.isChecked = true;
    this.$ui._toggle1.$Reminder.refreshReminder(Red.gamePreviewTask, 1);
    this.$ui._toggle2.$Reminder.refreshReminder(Red.gamePreviewTask, 2);
    this.list.initScrollview([], 'gamePreviewItem', (index) => this.heightOf(index));
    this.updateList();
  }

  private get list() {
    return this.$ui._scrollview.$ScrollViewE;
  }

  private heightOf(index: number): number {
    const entry = this.list.getScrollviewDatas<PreviewEntry>()[index];
    if (!entry) return NO_DATA;
    return entry.id === this.info.openId ? entry.itemOpenH : entry.itemH;
  }

  @isComponentValid()
  private updateList(): void {
    this.list.setScrollviewDatas(gamePreviewHelper.getList(this.type), this.info);
    this.list.refresh();
  }

  private select(type: number): void {
    if (type === this.type) return;
    this.type = type;
    this.updateList();
    this.list.refreshScrollview();
  }

  _onToggle1TouchEnd(): void {
    this.select(1);
  }

  _onToggle2TouchEnd(): void {
    this.select(2);
  }

  _onBtnTipsTouchEnd(): void {
    openWanted('mainScene/prefabs/gamePreview/gameInfo', 'Canvas');
  }

  _onClosebgTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
