import { component } from '@/engine';
import { ActivityTab, type ActivityTabEntry } from './ActivityTab';
import { ActivityUIManager } from './ActivityUIManager';

/** A tab with the name of its activity. */
@component('wonderfulActivitiesItem')
export class wonderfulActivitiesItem extends ActivityTab {
  protected dress({ type, name, i18nTab }: ActivityTabEntry, isSelected: boolean): void {
    this.$ui._img.active = isSelected;
    if (ActivityUIManager.getInstance().getActivityUICfg(type)) this.$ui._title.$i18nLabel.init(i18nTab || name);
  }
}
