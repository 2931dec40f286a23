import { pointAtMenu, showDailyShare } from '@/bag/dailyShareHelper';
import { getItems } from '@/bag/getItems';
import { isUnitType } from '@/bag/itemKinds';
import { AppConst } from '@/core/AppConst';
import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { Pool } from '@/economy/draws/buildHelper';
import { canPay, confirmPrice, priceOf, showPrice } from '@/economy/draws/drawPrice';
import { type Draw, DrawKind, type DrawnEntry } from '@/economy/draws/drawTypes';
import { component, instantiate, type Node, type NodeData, touchInput, type Vec3, view } from '@/engine';
import { tween } from '@/engine/tween';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { autoDisassemble } from './autoDisassemble';
import { openReveal, requestDraw, specialUnits, typeOf } from './drawing';
import { cardTime, drawnCard } from './drawnCard';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.DRAWCARDCOLLECT]: [from: Vec3, mode: number, target?: Vec3];
  }
}

const CARD_WIDTH = 120;
const CARD_Y = 12;
const STEP = 0.08;

/** Everything that was drawn, as a row of cards, and the offer to draw the same again. */
@component('buildCardPrefab')
export class buildCardPrefab extends Diza {
  /** One card. */
  cardNode: NodeData | null = null;
  private draw: Draw | null = null;
  private isLocked = true;
  private sharePointer: Node | undefined;

  init(draw: Draw): void {
    this.draw = draw;
    if (this.isStarted) this.begin();
  }

  start(): void {
    Invoke.Event.on(Event.WXBINDSHAREREWARDINNER, this.onShared, this);
    showDailyShare(this.$ui, AppConst.isWxGame());
    // It comes where players have just tapped through what they have drawn.
    this.$ui._again.awaitsRest = true;
    this.begin();
  }

  /** The units of that id which the player had before the draw. */
  getDatasById(id: number): Draw['heroDatas'] {
    return this.draw?.heroDatas.filter((unit) => unit.id === id) ?? [];
  }

  private begin(): void {
    if (!this.draw) return;
    const { _labAgain, _btnLayer } = this.$ui;
    _labAgain.$i18nLabel.init(this.draw.args.num === 10 ? '4_wish60' : '4_wish61');
    _btnLayer.$UIOpacity.opacity = 0;
    // Transparent buttons would take the taps, and close the screen before the cards were seen.
    _btnLayer.active = false;
    this.showCost();
    this.layOut();
  }

  private get price() {
    return priceOf(this.draw!.obj, this.draw!.args.num);
  }

  private showCost(): void {
    const { _money, _sp } = this.$ui;
    followCounts(_money, () => showPrice(this.price, _money, _sp));
  }

  // ---- Cards

  private layOut(): void {
    const { rewards } = this.draw!;
    const { _bg, _bg1, _bg2, _btnLayer } = this.$ui;
    AudioMgr.getInstance().playSound(`ui_recruit_balance_${rewards.length}`);
    this.isLocked = true;
    _bg.setScale(1, 0.08, 1);
    _bg1.setScale(1, 0.18, 1);
    _bg2.y = 0;
    tween(_bg).to(0.2, { scaleY: 1 }, 'quadOut').start();
    tween(_bg1)
      .to(0.08, { scaleY: 1 })
      .call(() => this.dealCards())
      .start();
    tween(_bg2)
      .to(0.08, { y: -(view.height + _btnLayer.height) / 2 + 29 })
      .start();
    this.scheduleOnce(
      () => {
        _btnLayer.active = true;
        tween(_btnLayer.$UIOpacity).to(0.08, { opacity: 255 }).start();
        this.isLocked = false;
      },
      Math.max(...rewards.map(({ id }, i) => STEP * (i + 1) + cardTime(id))),
    );
  }

  private dealCards(): void {
    const { rewards } = this.draw!;
    // More than ten need smaller cards to stand in one row.
    const scale = Math.min(1, 10 / rewards.length);
    this.$ui._cardLayer.setScale(scale, scale, 1);
    for (const [i, entry] of rewards.entries()) {
      const isLast = i === rewards.length - 1;
      this.scheduleOnce(() => this.dealCard(entry, i, isLast), STEP * i);
    }
  }

  private dealCard(entry: DrawnEntry, i: number, isLast: boolean): void {
    const { rewards } = this.draw!;
    const card = instantiate(this.cardNode!);
    card.setPosition(CARD_WIDTH * (i + 0.5 - rewards.length / 2), CARD_Y);
    this.$ui._cardLayer.addChild(card);
    card.getComponent(drawnCard)!.setData(entry, i, rewards, { isNew: this.getDatasById(entry.id).length === 0 });
    if (!isLast) return;
    this.$ui._blockLayer.active = false;
    autoDisassemble(rewards);
  }

  // ---- Once more

  _onAgainTouchEnd(): void {
    const { price, draw } = this;
    if (this.isLocked || !draw) return;
    if (!canPay(price) || (!draw.obj.isPolit && Invoke.Card.tipHeroBagFull(draw.args.num))) return;
    this.isLocked = true;
    const unlock = () => (this.isLocked = false);
    confirmPrice(
      price,
      draw,
      () => requestDraw(draw, (next) => this.node.isValid && this.takeOver(next), unlock),
      unlock,
    );
  }

  private takeOver(next: Draw): void {
    const { rewards, type, args } = next;
    // Whoever leaves sees at once what all draws have given on top.
    const extra = [...(this.draw?.extra ?? []), ...(next.extra ?? [])];
    const draw = { ...next, extra };
    this.draw = draw;
    this.$ui._blockLayer.active = true;
    for (const card of [...this.$ui._cardLayer.children]) card.destroy();
    this.showCost();
    // Diamonds may have taken the place of tickets.
    touchInput.renew(this.$ui._again);
    if (type) Invoke.Event.emit(Event.ACTIVITY_BUILD_CARD);
    else if (args.id === Pool.senior) Invoke.Event.emit(Event.BUILD_WISHLIST);
    if (type === DrawKind.activity && rewards.some(({ id }) => !isUnit(id))) {
      getItems.show({ getItemList: [...rewards, ...extra] });
      this.node.destroy();
      return;
    }
    const units = specialUnits(rewards, draw.heroStarMap);
    if (units.length > 0) openReveal(units, draw, undefined, () => this.node.destroy());
    else if (rewards.length > 0) this.layOut();
    else this.showNothing();
  }

  private showNothing(): void {
    TooltipText.i18nShow('4_wish108');
    this.$ui._blockLayer.active = false;
    this.isLocked = false;
  }

  /** What the pool gives on top is no card. */
  private showExtra(): void {
    getItems.show({ getItemList: this.draw?.extra });
  }

  // ---- Leaving

  _onQureTouchEnd(): void {
    this.showExtra();
    Invoke.Event.emit(Event.DRAWCARDCOLLECT, this.$ui._qure.worldPosition, 1);
    this.node.destroy();
  }

  _onBtnShareTouchEnd(): void {
    this.sharePointer ??= pointAtMenu(this.node);
  }

  private onShared(): void {
    showDailyShare(this.$ui, AppConst.isWxGame());
    this.sharePointer?.destroy();
    this.sharePointer = undefined;
  }
}

const isUnit = (id: number): boolean => isUnitType(typeOf(id));
