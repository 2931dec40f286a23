import { Invoke } from '@/core/services';
import { component, type Node, timers } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { openScreen } from '@/ui/screens/openScreen';
import { HeldPiece, TradeTip } from './HeldPiece';
import type { TradeMoveStep } from './moveSteps';
import { showPicture, TRADE } from './tradeAssets';
import { tradeCityPrefab } from './tradeCityPrefab';
import { type TradeEventConfig, type TradeSquare, tradeHelper } from './tradeHelper';

const CITY = `${TRADE}tradeCityPrefab`;
const FADE = 0.3;
const OPENING = 0.48;
/** How high the bubble stands, also above the trade button. */
const [LOW, HIGH] = [13, 40];
/** The bubble of this city stands at the other side. */
const LEFT_CORNER = '19';
const BAD_NEWS = 2;

/** A city on the trade board: what goes on there, and the way in while the figure stands on it. */
@component('tradeItemCityPrefab')
export class tradeItemCityPrefab extends HeldPiece {
  protected readonly tip = TradeTip.city;
  private _index = '';
  private _data: TradeSquare | TradeMoveStep | null = null;
  private _info: TradeEventConfig | null = null;

  protected override get held(): Node {
    return this.$ui._sp;
  }

  start(): void {
    super.start();
    this.updateUI();
  }

  setData(square: TradeSquare, index: string): void {
    this._data = square;
    this._index = index;
    if (this.isStarted) this.updateUI();
  }

  private updateUI(): void {
    if (!this._index) return;
    const { citySp, cityName } = tradeHelper.getTradeCityData(this._index);
    showPicture(this.$ui._sp, citySp);
    this.$ui._cityName.$i18nLabel.init(cityName);
    if (this._index === LEFT_CORNER) this.mirror();
    this.refreshConsult(tradeHelper.getCityEvent(this._index));
  }

  private mirror(): void {
    const { _cityNameBg, _cityName, _trade } = this.$ui;
    _cityNameBg.setPosition(-65, 32);
    _cityNameBg.scaleX = -Math.abs(_cityNameBg.scaleX);
    _cityName.setPosition(-65, 43);
    _trade.setPosition(-93.5, 9);
  }

  // ---- What goes on

  /** Shows another event, or none. */
  refreshConsult(info: TradeEventConfig | null): void {
    this._info = info;
    const { bubble } = this;
    const { _cellTipBgLeft, _cellTipBgRight, _tipLabelLeft, _tipLabelRight, _trade } = this.$ui;
    _cellTipBgLeft.active = _cellTipBgRight.active = false;
    if (!bubble) return;
    bubble.active = true;
    bubble.y = _trade.active ? HIGH : LOW;
    (bubble === _cellTipBgRight ? _tipLabelRight : _tipLabelLeft).$i18nLabel.init(info!.label_desc);
    showPicture(bubble, info!.citySignType === BAD_NEWS ? 'cellTipBgRed' : 'cellTipBgGreen');
    wobble(bubble);
  }

  /** The bubble of this city's side, if there is something to say. */
  private get bubble(): Node | null {
    if (!this._info?.label_desc) return null;
    return this._index === LEFT_CORNER ? this.$ui._cellTipBgRight : this.$ui._cellTipBgLeft;
  }

  // ---- The figure comes and goes

  private get sights(): readonly Node[] {
    const { _sp, _cityNameBg, _cityName } = this.$ui;
    return [_sp, _cityNameBg, _cityName];
  }

  /** The figure stands here already. */
  showTrade(arrival: TradeMoveStep): void {
    this._data = arrival;
    for (const sight of this.sights) sight.active = false;
    this.$ui._trade.active = true;
    this.showTradeSetPos();
  }

  private showTradeSetPos(): void {
    const { bubble } = this;
    if (!bubble) return;
    bubble.active = true;
    bubble.y = HIGH;
  }

  /** The figure has arrived: the city opens, and `done` runs once it is open. */
  showAction(step: TradeMoveStep, done: () => void): void {
    this._data = step;
    const { _trade } = this.$ui;
    const { bubble } = this;
    _trade.active = true;
    _trade.opacity = 0;
    for (const node of [...this.sights, ...(bubble ? [bubble] : [])]) tween(node).to(FADE, { opacity: 0 }).start();
    tween(_trade).delay(FADE).to(FADE, { opacity: 255 }).start();
    if (bubble) {
      tween(bubble)
        .delay(FADE)
        .call(() => this.showTradeSetPos())
        .to(FADE, { opacity: 255 })
        .start();
    }
    this.showTradeUI(done);
  }

  /** The city's screen grows out of the trade button. */
  private showTradeUI(done: () => void): void {
    const from = this.$ui._trade.worldPosition;
    Invoke.Loader.loadPrefab(
      CITY,
      'Canvas',
      (screen) => {
        screen.getComponent(tradeCityPrefab)!.setData(this._data as TradeMoveStep);
        const { x, y } = screen.parent!.toLocal(from);
        screen.setScale(0.01, 0.01, 1);
        tween(screen)
          .delay(0.03)
          .call(() => screen.setPosition(x, y))
          .parallel(tween(screen).to(0.2, { x: 0, y: 0 }, 'cubicOut'), tween(screen).to(0.45, { scale: 1 }))
          .start();
        // Also for a player who closes it before it is open: he throws on.
        timers.schedule(null, done, OPENING, 1);
      },
      done,
    );
  }

  /** The figure has left. */
  showAction1(): void {
    const { _trade } = this.$ui;
    tween(_trade)
      .to(FADE, { opacity: 0 })
      .call(() => {
        _trade.active = false;
      })
      .start();
    const { bubble } = this;
    if (bubble) bubble.y = LOW;
    for (const node of [...this.sights, ...(bubble ? [bubble] : [])]) {
      node.active = true;
      tween(node).to(FADE, { opacity: 255 }).start();
    }
  }

  /** The button is still there while the figure sets out for another city, whose prices count by then. */
  _onTradeTouchEnd(): void {
    if (tradeHelper.getSerData().curLattice !== Number(this._index)) return;
    openScreen<tradeCityPrefab>(CITY, 'Canvas', this._data as TradeMoveStep);
  }
}

/** Shakes the bubble every few seconds, for as long as it exists. */
function wobble(bubble: Node): void {
  stopTweens(bubble);
  bubble.angle = 0;
  const shaking = tween(bubble).delay(5);
  for (const seconds of [0.08, 0.05]) for (const angle of [12, 0, -12, 0]) shaking.to(seconds, { angle });
  shaking.forever().start();
}
