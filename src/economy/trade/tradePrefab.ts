import { cloneDeep } from 'es-toolkit';
import { showItemPicture } from '@/bag/itemPicture';
import { AudioMgr } from '@/core/AudioMgr';
import { CoinTool } from '@/core/CoinTool';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { isComponentValid } from '@/core/GameDecorator';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { component, type Node, type Prefab, TouchType } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { VLWChatSDKHelper } from '@/net/bridges/VLWChatSDKHelper';
import { isTellingMissed, whenOutdated } from '@/net/missed';
import { onUserChange } from '@/player/onUserChange';
import { whenDayTurns } from '@/player/whenDayTurns';
import type { RankRewardBand } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import { showRanking } from '@/rankings/showRanking';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { isBetween, LAP_END, pointOf, START } from './boardGround';
import type { HeldTip } from './HeldPiece';
import { moveSteps, standingAt, type TradeMoveStep } from './moveSteps';
import { TradeClock } from './TradeClock';
import { TradeFigure } from './TradeFigure';
import { showPicture, TRADE } from './tradeAssets';
import { tradeBoxPrefab } from './tradeBoxPrefab';
import './tradeEventItemPrefab';
import { BonusType, type MoveResult, SquareType, type TradeState, tradeHelper } from './tradeHelper';
import type { tradeHelpPrefab } from './tradeHelpPrefab';
import { tradeItemCityPrefab } from './tradeItemCityPrefab';
import { tradeTipsPrefab } from './tradeTipsPrefab';
import { tradeWarehouseLayerPrefab } from './tradeWarehouseLayerPrefab';

declare module '@/core/tables' {
  interface Tables {
    trade_rank_reward: Omit<RankRewardBand, 'reward'> & { local_items: RankRewardBand['reward'] };
  }
}

const SEEN = '_tradeFirst';
const MARKER = 15;
const DIE = 76;
/** Seconds until dice that haven't come are asked for again. */
const RETRY = 2;

/** The trade game's board: dice take the player's figure around it, from city to city. */
@component('tradePrefab')
export class tradePrefab extends FullScreen {
  private readonly _posNode = new Map<number, Node>();
  private _cellMoveData: TradeMoveStep[] = [];
  private _diceCount = 0;
  private _clcikDice = false;
  private _eventIndex = 0;
  private _tradeBtnType: 'up' | 'down' = 'up';
  private _tradeId = 0;
  private _tradeTipsPrefab: Node | null = null;
  private _wareHouseLayer: Node | null = null;
  private held: HeldTip | undefined;
  private figure!: TradeFigure;
  private clock!: TradeClock;
  /** Grows with each new lap: pieces of an earlier one that arrive late are not wanted. */
  private lap = 0;

  start(): void {
    const { _people, _cell, _clockZao, _progressZao } = this.$ui;
    Invoke.Event.on(Event.TRADE_TIPS, this.closeTips, this);
    Invoke.Event.on(Event.TRADE_REFRESH, this.refreshEvents, this);
    Invoke.Event.on(Event.TRADE_BUY, this.refreshWarehouse, this);
    this.figure = new TradeFigure(_people, _cell);
    this.clock = new TradeClock(_clockZao, _progressZao);
    this.figure.hide();
    showPicture(_people, `people/${Invoke.userData.getUserInfo().gender}`);
    whenDayTurns(this, this.renew);
    whenOutdated(this, this.refreshWarehouse);
    this.initUI();
  }

  private initUI(): void {
    const { _leftLayer, _rightLayer } = this.$ui;
    askUntilKnown(this, (answered) => tradeHelper.enter({}, () => answered() && this.onEntered()));
    this._tradeId = tradeHelper.getTradeConfigureData('coin_itemid')[0] ?? 0;
    this.initTradeMoney();
    this.explainOnce();
    this.fitScreenDiggingLeft(_leftLayer);
    this.fitScreenDiggingRight(_rightLayer);
  }

  /** The board shows what it has taken over: each day has another one. */
  private renew(): void {
    tradeHelper.enter({}, () => this.initBoard());
  }

  @isComponentValid()
  private onEntered(): void {
    this.initBoard();
    onUserChange(this, ['privilegeTime', 'tradeData'], this.followRecord);
    this.initWareHouseLayer();
  }

  @isComponentValid()
  private initBoard(): void {
    this.figure.hide();
    this.clock.initClock(tradeHelper.getSerData().curActionCount, true);
    this.initItem();
    this.showFirstEvent();
    this.initDice();
    this.starAction();
  }

  private explainOnce(): void {
    const key = `${Invoke.userData.getUserInfo().userId}${SEEN}`;
    if (StorageEx.contains(key)) return;
    openScreen<tradeHelpPrefab>(`${TRADE}tradeHelpPrefab`, 'Canvas', 1);
    StorageEx.set(key, 1);
  }

  // ---- The money

  private initTradeMoney(): void {
    const { _imgIcon, _itemNumDiamond } = this.$ui;
    showItemPicture(_imgIcon.$Sprite, this._tradeId, true);
    VLWChatSDKHelper.specialNodeRightSapce(_itemNumDiamond);
    followCounts(this.$ui._labNum, () => this.followMoney());
  }

  private get money(): number {
    return Invoke.Bag.getItemCount(this._tradeId);
  }

  private showMoney(count: number): void {
    this.$ui._labNum.$Label.string = shortMoney(count);
  }

  /** Lets the counter run up to what the player has now. */
  private labelRun(): void {
    const counter = { value: 1 };
    const onUpdate = (): void => {
      if (this.isValid) this.showMoney(Math.ceil(counter.value));
    };
    tween(counter).to(0.6, { value: this.money }, { onUpdate }).start();
  }

  /** While the figure moves, what it wins shows as it arrives. */
  private followMoney(): void {
    const { money } = this;
    if (!this._clcikDice) this.showMoney(money);
  }

  // ---- The board

  private initItem(): void {
    const { _itemsLayer, _itemsLayerTop } = this.$ui;
    const { latticeMap, curLattice } = tradeHelper.getSerData();
    for (const piece of [..._itemsLayer.children, ..._itemsLayerTop.children]) piece.destroy();
    this._posNode.clear();
    this.lap++;
    for (const [key, square] of Object.entries(latticeMap)) {
      const id = Number(key);
      if (square.type === SquareType.city) {
        this.addPiece('tradeItemCityPrefab', id, (node) => {
          const city = node.getComponent(tradeItemCityPrefab)!;
          city.setData(square, key);
          if (id === curLattice) city.showTrade(standingAt(id));
        });
      } else if (square.type === SquareType.bonus && square.subType && id >= curLattice) {
        this.addPiece(`tradeItem${square.subType}Prefab`, id, (node) => {
          node.active = false;
          if (id !== curLattice) this.rewardsItemsAction(node);
        });
      }
    }
  }

  private addPiece(name: string, square: number, added: (node: Node) => void): void {
    const { lap } = this;
    const layer = this.$ui[isBetween(square, 8, 18) ? '_itemsLayerTop' : '_itemsLayer'];
    Invoke.Loader.loadPrefab(`${TRADE}${name}`, layer, (node) => {
      if (lap !== this.lap) {
        node.destroy();
        return;
      }
      node.position = { ...pointOf(square, MARKER), z: 0 };
      this._posNode.set(square, node);
      added(node);
    });
  }

  /** Brings a new marker into view. */
  private rewardsItemsAction(node: Node): void {
    node.active = true;
    node.setScale(0, 0, 1);
    tween(node).to(0.3, { scale: 1 }, 'backOut').start();
  }

  /** Takes a marker that has been used away. */
  private nodeAction(square: number, done?: () => void): void {
    const node = this._posNode.get(square);
    this._posNode.delete(square);
    if (!node?.isValid) {
      done?.();
      return;
    }
    tween(node)
      .parallel(tween(node).to(0.25, { scale: 1.4 }), tween(node).to(0.25, { opacity: 0 }))
      .call(() => {
        node.active = false;
        done?.();
      })
      .start();
  }

  /** The start comes into view, with `again` after the figure has left it. */
  private starAction(again = false): void {
    const { _start } = this.$ui;
    const { curLattice } = tradeHelper.getSerData();
    const { x, y } = pointOf(START, MARKER);
    const isStanding = curLattice === START && !again;
    stopTweens(_start);
    _start.active = true;
    _start.setScale(0, 0, 1);
    _start.setPosition(x, y - 30);
    if (!isStanding && !again) this.figure.stand(curLattice);
    tween(_start)
      .to(0.5, { y, scale: 1 }, 'cubicIn')
      .delay(0.5)
      .call(() => {
        if (!isStanding) return;
        _start.active = false;
        this.figure.stand(START);
      })
      .start();
  }

  // ---- The dice

  private initDice(done?: () => void): void {
    const { _diceLayer } = this.$ui;
    const dice = tradeHelper.getTradeDice();
    this._diceCount = dice.length;
    this.showLaps();
    for (const die of [..._diceLayer.children]) die.destroy();
    const show = (_none: Node, prefab: Prefab): void => {
      if (!this.isValid) return;
      for (const [i, { type }] of dice.entries()) this.addDie(prefab, type, (i - (dice.length - 1) / 2) * DIE);
      done?.();
    };
    // Without dice the figure would stand still for good.
    const again = () => this.scheduleOnce(() => this.initDice(done), RETRY);
    Invoke.Loader.loadPrefab(`${TRADE}tradeDicePrefab`, null, show, again);
  }

  private showLaps(): void {
    const { _diceLayer, _leftDiceNum, _allDiceNum } = this.$ui;
    _leftDiceNum.$Label.string = `${tradeHelper.getLapsLeft()}`;
    _allDiceNum.$Label.string = `/${tradeHelper.getLapTotal()}`;
    _diceLayer.active = tradeHelper.getLapsLeft() > 0;
    this.judgeDiceNum();
  }

  /** While the figure moves, a lap counts until its sign has reached the counter. */
  private followRecord(): void {
    if (this._clcikDice) return;
    // While the line was away another device may have moved the figure.
    if (isTellingMissed()) this.initBoard();
    else this.showLaps();
  }

  private addDie(prefab: Prefab, type: number, x: number): void {
    const die = Invoke.Loader.instantiatePrefab(prefab, this.$ui._diceLayer);
    die.name = `${type}`;
    die.x = x;
    showPicture(die.getChildByName('_sp')!, type);
    die.on(TouchType.Start, () => this.diceClickStart(die), this);
    die.on(TouchType.End, () => this.diceClickEnd(die), this);
    die.on(TouchType.Cancel, () => this.shrinkBack(die), this);
  }

  private diceClickStart(die: Node): void {
    tween(die).to(0.1, { scale: 1.15 }).start();
  }

  private shrinkBack(die: Node): void {
    tween(die).to(0.1, { scale: 1 }).start();
  }

  private diceClickEnd(die: Node): void {
    this.shrinkBack(die);
    if (this._clcikDice) return;
    if (!tradeHelper.canMove()) {
      TooltipText.i18nShow('7_trade42');
      return;
    }
    const before = cloneDeep(tradeHelper.getSerData());
    die.active = false;
    this._diceCount--;
    this._clcikDice = this.$ui._diceMask.active = true;
    tradeHelper.move({ diceType: Number(die.name) }, ({ result }) => this.onMoved(die, before, result));
  }

  @isComponentValid()
  private onMoved(die: Node, before: TradeState, result: MoveResult | null | undefined): void {
    if (!result) {
      die.active = true;
      this._diceCount++;
      this.endMove();
      // A new day may have begun, or the reply was lost: the board has to be that of the server again.
      tradeHelper.enter({}, () => this.initBoard());
      return;
    }
    this.judgeDiceNum();
    this._cellMoveData = moveSteps(result, before);
    tradeHelper.setChangeData(before, Invoke.userData.getUserInfo().tradeData);
    this.cellMove();
    die.destroy();
  }

  /** In place of an empty hand, or of dice that no lap is left for. */
  private judgeDiceNum(): void {
    const { _labNoDice } = this.$ui;
    const hasLaps = tradeHelper.getLapsLeft() > 0;
    _labNoDice.active = this._diceCount === 0 || !hasLaps;
    _labNoDice.$i18nLabel.init(hasLaps ? 'trade_noDice' : '7_trade42');
  }

  // ---- A move

  /** Walks the next stretch; after the last one the dice can be used again. */
  private cellMove(): void {
    const step = this._cellMoveData.shift();
    if (step) this.peopleRun(step);
    else this.endMove();
  }

  private endMove(): void {
    this._clcikDice = this.$ui._diceMask.active = false;
    const hasWonDie = this._diceCount !== tradeHelper.getTradeDice().length;
    if (hasWonDie) this.initDice();
    else this.showLaps();
  }

  private peopleRun(step: TradeMoveStep): void {
    this.figure.face(step.cellId);
    this.jumpPosition(0, step);
  }

  private jumpPosition(hops: number, step: TradeMoveStep): void {
    const end = step.cellId === START ? LAP_END : step.cellId;
    const next = step.lastLatticeId + hops + 1;
    if (next <= end) this.figure.hopTo(next, () => this.jumpPosition(hops + 1, step));
    else this.arrive(step);
  }

  private arrive(step: TradeMoveStep): void {
    const { cellId, subType, type, lastLatticeId } = step;
    const city = this.cityAt(cellId);
    if (subType === BonusType.coins || subType === BonusType.chest) this.takeReward(step);
    else if (subType === BonusType.clock) this.nodeAction(cellId, () => this.clock.shake(() => this.cellMove()));
    else if (type === SquareType.city && city) city.showAction(step, () => this.isValid && this.cellMove());
    else if (type === SquareType.start) this.getStartAction();
    else this.cellMove();
    this.figure.lightUp(cellId);
    this.clearPassed(cellId);
    this.showPeriod();
    this.scheduleOnce(() => this.leave(lastLatticeId), 0.25);
  }

  /** What the figure has jumped over can't be had in this lap any more. */
  private clearPassed(reached: number): void {
    for (const square of this._posNode.keys()) if (square < reached && !this.cityAt(square)) this.nodeAction(square);
  }

  private cityAt(square: number): tradeItemCityPrefab | null {
    const node = this._posNode.get(square);
    return node?.isValid ? node.getComponent(tradeItemCityPrefab) : null;
  }

  /** What the figure has left looks as before. */
  private leave(square: number): void {
    if (square === START) this.starAction(true);
    else this.cityAt(square)?.showAction1();
  }

  private takeReward(step: TradeMoveStep): void {
    const isMoney = step.subType === BonusType.coins || step.rewardArr[0]?.id === this._tradeId;
    this.nodeAction(step.cellId, () =>
      Invoke.Loader.loadPrefab(
        `${TRADE}tradeBoxPrefab`,
        this.$ui._rewardLayer,
        (node) => {
          node.position = { ...pointOf(step.cellId), z: 0 };
          node.getComponent(tradeBoxPrefab)!.setData(step, () => {
            if (isMoney) this.labelRun();
            else this.getRewardAction();
            this.cellMove();
          });
        },
        () => this.cellMove(),
      ),
    );
  }

  /** The figure is glad of what it has found. */
  private getRewardAction(): void {
    tween(this.$ui._people).by(0.12, { y: 16 }, 'quadOut').by(0.12, { y: -16 }, 'quadIn').start();
  }

  /** The lap ends: its sign flies to the counter of laps, and the next board is laid out. */
  private getStartAction(): void {
    const { _start, _leftDiceNum } = this.$ui;
    _start.active = false;
    Invoke.Loader.loadPrefab(
      `${TRADE}tradeStartPrefab`,
      _start.parent,
      (sign) => {
        const { x, y } = sign.parent!.toLocal(_leftDiceNum.worldPosition);
        sign.position = _start.position;
        tween(sign)
          .by(0.3, { y: 150 })
          .to(0.5, { x, y, scale: 0.3 })
          .call(() => {
            sign.destroy();
            this.beginLap();
          })
          .start();
      },
      () => this.beginLap(),
    );
  }

  private beginLap(): void {
    this.leftDiceNumRun();
    this.initItem();
    this.showFirstEvent();
    this.initDice(() => this.cellMove());
  }

  private leftDiceNumRun(): void {
    tween(this.$ui._leftDiceNum).to(0.15, { scale: 1.5 }).to(0.15, { scale: 1 }).start();
  }

  // ---- The trade period

  private async showPeriod(): Promise<void> {
    const isNew = await this.clock.initClock(tradeHelper.getSerData().curActionCount);
    if (!isNew || !this.isValid) return;
    AudioMgr.getInstance().playSound('tradeClock');
    this.showFirstEvent();
    this.refreshCitys();
    this.getNewEventAction();
  }

  private refreshCitys(): void {
    for (const square of this._posNode.keys())
      this.cityAt(square)?.refreshConsult(tradeHelper.getCityEvent(`${square}`));
  }

  /** Points at the news. */
  private getNewEventAction(): void {
    tween(this.$ui._events).to(0.15, { scale: 1.06 }).to(0.15, { scale: 1 }).start();
  }

  // ---- What goes on in the cities

  private showFirstEvent(): void {
    this._eventIndex = 0;
    this.setDirection('up');
    this.initEvent();
  }

  private refreshEvents(): void {
    this.initEvent();
    this.refreshCitys();
  }

  private initEvent(): void {
    const events = tradeHelper.getValidEventData();
    const { _events, _nextTrade, _nextTradeIndex, _eventDesc, _scrollview } = this.$ui;
    _events.active = events.length > 0;
    _nextTrade.active = events.length > 1;
    const event = events[this._eventIndex];
    if (!event) return;
    _nextTradeIndex.$Label.string = `${this._eventIndex + 1}/${events.length}`;
    const { cityName } = tradeHelper.getTradeCityData(`${event.id}`);
    _eventDesc.$i18nLabel.init(event.desc, [`<LAN>${cityName}</LAN>`]);
    const goods = event.goods.filter(({ percent }) => percent !== 0);
    _scrollview.$ScrollViewE.initScrollview(goods, 'tradeEventItemPrefab');
  }

  private setDirection(direction: 'up' | 'down'): void {
    this._tradeBtnType = direction;
    this.$ui._nextTradeLb.$i18nLabel.init(direction === 'up' ? '7_trade12' : '7_trade13');
  }

  /** Goes to the last event and back to the first. */
  _onNextTradeTouchEnd(): void {
    const last = tradeHelper.getValidEventData().length - 1;
    this._eventIndex += this._tradeBtnType === 'up' ? 1 : -1;
    if (this._eventIndex >= last) this.setDirection('down');
    else if (this._eventIndex <= 0) this.setDirection('up');
    this.initEvent();
  }

  // ---- What lies over the board

  private initWareHouseLayer(): void {
    if (this._wareHouseLayer) {
      this._wareHouseLayer.active = true;
      this.refreshWarehouse();
      return;
    }
    Invoke.Loader.loadPrefab(`${TRADE}tradeWarehouseLayerPrefab`, this.$ui._messageLayer, (layer) => {
      layer.active = false;
      layer.setPosition(46, -66.5);
      this._wareHouseLayer = layer;
    });
  }

  private refreshWarehouse(): void {
    if (this._wareHouseLayer?.active) this._wareHouseLayer.getComponent(tradeWarehouseLayerPrefab)!.setData();
  }

  /** Explains the piece that is held, or none any more. */
  private closeTips(held?: HeldTip): void {
    this.held = held;
    if (this._tradeTipsPrefab) this.showTip(this._tradeTipsPrefab);
    else if (held) {
      Invoke.Loader.loadPrefab(`${TRADE}tradeTipsPrefab`, this.node, (bubble) => {
        this._tradeTipsPrefab = bubble;
        this.showTip(bubble);
      });
    }
  }

  private showTip(bubble: Node): void {
    const { held } = this;
    bubble.active = held !== undefined;
    if (!held) return;
    const { x, y } = this.node.toLocal(held.node.worldPosition);
    const most = (this.node.width - bubble.width) / 2;
    bubble.setPosition(Math.min(x + bubble.width / 2, most), y + bubble.height / 2);
    bubble.getComponent(tradeTipsPrefab)!.setData(held.index);
  }

  // ---- Buttons

  _onBtnHelpTouchEnd(): void {
    openScreen<tradeHelpPrefab>(`${TRADE}tradeHelpPrefab`, 'Canvas', 0);
  }

  _onBtnWarehouseTouchEnd(): void {
    this.initWareHouseLayer();
  }

  _onBtnRankTouchEnd(): void {
    const bands = Invoke.Config.getRowInfos('trade_rank_reward').map(({ local_items, ...band }) => ({
      ...band,
      reward: local_items,
    }));
    showRanking(this, RankType.trade, { scoreName: '7_trade34' }, bands);
  }
}

/** In whole numbers: "12.34 K" is "12 K". */
export function shortMoney(count: number): string {
  const text = CoinTool.carry(count);
  return `${/^[\d,]*/.exec(text)![0]}${/[^\d,]*$/.exec(text)![0]}`;
}
