import { getItems } from '@/bag/getItems';
import { StorageName } from '@/core/Constants';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { travelMap } from './board/travelMap';
import { chooseWay } from './board/travelMapItem';
import './events/travelBlessList';
import './pit/travelPitIcon';
import { travelData } from './travelData';
import { travelDiceBuy } from './travelDiceBuy';
import './travelExp';
import { TRAVEL_FOLDER, travelHelper } from './travelHelper';
import { Go, travelNet } from './travelNet';

const PAUSE = 0.4;
/** In seconds. */
const RECHECK = 10;

/** Which dice stay together with the board: the home of the travels. */
@component('travelPrefab')
export class travelPrefab extends FullScreen {
  private isBuilt = false;
  /** From the moment a move is asked for until it has been shown. */
  private isMoving = false;

  start(): void {
    const { Event } = Invoke;
    Event.on(EventKeyEnum.TRAVEL_DICK_NUM_UPDATE, this.showDice, this);
    Event.on(EventKeyEnum.TRAVEL_UPDATE_AUTO_IS_SHOW, this.updateUI, this);
    Event.on(EventKeyEnum.TRAVEL_STORE_UPDATE, this.updateUI, this);
    Event.on(EventKeyEnum.TRAVEL_BLOCK_UPDATE, this.updateUI, this);
    Event.on(EventKeyEnum.TRAVEL_GO, this.began, this);
    Event.on(EventKeyEnum.TRAVEL_GO_END, this.ended, this);
    this.$ui._btnAuto.$Toggle.isChecked = StorageEx.getInt(autoKey(), 0) === 1;
    this.$ui._btnAuto.on(TOGGLED, this.saveAuto, this);
    this.showDice();
    this.updateUI();
    whenOutdated(this, this.enterAgain);
    // Free dice come only to those who ask: whoever is here already would buy others.
    this.schedule(() => travelData.areFreeDiceDue() && travelNet.askForDice(), RECHECK);
    this.enter();
  }

  /** The answer may have got lost. */
  private enterAgain(): void {
    if (!this.isMoving && !travelHelper.isAuto) this.enter();
  }

  onDestroy(): void {
    travelHelper.isAuto = false;
  }

  /** Asked again with the next throw if there is no answer. */
  private enter(then = (): void => {}): void {
    this.isMoving = true;
    travelNet.enter(
      () => (this.isBuilt ? this.catchUp(then) : this.build()),
      () => {
        this.isMoving = false;
      },
    );
  }

  private get map(): travelMap {
    return this.$ui._travelMap.getComponent(travelMap)!;
  }

  @isComponentValid()
  private build(): void {
    this.isBuilt = true;
    this.map.initMap();
    this.updateUI();
  }

  /** Shows the move that was granted without an answer, if there is one. */
  @isComponentValid()
  private catchUp(otherwise: () => void): void {
    this.isMoving = false;
    if (this.map.isBehind)
      Invoke.Event.emit(EventKeyEnum.TRAVEL_GO, { result: { eventId: travelHelper.pendingEvent } });
    else otherwise();
  }

  private showDice(): void {
    this.$ui._labDice.$Label.string = `${travelData.getOwnDickNum(0)}`;
    this.$ui._labSpecial.$Label.string = `${travelData.getOwnDickNum(1)}`;
  }

  protected updateUI(): void {
    const { _btnAuto, _btnStop, _btnGo, _btnTrader, _btnLvReward, _labFork } = this.$ui;
    const { isAuto } = travelHelper;
    _btnStop.active = isAuto;
    _btnGo.active = !isAuto;
    _btnAuto.active = travelData.isShowAuto() && !isAuto;
    _btnTrader.active = travelData.isShowTravelTraderButton();
    _btnLvReward.active = travelData.hasLevelUpReward();
    _labFork.active = !this.isMoving && travelData.isForkChoice();
    if (_labFork.active) _labFork.$i18nLabel.init('travel_fork', [travelData.getReserveStep()]);
  }

  // ---- Moves

  private began(): void {
    this.isMoving = true;
    this.updateUI();
  }

  private ended(): void {
    this.isMoving = false;
    this.updateUI();
    if (travelHelper.isUnsure) this.enter();
    if (travelHelper.isAuto) this.scheduleOnce(() => travelHelper.isAuto && this.move(), PAUSE);
  }

  _onBtnGoTouchEnd(): void {
    this.move();
  }

  private move(): void {
    if (this.isMoving) return;
    const { pendingEvent } = travelHelper;
    if (!this.isBuilt || travelHelper.isUnsure) this.enter(() => this.move());
    else if (pendingEvent) Invoke.Event.emit(EventKeyEnum.TRAVEL_GO, { result: { eventId: pendingEvent } });
    else if (travelData.isForkChoice()) this.chooseWay();
    else if (travelData.getOwnDickNum(0) === 0) this.runOut();
    else {
      this.isMoving = true;
      const { _btnAuto } = this.$ui;
      // Only the first throw starts it: the answers to later ones may come after "Stop".
      const auto = _btnAuto.active && _btnAuto.$Toggle.isChecked;
      travelNet.go({ type: Go.dice, num: 0, isChange: 0 }, null, auto, () => this.refused());
    }
  }

  /** By itself the token stays on its line. */
  private chooseWay(): void {
    const here = travelData.getCurrentBlockInfo()!;
    const ways = travelHelper.getNextBlock(here);
    const next = ways.find(({ lineId }) => lineId === here.lineId) ?? ways[0];
    if (!travelHelper.isAuto || !next) {
      TooltipText.i18nShow('travel_fork', [travelData.getReserveStep()]);
      return;
    }
    this.isMoving = true;
    chooseWay(next, () => this.refused());
  }

  private runOut(): void {
    const { isAuto } = travelHelper;
    this.stopAuto();
    // Free dice that became due meanwhile come to whoever enters.
    if (travelData.haveNormalDickRed()) travelNet.enter(() => {});
    else if (isAuto) TooltipText.i18nShow('travel_noDice');
    else travelDiceBuy.open();
  }

  @isComponentValid()
  private refused(): void {
    this.stopAuto();
    this.enter();
  }

  // ---- Walking by itself

  private saveAuto(): void {
    StorageEx.set(autoKey(), this.$ui._btnAuto.$Toggle.isChecked ? 1 : 0);
  }

  _onBtnStopTouchEnd(): void {
    this.stopAuto();
  }

  private stopAuto(): void {
    travelHelper.isAuto = false;
    this.updateUI();
  }

  // ---- Other buttons

  private whileResting(act: () => void): void {
    if (travelHelper.isAuto) TooltipText.i18nShow('kingdom_travel_tips2');
    else act();
  }

  _onBtnSpecialTouchEnd(): void {
    if (this.isMoving) return;
    this.whileResting(() => {
      if (travelHelper.isUnsure || travelHelper.pendingEvent || travelData.isForkChoice()) this.move();
      else openScreen(`${TRAVEL_FOLDER}travelDiceNumChoice`, 'Canvas');
    });
  }

  _onBtnBuyTouchEnd(): void {
    this.whileResting(travelDiceBuy.open);
  }

  _onBtnTraderTouchEnd(): void {
    this.whileResting(() => openScreen(`${TRAVEL_FOLDER}travelTrader`, 'Canvas'));
  }

  _onBtnLvRewardTouchEnd(): void {
    travelNet.receiveLvReward(({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      if (this.node.isValid) this.updateUI();
    });
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: '14_travel_1', isI18nTitle: true, strText: 'travel_help', isI18nText: true });
  }
}

const autoKey = (): string => `${Invoke.userData.getUserInfo().userId}${StorageName.TRAVEL_AUTO_GO}`;
