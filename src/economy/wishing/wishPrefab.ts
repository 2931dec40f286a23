import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex, touchInput } from '@/engine';
import { tween } from '@/engine/tween';
import { whenOutdated } from '@/net/missed';
import '@/bag/itemNum';
import { onUserChange } from '@/player/onUserChange';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { whenSeen } from '@/ui/motion/whenSeen';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { showPrice } from '../draws/drawPrice';
import type { wishHelpPrefab } from './wishHelpPrefab';
import { wishItemPrefab } from './wishItemPrefab';
import { SLOTS, WISHTYPE, wishingHelper } from './wishingHelper';
import { KIND_COLORS } from './wishRewardItemPrefab';

const TEN_DRAWS = 1065;
const GROUNDS = { [WISHTYPE.normal]: 'public/img/bg/deck', [WISHTYPE.high]: 'public/img/bg/space' } as const;
/** The pointer's angle at the first slot, and from one slot to the next. */
const FIRST = 345;
const STEP = 30;
const TURNS = 2 * SLOTS;
/** A single draw makes it exciting: so many slots take a second of their own. */
const SLOW = 3;

/** The wishing pool: a pointer runs around a ring of prizes, and points lead along a track of rewards. */
@component('wishPrefab')
export class wishPrefab extends FullScreen {
  private kind = WISHTYPE.normal;
  private slot = 0;

  start(): void {
    whenOutdated(this, this.initUI);
    Invoke.Event.on(EventKeyEnum.WISH_SELECT, this.initUI, this);
    onUserChange(this, ['wishingData'], this.showCosts);
    const { _toggle1, _toggle2 } = this.$ui;
    _toggle1.$Reminder.refreshReminder([Red.Wishing10Type1, Red.Wishing10RewardType1]);
    _toggle2.$Reminder.refreshReminder([Red.Wishing10Type2, Red.Wishing10RewardType2]);
    _toggle1.$Toggle.isChecked = true;
    this.pointer = 0;
    this.showLook();
    this.initUI();
  }

  /** Draws the chosen kind of pool. */
  initUI(): void {
    this.showPrizes();
    this.showCosts();
    this.initWishRewardLayer();
  }

  private showPrizes(): void {
    const prizes = wishingHelper.getPrizes(this.kind);
    this.$ui._nodeItems.children.forEach((cell, i) => {
      cell.active = i < prizes.length;
      if (cell.active) cell.getComponent(wishItemPrefab)!.init(prizes[i]);
    });
  }

  private showCosts(): void {
    const { _oneMoney, _oneSp, _tenMoney, _tenSp, _itemNum1, _freeSp, _freshMoneyBg, _freshMoney, _freshSp } = this.$ui;
    const one = wishingHelper.getWishCost(this.kind, 1);
    show(one, _oneMoney, _oneSp);
    show(wishingHelper.getWishCost(this.kind, 10), _tenMoney, _tenSp);
    _itemNum1.$itemNum.setData({ id: one.id });
    _freeSp.active = wishingHelper.getFreeRefreshes(this.kind) > 0;
    this.$ui._refresh.awaitsRest = _freshMoneyBg.active = !_freeSp.active;
    show(this.refreshCost, _freshMoney, _freshSp);
  }

  /** How far the points have come. */
  private initWishRewardLayer(): void {
    const { _currenScore, _progressBar, _iconLayer } = this.$ui;
    const { lotteryPoint = 0 } = wishingHelper.getPool(this.kind);
    const steps = wishingHelper.getWishRewardConfig(this.kind);
    _currenScore.$Label.string = `${lotteryPoint}`;
    _currenScore.$Label.color = hex(KIND_COLORS[this.kind]);
    _progressBar.$ProgressBar.progress = Math.min(1, lotteryPoint / (steps.at(-1)?.need ?? 1));
    _iconLayer.$ScrollViewE.setScrollviewDatas(steps, this.kind);
  }

  // ---- The two kinds

  _onToggle1TouchEnd(): void {
    this.choose(WISHTYPE.normal);
  }

  _onToggle2TouchEnd(): void {
    this.choose(WISHTYPE.high);
  }

  private choose(kind: WISHTYPE): void {
    if (kind === this.kind) return;
    this.kind = kind;
    this.showLook();
    this.initUI();
  }

  private showLook(): void {
    const { _hua, _progressBar_fill, _wishTen } = this.$ui;
    const tint = hex(KIND_COLORS[this.kind]);
    Invoke.Loader.loadSpriteFrame(GROUNDS[this.kind], this.node.getChildByName('bg')!.$Sprite);
    for (const { $Sprite } of [_hua, _progressBar_fill, _wishTen]) $Sprite.color = tint;
  }

  // ---- Other prizes

  private get refreshCost(): ItemAmount {
    return wishingHelper.getWishingConfigData<ItemAmount>(`type_${this.kind}_refresh_cost`) ?? { id: 0, num: 0 };
  }

  _onRefreshTouchEnd(): void {
    const type = this.kind;
    if (wishingHelper.getFreeRefreshes(type) === 0) {
      const limit = wishingHelper.getWishingConfigData<number>(`type_${type}_refresh`) ?? 0;
      if ((wishingHelper.getPool(type).costRefreshNum ?? 0) >= limit) {
        TooltipText.i18nShow('4_wish136');
        return;
      }
      if (!isOwned(this.refreshCost)) return;
    }
    wishingHelper.refresh({ type }, () => {
      if (!this.isValid) return;
      this.initUI();
      touchInput.holdBack(this.$ui._refresh);
      TooltipText.i18nShow('4_wish29');
    });
  }

  // ---- Draws

  _onWishOneTouchEnd(): void {
    this.draw(1);
  }

  _onWishTenTouchEnd(): void {
    if (UnlockManager.getInstance().isUnlockByCfgId(TEN_DRAWS)) this.draw(10);
    else UnlockManager.getInstance().showUnlockTips(TEN_DRAWS);
  }

  private draw(count: 1 | 10): void {
    const type = this.kind;
    const left = wishingHelper.getDrawsLeft(type);
    if (left < 1) {
      TooltipText.i18nShow('11_wish1');
      return;
    }
    if (type === WISHTYPE.high && Invoke.Card.tipHeroBagFull(count)) return;
    if (!isOwned(wishingHelper.getWishCost(type, count))) return;
    wishingHelper.lottery({ type, num: Math.min(count, left) }, ({ rewardArr, poolItemId }) => {
      const end = whenSeen(this, () => {
        getItems.show({ getItemList: rewardArr, isNoMerge: true });
        for (const red of [Red.Wishing10Type1, Red.Wishing10Type2]) ReminderProxy.changeValue(red);
        if (this.isValid) this.initUI();
      });
      if (this.isValid) this.showRewardAni(wishingHelper.getEndId(type, poolItemId), count, end);
    });
  }

  /** The pointer runs twice around and on to the slot. */
  private showRewardAni(slot: number, count: 1 | 10, done: () => void): void {
    const { _aniMask } = this.$ui;
    _aniMask.active = true;
    this.pointer = 0;
    const end = TURNS + slot;
    const run = tween(this as { pointer: number });
    if (count === 1) run.to(1, { pointer: end - SLOW });
    run
      .to(1, { pointer: end })
      .call(() => {
        _aniMask.active = false;
        done();
      })
      .start();
  }

  /** It moves by whole slots. */
  get pointer(): number {
    return this.slot;
  }

  set pointer(slot: number) {
    this.slot = slot;
    this.$ui._rewardAni.angle = FIRST - STEP * Math.floor(slot);
  }

  _onBtnHelpTouchEnd(): void {
    openScreen<wishHelpPrefab>('mainScene/prefabs/wishPrefab/wishHelpPrefab', 'Canvas', this.kind);
  }
}

function show({ id, num }: ItemAmount, label: Parameters<typeof showPrice>[1], icon: Parameters<typeof showPrice>[2]) {
  const img = Invoke.Config.getRowAttr('item', 'id', id, 'img', true) ?? '';
  showPrice({ id, num, owned: 0, icon: img, isDiamond: false }, label, icon);
}

/** Whether the player can pay it; if not, the item is explained. */
function isOwned({ id, num }: ItemAmount): boolean {
  const isEnough = Invoke.Bag.getPropertyCount(id) >= num;
  if (!isEnough) itemInfoPrefab.show({ id, idAlias: '' });
  return isEnough;
}
