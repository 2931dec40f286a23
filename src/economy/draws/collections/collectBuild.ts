import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemIconMinClick } from '@/bag/itemIconMinClick';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { shopPrefab } from '@/shops/shopPrefab';
import { showWay } from '../rewards/timesRewards';
import '@/bag/itemNum';
import { onUserChange } from '@/player/onUserChange';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { playOnce } from '@/ui/motion/playOnce';
import { whenSeen } from '@/ui/motion/whenSeen';
import { Help } from '@/ui/overlays/Help';
import { FullScreen } from '@/ui/screens/FullScreen';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown, DAYS_LEFT } from '@/ui/widgets/countdown';
import { expeditionThemeHelper } from '@/units/collections/expedition/expeditionThemeHelper';
import { CollectBuildType, collectBuildHelper } from './collectBuildHelper';
import './collectBuildReward';
import './collectBuildShow';
import type { collectBuildPool } from './collectBuildPool';
import { collectDraw } from './collectDraw';
import { collectDrawList } from './collectDrawList';

const { fixed_raffle, theme_raffle } = CollectBuildType;
const COLLECT = 'mainScene/prefabs/collect/';
const LIGHT = 'spine/uiSpine/collect_draw';
const SHOP = 112;
const SHOWN = 4;
const GATHER = 0.5;
const REDS = {
  [fixed_raffle]: [Red.collectBuildFixed1, Red.collectBuildFixed5],
  [theme_raffle]: [Red.collectBuildTheme1, Red.collectBuildTheme5],
} as const;

/** Draws pieces for the collection, from a pool that stays and one that goes with the expedition's theme. */
@component('collectBuild')
export class collectBuild extends FullScreen {
  private pool = fixed_raffle;
  /** Until the pieces that were drawn come out. */
  private isGathering = false;

  start(): void {
    const { _skip, _btnGift, _btnCollect, _btnFree, _tab2 } = this.$ui;
    _tab2.$Reminder.refreshReminder(Red.collectBuildTheme);
    _btnFree.$Reminder.refreshReminder(Red.collectBuildFixed1);
    _btnGift.$Reminder.refreshReminder([Red.collectBuildGiftFixed, Red.collectBuildGiftTheme]);
    _btnCollect.$Reminder.refreshReminder(Red.collectType, 0);
    _skip.$Toggle.isChecked = StorageEx.contains(skipKey());
    _skip.on(TOGGLED, this.saveSkip, this);
    onUserChange(this, ['collectData'], this.updateUI);
    Invoke.Event.on(EventKeyEnum.expeditionThemeChange, this.updateUI, this);
    this.updateUI();
  }

  @isComponentValid()
  protected updateUI(): void {
    this.showTabs();
    this.showPool();
    this.showCountRewards();
  }

  // ---- The pools

  private showTabs(): void {
    const { _tab1, _tab2, _labTheme, _labReset } = this.$ui;
    const theme = collectBuildHelper.getRaffle(theme_raffle);
    _tab2.active = theme !== null;
    if (!theme) this.pool = fixed_raffle;
    this.$ui._labTab1.$i18nLabel.init(collectBuildHelper.getRaffle(fixed_raffle)?.name ?? '');
    this.$ui._labTab2.$i18nLabel.init(theme?.name ?? '');
    (this.pool === theme_raffle ? _tab2 : _tab1).$Toggle.isChecked = true;
    _labReset.active = expeditionThemeHelper.getCurGroup() !== null;
    const end = Invoke.userData.getServerTime() + collectBuildHelper.getThemeRaffleLeaveTime();
    for (const label of [_labTheme, _labReset]) countdown(label, end, { keys: DAYS_LEFT });
  }

  _onTab1TouchEnd(): void {
    this.choose(fixed_raffle);
  }

  _onTab2TouchEnd(): void {
    this.choose(theme_raffle);
  }

  private choose(pool: CollectBuildType): void {
    if (pool === this.pool) return;
    this.pool = pool;
    this.showPool();
  }

  private showPool(): void {
    const { _btnFree, _btnOne, _btnFive, _labOne, _labFive, _iconOne, _iconFive, _itemNum } = this.$ui;
    const raffle = collectBuildHelper.getRaffle(this.pool);
    for (const [i, cell] of nodes(this.$ui, '_show', SHOWN, 1).entries()) {
      const id = raffle?.show[i];
      cell.active = id !== undefined;
      if (id) cell.$collectBuildShow.setData({ id });
    }
    const isFree = this.pool === fixed_raffle && collectBuildHelper.getFixedFreeCount() > 0;
    _btnFree.active = isFree;
    _btnOne.active = !isFree;
    const [[one], [five]] = [raffle?.one_need ?? [], raffle?.five_need ?? []];
    for (const [icon, label, cost] of [
      [_iconOne, _labOne, one],
      [_iconFive, _labFive, five],
    ] as const) {
      if (!cost) continue;
      (icon.getComponent(itemIconMinClick) ?? icon.addComponent(itemIconMinClick)).id = cost.id;
      label.$Label.string = `x${cost.num}`;
    }
    if (one) _itemNum.$itemNum.setData({ id: one.id });
    const [single, five_] = REDS[this.pool];
    _btnOne.$Reminder.refreshReminder(single);
    _btnFive.$Reminder.refreshReminder(five_);
  }

  // ---- A draw

  _onBtnFreeTouchEnd(): void {
    this.draw(1, []);
  }

  _onBtnOneTouchEnd(): void {
    this.draw(1, collectBuildHelper.getBuildCostByType(this.pool).one_need);
  }

  _onBtnFiveTouchEnd(): void {
    this.draw(5, collectBuildHelper.getBuildCostByType(this.pool).five_need);
  }

  private draw(num: 1 | 5, cost: readonly ItemAmount[]): void {
    if (this.isGathering || itemInfoPrefab.checkCountShow(cost)) return;
    collectBuildHelper.lottery({ bFix: this.pool === fixed_raffle ? 1 : 0, num }, ({ result }) =>
      this.drawn(result?.rewardArr ?? []),
    );
  }

  private drawn(rewards: readonly ItemAmount[]): void {
    if (this.isValid && !this.$ui._skip.$Toggle.isChecked) this.gather(rewards);
    else reveal(rewards);
  }

  /** The window draws together before its pieces come out. */
  private gather(rewards: readonly ItemAmount[]): void {
    const cells = nodes(this.$ui, '_show', SHOWN, 1);
    const places = cells.map(({ position }) => position);
    const come = whenSeen(this, () => {
      this.isGathering = false;
      for (const [i, cell] of cells.entries()) {
        stopTweens(cell);
        cell.position = places[i]!;
        cell.setScale(1, 1, 1);
        cell.opacity = 255;
      }
      reveal(rewards);
    });
    this.isGathering = true;
    for (const cell of cells) tween(cell).to(GATHER, { x: 0, y: 0, scale: 0, opacity: 0 }).start();
    playOnce(this.$ui._light, LIGHT, 'run', come);
  }

  // ---- Rewards for numbers of draws

  private showCountRewards(): void {
    const { _labTimes, _rewards, _bar } = this.$ui;
    const rows = collectBuildHelper.getBuildNumRows();
    const times = collectBuildHelper.getBuildTimes();
    const { $ScrollViewE } = _rewards;
    _labTimes.$i18nLabel.init('5_build3', [times]);
    $ScrollViewE.setScrollviewDatas(rows);
    const steps = rows.map(({ num }) => num);
    showWay(_bar, _rewards, steps, times);
    const first = rows.findIndex(({ num }) => !collectBuildHelper.isGetReward(num));
    $ScrollViewE.scrollToIndex(Math.max(0, first), 0.2);
  }

  // ---- Other buttons

  private saveSkip(): void {
    if (this.$ui._skip.$Toggle.isChecked) StorageEx.set(skipKey(), 1);
    else StorageEx.remove(skipKey());
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText: '5_collectBuild_16', isI18nText: true });
  }

  _onBtnGiftTouchEnd(): void {
    openScreen(`${COLLECT}collectBuild/collectBuildGift`, 'TopFullScreen');
  }

  _onBtnCollectTouchEnd(): void {
    openScreen(`${COLLECT}collectRoom/collectRoom`, 'TopFullScreen');
  }

  _onBtnPoolTouchEnd(): void {
    const raffle = collectBuildHelper.getRaffle(this.pool);
    if (raffle)
      openScreen<collectBuildPool>(`${COLLECT}collectBuild/collectBuildPool`, 'Canvas', { group: raffle.group });
  }

  _onBtnShopTouchEnd(): void {
    shopPrefab.show(SHOP);
  }
}

const skipKey = (): string => `${Invoke.userData.getUserInfo().userId}collectBuild`;

/** First the pieces, one by one and together, then whatever else was drawn. */
function reveal(rewards: readonly ItemAmount[]): void {
  const ids = collectDraw.itemsToIds(rewards);
  const others = rewards.filter(({ id }) => !ids.includes(id));
  const showOthers = (): void => getItems.show({ getItemList: others });
  if (ids.length === 0) showOthers();
  else collectDraw.open({ ids, cbClose: () => collectDrawList.open({ ids, cbClose: showOthers }) });
}
