import { pick } from 'es-toolkit';
import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { follow } from '@/core/redrawing';
import { Invoke } from '@/core/services';
import { component, hex, type Node, type NodeData, Prefab, TouchType } from '@/engine';
import '@/bag/itemIconPrefab';
import { whenOutdated } from '@/net/missed';
import { PlayerEvent } from '@/net/PlayerEvent';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { wouldBeMissed } from '@/units/growth/materials';
import { askToUseUp, warningOf } from '@/units/star/starUp';
import { newWorldBuyPrefab } from './newWorldBuyPrefab';
import { newWorldHelper, recoveryRow } from './newWorldHelper';
import './newWorldRecoveryItem';
import { entriesOf, gainsOf, keyOf, missedAmong, type RecoveryEntry, recoveryExp, Tab } from './recoveryRules';

const TABS = [Tab.items, Tab.units, Tab.robots];
/** Where the player has what can be handed in, and what keeps units and robots from it. */
const HOLDS = ['propMap', 'heroMap', 'reinforceMap', 'friendHelpData', 'commonCountData'];
const PICTURES = 'mainScene/img/recovery/paging';
const [CHOSEN, OTHER] = [hex('#2A2926'), hex('#B9DF1B')];
/** Where things stand once there is no next level to compare with. */
const AT_THE_TOP = {
  _lab1: [-141.5, -135.5],
  _lab2: [117.5, -135.5],
  _addLayer1: [-53.5, -186.5],
  _addLayer2: [205.5, -186.5],
} as const;

type Bonus = { hp: number; atk: number };

/** Takes what the player no longer needs, and makes units and ship stronger for it. */
@component('newWorldRecoveryPrefab')
export class newWorldRecoveryPrefab extends FullScreen {
  tab: NodeData | null = null;

  readonly _title = ['recovery_01', 'recovery_02', 'recovery_03'];
  _selectIndex = Tab.items;
  /** What each tab lists, with what is chosen of it, once it was looked at. */
  _obj: Partial<Record<Tab, RecoveryEntry[]>> = {};
  _list: RecoveryEntry[] = [];

  start(): void {
    Invoke.Event.on(EventKeyEnum.NEW_WORLD_RECOVERY, this.onCount, this);
    whenOutdated(this, this.renew);
    Invoke.Event.on(PlayerEvent.changed, this.onChange, this);
    this.initUI();
  }

  // ---- Tabs

  initUI(): void {
    const { _btns } = this.$ui;
    const prefab = Prefab.within(this.tab!);
    for (const [e, key] of this._title.entries()) {
      const tab = prefab.instantiate();
      tab.name = `${e}`;
      _btns.addChild(tab);
      tab.setPosition(0, -tab.height / 2 - e * tab.height * 1.04);
      tab.getChildByName('title')!.$i18nLabel.init(key);
      tab.on(TouchType.End, () => this.chooseTab(e), this);
    }
    this.showTab(this._selectIndex);
    this.refreshUI();
  }

  private chooseTab(index: Tab): void {
    this.showTab(index);
    this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }

  private showTab(index: Tab): void {
    this._selectIndex = index;
    for (const [e, tab] of this.$ui._btns.children.entries()) this.initTitle(tab, e === index);
    this._list = this.getConfig(index);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this._list, { choose: this.choose.bind(this) });
    this.$ui._labEmpty.active = this._list.length === 0;
  }

  initTitle(tab: Node, isChosen: boolean): void {
    Invoke.Loader.loadSpriteFrame(PICTURES + (isChosen ? '_sel' : ''), tab.$Sprite);
    tab.getChildByName('title')!.$Label.color = isChosen ? CHOSEN : OTHER;
  }

  getConfig(tab: Tab): RecoveryEntry[] {
    this._obj[tab] ??= entriesOf(tab);
    return this._obj[tab];
  }

  // ---- Choosing

  private choose(entry: RecoveryEntry, index: number): void {
    if (entry.isKept) TooltipText.i18nShow(this._selectIndex === Tab.robots ? 'recovery_serving' : 'recovery_kept');
    else if (entry.select || this._selectIndex !== Tab.items) {
      entry.buyCount = 1;
      this.click(entry);
    } else newWorldBuyPrefab.show({ id: entry.id, num: entry.num, buyCount: entry.buyCount || undefined, index });
  }

  /** The list may have changed while the player was asked. */
  private onCount({ id, buyCount }: { id: number; buyCount: number }): void {
    const entry = this.getConfig(Tab.items).find((one) => one.id === id);
    if (!entry) return;
    entry.buyCount = Math.min(buyCount, entry.num);
    if (!entry.select) this.click(entry);
  }

  /** Chooses it, or no longer. */
  click(entry: RecoveryEntry): void {
    entry.select = !entry.select;
    this.$ui._scrollview.$ScrollViewE.refresh();
    this.refreshUI();
  }

  private chosen(tab: Tab): { entry: RecoveryEntry; num: number }[] {
    const entries = this._obj[tab] ?? [];
    return entries.filter(({ select }) => select).map((entry) => ({ entry, num: entry.buyCount }));
  }

  private allChosen() {
    return TABS.flatMap((tab) => this.chosen(tab));
  }

  // ---- What it brings

  refreshUI(): void {
    const { items, exp } = gainsOf(this.allChosen());
    const [gift = this.firstGift()] = items;
    if (gift) this.$ui._itemIconPrefab.$itemIconPrefab.setData({ ...gift, isClickShowInfo: true });
    this.showLevel(exp);
  }

  private firstGift() {
    const [gift] = Invoke.Config.get('recovery_item')?.getRow(0)?.getValFromColName('get_item') ?? [];
    return gift && { id: gift.id, num: 0 };
  }

  private showLevel(exp: number): void {
    const { _level, _levelNum, _levelNum1, _levelNum2, _bar, _bar1, _nextLevLb, _nextLevLb1 } = this.$ui;
    const { level, progress, goal } = recoveryExp();
    const isTop = goal === undefined;
    const most = goal ?? recoveryRow(level)?.exp ?? 0;
    const done = isTop ? most : progress;
    _level.$i18nLabel.init(isTop ? '7_newWorld28' : 'recovery_04', [level]);
    _levelNum.$Label.string = `${done}`;
    _levelNum1.active = !isTop && exp > 0;
    _levelNum1.$Label.string = `+${exp}`;
    _levelNum2.$Label.string = `/${most}`;
    _bar.$ProgressBar.progress = isTop ? 1 : done / most;
    _bar1.active = !isTop;
    _bar1.$ProgressBar.progress = Math.min(1, (done + exp) / (most || 1));
    _nextLevLb.active = _nextLevLb1.active = !isTop;
    if (isTop) for (const [name, [x, y]] of Object.entries(AT_THE_TOP)) this.$ui[name].setPosition(x, y);

    const [now, next] = [recoveryRow(level), recoveryRow(level + 1)];
    const units = (row = now): Bonus => ({ hp: row?.hero_hp ?? 0, atk: row?.hero_atk ?? 0 });
    const ship = (row = now): Bonus => ({ hp: row?.captain_hp ?? 0, atk: row?.captain_atk ?? 0 });
    this.addNum(this.$ui._addLayer1, units(), units(next ?? now));
    this.addNum(this.$ui._addLayer2, ship(), ship(next ?? now));
  }

  addNum(block: Node, now: Bonus, next: Bonus): void {
    block.getChildByName('addLb')!.$i18nLabel.init('recovery_10', [now.hp]);
    block.getChildByName('addLb1')!.$i18nLabel.init('recovery_11', [now.atk]);
    const more = (name: string, value: number) => {
      const label = block.getChildByName(name)!;
      label.active = value !== 0;
      label.$Label.string = `[+${value}]`;
    };
    more('addLb2', next.hp - now.hp);
    more('addLb3', next.atk - now.atk);
  }

  // ---- Handing in

  _onBtnRecoveryTouchEnd(): void {
    if (this.allChosen().length === 0) {
      TooltipText.i18nShow('7_newWorld26');
      return;
    }
    const aliases = (tab: Tab) => this.chosen(tab).map(({ entry }) => entry.hero!.idAlias);
    const data = {
      itemArr: this.chosen(Tab.items).map(({ entry: { id }, num }) => ({ id, num })),
      heroIdAliasArr: aliases(Tab.units),
      reinforceIdAliasArr: aliases(Tab.robots),
    };
    const go = (): void =>
      newWorldHelper.recovery(data, ({ result }) => {
        if (result?.rewardArr?.length) getItems.show({ getItemList: result.rewardArr });
        else TooltipText.i18nShow('11_newWorld2');
        if (this.node.isValid) this.resetData();
      });
    const isMissed = (unit: HeroRecord): boolean => wouldBeMissed(unit) || warningOf(unit) !== '';
    askToUseUp(data.heroIdAliasArr, go, isMissed, missedAmong(data.reinforceIdAliasArr));
  }

  private onChange(delta: object): void {
    if (HOLDS.some((map) => map in delta)) follow(() => this.renew());
  }

  /** What there is less of now, or is kept, is chosen no longer: it may have been handed in, though the answer got lost. */
  private renew(): void {
    const before = this._obj;
    this._obj = {};
    for (const tab of TABS) {
      for (const was of before[tab]?.filter(({ select }) => select) ?? []) {
        const entry = this.getConfig(tab).find((one) => keyOf(one) === keyOf(was));
        if (entry && !entry.isKept && entry.num >= was.num) Object.assign(entry, pick(was, ['select', 'buyCount']));
      }
    }
    this.showTab(this._selectIndex);
    this.refreshUI();
  }

  /** What was handed in is gone. */
  private resetData(): void {
    this._obj = {};
    this.showTab(this._selectIndex);
    this.refreshUI();
  }
}
