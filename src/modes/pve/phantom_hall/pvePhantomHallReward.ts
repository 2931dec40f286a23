/*
 * Lists the floor rewards of one hall and claims them. Each redraw joins the table's rows with the
 * player's claims and puts the claimed ones last. A claim made in a row goes to the helper, whose
 * event makes the popup build the whole list again.
 */
import { getItems } from '@/bag/getItems';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { PopupView } from '@/ui/screens/Popup';
import { pvePhantomHallHelper as hall } from './pvePhantomHallHelper';

interface PhantomFloorRewardRow {
  type: number;
  floor: number;
  reward: readonly ItemAmount[];
  isReceive: boolean;
}

/** What single floors of a hall bring, once each; its data is the hall. */
@component('pvePhantomHallReward')
export class pvePhantomHallReward extends PopupView<number> {
  start(): void {
    // One claim can change several rows, so the whole list is rebuilt and not just the row that
    // was tapped.
    Invoke.Event.on(Event.VirtualDrill_receiveRewardSucc, this.updateUI, this);
    super.start();
  }

  /** What was claimed comes last. */
  protected show(hallType: number): void {
    // The sort compares 0 for unclaimed with 1 for claimed and is stable, so within both groups
    // the order of the table remains.
    const rows = Invoke.Config.getRowInfos('Virtual_drill_floor_reward')
      .filter(({ type }) => type === hallType)
      .map((row): PhantomFloorRewardRow => ({ ...row, isReceive: hall.isReceiveReward(hallType, row.floor) }))
      .sort((a, b) => Number(a.isReceive) - Number(b.isReceive));
    this.$ui._floors.$ScrollViewE.setScrollviewDatas(rows);
  }
}

@component('pvePhantomHallRewardItem')
export class pvePhantomHallRewardItem extends DizaView<PhantomFloorRewardRow> {
  protected show({ type, floor, reward, isReceive }: PhantomFloorRewardRow): void {
    const { _labFloor, _labProgress, _rewards, _btnReceive, _received, _notReached } = this.$ui;
    const passed = hall.getPassed(type);
    _labFloor.$i18nLabel.init('13_pvePhantomHall22', [floor]);
    // The first number is not capped: with 37 floors passed, the row of floor 30 reads 37/30.
    _labProgress.$Label.string = `${passed}/${floor}`;
    _rewards.$ScrollViewE.initScrollview(explained(reward), 'itemIconPrefab');
    _btnReceive.active = passed >= floor && !isReceive;
    _received.active = isReceive;
    _notReached.active = passed < floor;
  }

  _onBtnReceiveTouchEnd(): void {
    if (!this.data) return;
    // The request names only the hall, so a tap on one row claims the other reached floors too.
    hall.receiveLayerReward({ pveType: this.data.type }, (getItemList) =>
      getItems.show({ getItemList, i18nTitleString: '3_pveVirtualDrill13' }),
    );
  }
}
