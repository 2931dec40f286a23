/*
 * Draws one square of the board: its ground, icon, trader and reward preview, and whether it
 * belongs to the way ahead. The board hands in a block through setData, which leads to show; the
 * marks of the way are also redrawn on TRAVEL_SHOW_GO_WAY without new data. Both paths meet in
 * showWay, which reads the shared way from travelHelper and the token's square from travelData. A
 * tap on a choice goes through chooseWay to the server.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import '@/bag/itemIconPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { DizaView } from '@/ui/screens/DizaView';
import { type TravelBlock, travelData } from '../travelData';
import { Travel_event_type, travelHelper } from '../travelHelper';
import { Go, travelNet } from '../travelNet';

declare module '@/engine/core/node' {
  interface Node {
    readonly $travelMapItem: travelMapItem;
  }
}

const { Random4Star, Random5Star, Exp, Trader } = Travel_event_type;
const TRADER = 'spine/uiSpine/ui_0001_wdsr';
const PULSE = 0.5;

/** A square of the board; where the way splits, the player chooses by a tap on the next one. */
@component('travelMapItem')
export class travelMapItem extends DizaView<TravelBlock> {
  /**
   * The board reuses cells for other squares, so the trader's skeleton is loaded once per cell and
   * afterwards only switched on or off.
   */
  private isLoadSpine = false;

  start(): void {
    Invoke.Event.on(EventKeyEnum.TRAVEL_SHOW_GO_WAY, this.showWay, this);
    super.start();
  }

  protected show(block: TravelBlock): void {
    const { _bg, _imgIcon, _spine, _reward } = this.$ui;
    const icon = travelHelper.getIconPath(block);
    Invoke.Loader.loadSpriteFrame(travelHelper.getBlockBg(block), _bg.$Sprite);
    _imgIcon.active = icon !== '';
    if (icon) Invoke.Loader.loadSpriteFrame(icon, _imgIcon.$Sprite);
    _spine.active = block.eventType === Trader;
    if (_spine.active) this.loadTrader();
    // The square at (0, 0) shows no reward.
    _reward.active = block.pos_x !== 0 || block.pos_y !== 0;
    this.showPreview(block.eventType);
    this.showWay();
  }

  private loadTrader(): void {
    if (this.isLoadSpine) return;
    this.isLoadSpine = true;
    const { $Skeleton } = this.$ui._spine;
    Invoke.Loader.loadSpineSkeleton(TRADER, $Skeleton);
    $Skeleton.setAnimation(0, 'stand', true);
  }

  private showPreview(eventType: number): void {
    const { _itemIconPrefab, _imgNode, _imgItem, _txtItemNum } = this.$ui;
    const preview = travelHelper.getRewardIdByEventType(eventType);
    _itemIconPrefab.active = eventType === Random4Star || eventType === Random5Star;
    _imgNode.active = eventType === Exp;
    if (!preview) return;
    // A copy with the extra flag, so the preview from travelHelper stays unchanged.
    if (_itemIconPrefab.active) _itemIconPrefab.$itemIconPrefab.setData({ ...preview, isClickShowInfo: true });
    if (!_imgNode.active) return;
    showItemPicture(_imgItem.$Sprite, preview.id);
    _txtItemNum.$Label.string = `${preview.num}`;
  }

  private showWay(): void {
    const { data } = this;
    // The event can come before the cell has its block.
    if (!data) return;
    const { _imgColor, _btnForkChoice, _nodeForkArrow, _arrowUp, _arrowDown } = this.$ui;
    const here = travelData.getCurrentBlockInfo();
    const isWay = travelHelper.way.includes(data.blockId);
    // As long as the token walks, the fork itself is on the way.
    const isChoice = isWay && Boolean(here?.isFork) && !travelHelper.way.includes(here!.blockId);
    // With a fork at (4, 2), the square at (5, 2) gets the arrow up and the one at (4, 3) the
    // arrow down.
    const isAt = (x: number, y: number) => isChoice && data.pos_x === here!.pos_x + x && data.pos_y === here!.pos_y + y;
    _imgColor.active = isWay;
    _btnForkChoice.active = isChoice;
    _arrowUp.active = isAt(1, 0);
    _arrowDown.active = isAt(0, 1);
    // showWay runs many times on the same cell. Without this, endless pulses would pile up, and a
    // pulse stopped halfway would leave the arrow faded, hence the reset to 255 below.
    stopTweens(_nodeForkArrow);
    _nodeForkArrow.active = _arrowUp.active || _arrowDown.active;
    _nodeForkArrow.opacity = 255;
    if (!_nodeForkArrow.active) return;
    tween(_nodeForkArrow).to(PULSE, { opacity: 100 }).to(PULSE, { opacity: 255 }).forever().start();
  }

  _onBtnForkChoiceTouchEnd(): void {
    chooseWay(this.data!);
  }
}

/** Goes on from a fork over that square. */
export function chooseWay({ lineId }: TravelBlock, failed?: () => void): void {
  const here = travelData.getCurrentBlockInfo();
  travelNet.go({ type: Go.fork, num: 0, isChange: here && here.lineId !== lineId ? 1 : 0 }, null, false, failed);
}
