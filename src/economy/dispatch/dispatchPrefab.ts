import { difference, partition, sortBy } from 'es-toolkit';
import { explainOnTap } from '@/bag/explainOnTap';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component, hex, type Node, touchInput } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { newPrivilegeHelper, PRIVILEGID } from '@/pay/newPrivilegeHelper';
import '@/bag/itemNum';
import { showItemPicture } from '@/bag/itemPicture';
import { DIAMOND } from '@/core/currency';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { whenDayTurns } from '@/player/whenDayTurns';
import type { ScrollViewE } from '@/ui/list/ScrollViewE';
import { Confirm } from '@/ui/overlays/Confirm';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { getAutoQuality, isAutoOn, planMissions, setAutoOn } from './autoDispatch';
import './dispatchGetTaskPrefab';
import type { dispatchDetailsPrefab } from './dispatchDetailsPrefab';
import { dispatchHelper, type StartResult } from './dispatchHelper';
import { dispatchItem } from './dispatchItem';
import { dispatchSetting } from './dispatchSettings';
import { isKnown, missionOf } from './missions';

/** A row of the list. */
export interface DispatchListEntry {
  type: EntryType;
  eventID: number;
  /** The place of a started mission in the record. */
  index?: number;
}

export enum EntryType {
  started = 1,
  offered,
}

const ENOUGH = hex('#ffffff');
const SHORT = hex('#ff0000');
/** Missions from this quality on are worth a question before they are given up. */
const PRECIOUS = 4;

/** The missions that units can run: those that are done, on offer and under way. */
@component('dispatchPrefab')
export class dispatchPrefab extends FullScreen {
  private entries: DispatchListEntry[] = [];
  private costIndex = 0;
  private _select = false;
  /** The row whose details are open. */
  private dispatchItem: Node | null = null;

  start(): void {
    whenOutdated(this, this.updateAll);
    const { _itemNum, _btnLevel } = this.$ui;
    dispatchHelper.noteLook(true);
    whenDayTurns(this, () => dispatchHelper.noteLook(true));
    this.listen();
    _itemNum.$itemNum.setData({ id: DIAMOND });
    _btnLevel.$Reminder.refreshReminder(Red.DispatchIsLevelRed);
    this._select = isAutoOn();
    this.$ui._checkmark.active = this._select;
    this.$ui._scrollview.$ScrollViewE.setScrollview(
      () => this.entries.length,
      null,
      (index, list) => this.makeRow(index, list),
      this,
    );
    this.updateList();
    this.updateRefresh();
    this.updateHeader();
    this.updatePrivilege();
  }

  private listen(): void {
    const { Event: events } = Invoke;
    events.on(Event.DispatchItem_Refresh, this.refreshDispatchItem, this);
    events.on(Event.DispatchItem_show, this.openDetails, this);
    events.on(Event.DispatchPrefab_update_list, this.updateAll, this);
    events.on(Event.DISPATCH_ENERGE, this.follow, this);
    events.on(Event.EXCLUSIVEPRIVILEGEFLUSH, this.updatePrivilege, this);
    events.on(Event.PRIVILEGEFLUSH, this.updatePrivilege, this);
  }

  // ---- The list

  private makeRow(index: number, list: ScrollViewE): Node {
    const cell = list.takeCell();
    const row = cell.children[0];
    row.name = `${index}`;
    row.getComponent(dispatchItem)!.setData(this.entries[index]);
    return cell;
  }

  private updateList(): void {
    this.entries = listMissions();
    this.$ui._scrollview.$ScrollViewE.refresh();
    this.$ui._labEmpty.active = this.entries.length === 0;
  }

  private updateAll(): void {
    this.updateList();
    this.updateHeader();
  }

  /** A new day brings other missions. Those that start keep their rows. */
  private follow(): void {
    const { processingList } = dispatchHelper.getDispatchData();
    const offered = dispatchHelper.getOffered();
    const shown = this.entries.flatMap(({ type, eventID }) => (type === EntryType.offered ? eventID : []));
    const gone = difference(shown, [...offered, ...processingList.map(({ eventId }) => eventId)]);
    if (gone.length > 0 || difference(offered, shown).length > 0) {
      this.dispatchItem = null;
      this.updateList();
    }
    this.updateRefresh();
    this.updateHeader();
  }

  private openDetails(row: Node): void {
    this.dispatchItem = row;
    const { eventID } = this.entries[Number(row.name)];
    openScreen<dispatchDetailsPrefab>('mainScene/prefabs/dispatchPrefab/dispatchDetailsPrefab', 'Canvas', eventID);
  }

  /** The mission stays where it is in the list, now under way. */
  @isComponentValid()
  private refreshDispatchItem({ eventData }: StartResult): void {
    const row = this.dispatchItem;
    if (row?.isValid && eventData) {
      const [started] = eventData;
      if (!started) {
        logger.error(this, 'refreshDispatchItem: the reply names no mission');
        return;
      }
      const index = dispatchHelper.getDispatchData().processingList.length - 1;
      const entry = { type: EntryType.started, eventID: started.eventId, index };
      this.entries[Number(row.name)] = entry;
      row.getComponent(dispatchItem)!.setData(entry);
    } else this.updateList();
    this.updateHeader();
  }

  // ---- The header

  private updateHeader(): void {
    const { level, point } = dispatchHelper.getDispatchData();
    const most = dispatchHelper.GetDispatchIntelligence() + dispatchHelper.GetDispatchTempIntelligence();
    const [item = 0] = dispatchSetting('dispatch_item') ?? [];
    this.$ui._labLevel.$i18nLabel.init('dispatch_level', [level]);
    this.$ui._labPoint.$Label.string = `${point}/${most}`;
    showItemPicture(this.$ui._imgPoint.$Sprite, item, true);
    explainOnTap(this.$ui._imgPoint, { id: item, idAlias: '' });
  }

  private updatePrivilege(): void {
    const { _imgPrivilege, _imgExclusive } = this.$ui;
    _imgPrivilege.active = newPrivilegeHelper.isInForce(PRIVILEGID.DISPATCH_0);
    _imgExclusive.active = newPrivilegeHelper.isInForce(PRIVILEGID.EXCLUSIVEPRIVILEGE);
  }

  // ---- New missions

  private updateRefresh(): void {
    followCounts(this.$ui._freshMoney, () => this.showRefresh());
  }

  private showRefresh(): void {
    const { _btn_refresh, _btn_freeRefresh, _freshMoney, _freshMoneySp } = this.$ui;
    const isFree = dispatchHelper.getDispatchData().flushCount < (dispatchSetting('refresh_time_day')?.[0] ?? 0);
    _btn_freeRefresh.active = isFree;
    _btn_refresh.active = !isFree;
    if (isFree) return;
    // It comes where the free one was.
    _btn_refresh.awaitsRest = true;
    const options = dispatchSetting('refresh_cost') ?? [];
    const affordable = options.findIndex(canPay);
    this.costIndex = affordable < 0 ? options.length - 1 : affordable;
    const cost = options[this.costIndex];
    if (!cost) return;
    _freshMoney.$Label.string = `${cost.num}`;
    _freshMoney.$Label.color = affordable < 0 ? SHORT : ENOUGH;
    showItemPicture(_freshMoneySp.$Sprite, cost.id, true);
  }

  _onBtn_refreshTouchEnd(): void {
    const cost = dispatchSetting('refresh_cost')?.[this.costIndex];
    if (!cost || !canPay(cost)) TooltipText.i18nShow('2_10015');
    else this.askAndFlush(this.costIndex);
  }

  _onBtn_freeRefreshTouchEnd(): void {
    this.askAndFlush(0);
  }

  private askAndFlush(index: number): void {
    const isPrecious = dispatchHelper.getOffered().some((id) => missionOf(id).quality >= PRECIOUS);
    if (isPrecious) Confirm.show({ strTip: '8_dispatch_4', cbClickR: () => this.flush(index) });
    else this.flush(index);
  }

  private flush(index: number): void {
    dispatchHelper.flushEvent(() => this.onFlushed(), index);
  }

  @isComponentValid()
  private onFlushed(): void {
    this.updateList();
    this.updateRefresh();
    // The next refresh may cost something else.
    touchInput.holdBack(this.$ui._btn_refresh);
    this.startAll();
  }

  private startAll(): void {
    const quality = getAutoQuality();
    if (!isAutoOn() || quality === undefined) return;
    const plan = planMissions(quality);
    if (plan.length > 0) dispatchHelper.eventStart(plan, () => this.onStarted());
  }

  @isComponentValid()
  private onStarted(): void {
    TooltipText.i18nShow('2_10307');
    this.updateAll();
  }

  // ---- Missions that start by themselves

  _onBtn_autoTouchEnd(): void {
    const { _checkmark, _dispatchGetTaskPrefab } = this.$ui;
    this._select = !this._select;
    setAutoOn(this._select);
    _checkmark.active = this._select;
    _dispatchGetTaskPrefab.active = true;
    if (this._select) Invoke.Event.emit(Event.DispatchTask_Refresh);
  }

  _onBtnLevelTouchEnd(): void {
    openScreen('mainScene/prefabs/dispatchPrefab/dispatchLevelPrefab', 'Canvas');
  }
}

const canPay = ({ id, num }: ItemAmount): boolean => Invoke.Bag.getItemCount(id) >= num;

/** Done missions first, then those on offer, then those under way; the best of each first. */
export function listMissions(): DispatchListEntry[] {
  const { processingList, eventList } = dispatchHelper.getDispatchData();
  const now = Invoke.userData.getServerTime();
  const started = processingList.map(({ eventId }, index) => ({ type: EntryType.started, index, eventID: eventId }));
  const [done, running] = partition(started, ({ index }) => processingList[index].endTime <= now);
  const offered = eventList.map((eventID) => ({ type: EntryType.offered, eventID }));
  const bestFirst = (entries: DispatchListEntry[]): DispatchListEntry[] =>
    sortBy(
      entries.filter(({ eventID }) => isKnown(eventID)),
      [({ eventID }) => -missionOf(eventID).quality, 'eventID'],
    );
  return [done, offered, running].flatMap(bestFirst);
}
