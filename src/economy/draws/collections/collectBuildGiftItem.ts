import { getItems } from '@/bag/getItems';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { DIAMOND } from '@/core/currency';
import { component, type Node, type NodeTouchEvent } from '@/engine';
import { offerOf } from '@/pay/GiftBuy';
import { GiftCard } from '@/pay/GiftCard';
import { netPayHelper } from '@/pay/netPayHelper';
import { openScreen } from '@/ui/screens/openScreen';
import type { collectBuildGiftBuy } from './collectBuildGiftBuy';
import { collectBuildHelper, type PackRow, PriceType } from './collectBuildHelper';

/** A pack beside the draws of the collection: for nothing, for diamonds or for money. */
@component('collectBuildGiftItem')
export class collectBuildGiftItem extends GiftCard<PackRow> {
  protected getGift(pack: PackRow) {
    const { reward, type, pay } = pack;
    return {
      items: explained(reward),
      left: collectBuildHelper.getPacksLeft(pack),
      price: type === PriceType.money ? offerOf(pay).price : 0,
      ...(type === PriceType.diamonds && { cost: { id: DIAMOND, num: pay } }),
      isDaily: false,
    };
  }

  protected show(pack: PackRow): void {
    super.show(pack);
    this.$ui._labName.$i18nLabel.init(pack.name);
    this.$ui._red.active = pack.type === PriceType.free && collectBuildHelper.getPacksLeft(pack) > 0;
  }

  /** The icons explain themselves. */
  _onTouchEnd(_node?: Node, event?: NodeTouchEvent): void {
    if (!event?.target?.$itemIconPrefab) super._onTouchEnd();
  }

  protected buy(pack: PackRow): void {
    const { id: packId, type, pay, reward } = pack;
    if (type === PriceType.money) netPayHelper.pay(pay);
    else if (type === PriceType.free) {
      collectBuildHelper.buyPack({ packId, num: 1 }, ({ result }) => getItems.show({ getItemList: result?.rewards }));
    } else if (!itemInfoPrefab.checkCountShow([{ id: DIAMOND, num: pay }])) {
      const [{ id, num: amount }] = reward as [ItemAmount];
      const path = 'mainScene/prefabs/collect/collectBuild/collectBuildGiftBuy';
      openScreen<collectBuildGiftBuy>(path, 'Canvas', { id, amount, pack });
    }
  }
}
