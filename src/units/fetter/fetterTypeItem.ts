import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { Diza } from '@/ui/screens/Diza';
import type { FetterGroup } from './fetterHelper';

/** The tab of a group of units that share a bond. */
@component('fetterTypeItem')
export class fetterTypeItem extends Diza {
  private group: FetterGroup | null = null;
  private index = 0;
  private selected = 0;

  setData(group: FetterGroup, index: number, selected: number): void {
    [this.group, this.index, this.selected] = [group, index, selected];
    this.updateUI();
  }

  getIndex(): number {
    return this.index;
  }

  getData(): FetterGroup | null {
    return this.group;
  }

  start(): void {
    this.updateUI();
  }

  updateUI(): void {
    if (!this.isStarted || !this.group) return;
    const { _imgLogo, _imgName, _imgSelected } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/productLogo/${this.group.logo}`, _imgLogo.$Sprite);
    _imgSelected.active = this.index === this.selected;
    _imgName.$Reminder.refreshReminder(ReminderProfessionType.FETTEROREFABBYHEROS, this.group.hero_ids);
  }
}
