import { isEqual } from 'es-toolkit';
import { countItems } from '@/bag/itemNum';
import { DIAMOND, GOLD } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { whenOutdated } from '@/net/missed';
import { ReminderProxy } from '@/player/ReminderProxy';
import { scrollToDot } from '@/ui/list/scrollToDot';
import { Help } from '@/ui/overlays/Help';
import { Diza } from '@/ui/screens/Diza';
import { showPanel } from '@/ui/widgets/showPanel';
import { ActivityHelper } from './ActivityHelper';
import type { ActivityTabEntry, SelectEvent } from './ActivityTab';
import { ActivityUIManager } from './ActivityUIManager';
import type { ActivityInfo, ActivityTag, ActivityType } from './activityTypes';
import type { PanelTable, Shown } from './PanelTable';

/** From this place on a tab has to be scrolled to. */
const OUT_OF_SIGHT = 5;

const hasDot = ({ type, activityId }: ActivityInfo): boolean => {
  const red = ActivityHelper.getReminderTypeByActivityType(type);
  return red !== null && ReminderProxy.getReminderCount(red, activityId) > 0;
};

/**
 * The base of the containers: tabs for the activities of one tag, and beside them the panel of the chosen one. A panel
 * stays as it is while others are shown.
 *
 *     @component('wonderfulActivities')
 *     export class wonderfulActivities extends ActivityHub {
 *       protected tag = ActivityTag.welfare;
 *     }
 */
export abstract class ActivityHub extends Diza {
  curActivityType = 0;
  curActivityId = 0;
  /** What the opener has asked for; 0 for nothing. */
  openActivityType = 0;
  openActivityId = 0;
  private shown?: Shown;
  /** The text key of what the button at the top explains. */
  private help?: string;

  protected abstract tag: ActivityTag;
  protected readonly selectEvent: SelectEvent = EventKeyEnum.wonderfulActivities_selectTab;
  protected readonly table: PanelTable = ActivityUIManager.getInstance();
  /** What all tabs are told besides; the table of panels if there is nothing else. */
  protected readonly tabInfo: unknown;
  /** The items at the top, unless a panel asks for others. */
  protected readonly money: readonly number[] = [DIAMOND, GOLD];

  /** Shows the activity, or the first of that kind. */
  setData(type: ActivityType | 0 = 0, activityId = 0, shown?: Shown): void {
    this.openActivityType = type;
    this.openActivityId = activityId;
    this.shown = shown;
    if (this.isStarted) this.updateTabList();
  }

  start(): void {
    const { _fitScreenDigging, _btnHelp } = this.$ui;
    this.fitScreenDigging(_fitScreenDigging);
    Invoke.Event.on(this.selectEvent, this.onEventSelectTab, this);
    Invoke.Event.on(EventKeyEnum.activitie_showmoney, this.showCostItem, this);
    _btnHelp.active = false;
    this.showMoney(this.money);
    this.updateTabList();
    whenOutdated(this, this.followList);
  }

  /** Activities come and go with the days. */
  private followList(): void {
    const { $ScrollViewE: tabs } = this.$ui._scrollview;
    const idsOf = (list: readonly { activityId: number }[]) => list.map(({ activityId }) => activityId);
    const isSame = isEqual(idsOf(this.getList()), idsOf(tabs.getScrollviewDatas<ActivityTabEntry>()));
    if (!isSame) this.setData(this.curActivityType, this.curActivityId);
  }

  protected getList(): readonly ActivityInfo[] {
    return ActivityHelper.getActivityListByTag(this.tag);
  }

  updateTabList(): void {
    const list = this.getList();
    const chosen = this.wantedOf(list) ?? list[0];
    const { $ScrollViewE: tabs } = this.$ui._scrollview;
    if (!chosen) {
      // Those that it has shown are over.
      tabs.setScrollviewDatas([]);
      this.$ui._NodeA.destroyAllChildren();
      this.$ui._btnHelp.active = false;
      this.showMoney(this.money);
      return;
    }
    this.loadPrefab(chosen.type, chosen.activityId, chosen.styleType);
    tabs.setScrollviewDatas(
      list.map((activity) => this.entryOf(activity)),
      this.tabInfo ?? this.table,
    );
    const index = list.indexOf(chosen);
    if (index >= OUT_OF_SIGHT) tabs.scrollToIndex(index, 0.1, false);
    else if (!this.openActivityId && !this.openActivityType) scrollToDot(this.$ui._scrollview, list, hasDot);
    this.showHelp(chosen.type, chosen.styleType);
  }

  private wantedOf(list: readonly ActivityInfo[]): ActivityInfo | undefined {
    const { openActivityId: id, openActivityType: kind } = this;
    return list.find(({ activityId, type }) => (id ? activityId === id : type === kind));
  }

  private entryOf({ type, activityId, name, i18nTab, styleType }: ActivityInfo): ActivityTabEntry {
    const { curActivityType, curActivityId } = this;
    return { type, activityId, name, i18nTab, styleType, curActivityType, curActivityId };
  }

  /** Shows the panel of an activity; it is loaded at the first time. */
  @isComponentValid()
  loadPrefab(type: ActivityType, activityId: number, styleType?: number): void {
    // A panel that is already there doesn't ask again for what it takes.
    if (activityId !== this.curActivityId) this.showMoney(this.money);
    this.curActivityType = type;
    this.curActivityId = activityId;
    const { shown } = this;
    this.shown = undefined;
    const name = `activity_${type}_${activityId}`;
    const isKnown = showPanel(this.$ui._NodeA, name, (node) =>
      this.table.addActivityPanel(node, type, activityId, styleType, shown),
    );
    const [panel] = isKnown ? this.$ui._NodeA.getChildByName(name)!.children : [];
    if (panel) shown?.(panel);
  }

  /** Tabs of other containers use the same event. */
  protected onEventSelectTab(type: ActivityType, activityId: number, styleType?: number): void {
    if (ActivityHelper.getActivityInfoById(activityId)?.tag !== this.tag) return;
    this.loadPrefab(type, activityId, styleType);
    this.showHelp(type, styleType);
  }

  // ---- At the top

  /** The panel shows there what it takes: two items, or none for what usually stands there. */
  @isComponentValid()
  showCostItem(items: readonly { id: number }[], activityId?: number): void {
    if (activityId !== this.curActivityId) return;
    this.showMoney(items.length > 0 ? items.map(({ id }) => id) : this.money);
  }

  private showMoney(ids: readonly number[]): void {
    const { _itemNum1, _itemNum2 } = this.$ui;
    countItems(
      _itemNum1,
      _itemNum2,
      ids.map((id) => ({ id })),
    );
  }

  protected showHelp(type: ActivityType, styleType?: number): void {
    this.help = this.table.getActivityUICfg(type, styleType)?.i18nHelp;
    this.$ui._btnHelp.active = Boolean(this.help);
  }

  _onBtnHelpTouchEnd(): void {
    const { help: strText } = this;
    if (strText) Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText, isI18nText: true });
  }

  _onBtnHomeTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.switch_main, 'home');
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
