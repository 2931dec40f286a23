/*
 * Lists the traits that one event on a map sells and lets the player renew them. setData must come
 * before start, which reads the ids of map and event. The record is asked for, read back from
 * huntData and turned into cells, while the base class gets the count of renewals and the request
 * for another through renewed and renew.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { openScreen } from '@/ui/screens/openScreen';
import { HuntOffers } from './HuntOffers';
import { huntData } from './huntData';
import { huntNet } from './huntNet';
import type { HuntShopRecord } from './huntRecords';
import { huntRules } from './huntRules';
import './huntShopItemPrefab';
import type { huntTreasureHousePrefab } from './huntTreasureHousePrefab';
import type { HuntEventKey } from './huntTreasureItemPrefab';

const HOUSE = 'mainScene/prefabs/huntPrefab/huntTreasure/huntTreasureHousePrefab';

/** A trader on a map of the hunt, who sells traits. */
@component('huntShopPrefab')
export class huntShopPrefab extends HuntOffers {
  protected readonly renewal = 'shop_refresh';
  private data!: HuntEventKey;

  setData(data: HuntEventKey): void {
    this.data = data;
  }

  start(): void {
    super.start();
    const { mapId, eventIncId } = this.data;
    Invoke.Event.on(EventKeyEnum.HUNT_SHOP, this.showOthers, this);
    const ask = () =>
      askUntilKnown(this, (answered) => huntNet.enterCharShop(mapId, eventIncId, () => answered() && this.updateUI()));
    whenOutdated(this, ask);
    ask();
  }

  private get shop(): HuntShopRecord | undefined {
    // Looked up at each use, so a replaced record is never missed. While map or event is unknown
    // it is undefined, which gives 0 renewals and an empty list.
    return huntData.getMap(this.data.mapId)?.charMap?.[this.data.eventIncId];
  }

  protected get renewed(): number {
    return this.shop?.shopRefreshNum ?? 0;
  }

  protected renew(done: () => void): void {
    huntNet.refreshCharShop(this.data.mapId, this.data.eventIncId, done);
  }

  protected updateUI(): void {
    const { mapId, eventIncId } = this.data;
    // The keys are the ids of the traits as strings, hence Number(id). An entry that isn't an
    // object yields [], which flatMap drops.
    const offers = Object.entries(this.shop?.charData ?? {}).flatMap(([id, offer]) =>
      offer && typeof offer === 'object'
        ? { charId: Number(id), heroId: offer.heroId, commonData: { mapId, eventIncId }, isSelect: true }
        : [],
    );
    this.$ui._list.$ScrollViewE.setScrollviewDatas(offers);
    this.showRenewal();
  }

  _onBtnLookTouchEnd(): void {
    if (!huntRules.isInLimitTimeWithTip()) openScreen<huntTreasureHousePrefab>(HOUSE, 'Canvas', 0);
  }
}
