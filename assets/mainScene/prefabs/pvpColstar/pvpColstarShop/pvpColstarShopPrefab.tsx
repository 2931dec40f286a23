/*
 * Lays out the star map shop: two item counters above a grid of goods, with the common Goods cell
 * driven by this shop's own component.
 */
import { Dialog, ItemNum, List } from '@kit';
import { pvpColstarShopItem, pvpColstarShopPrefab } from '@/modes/pvp_cross/star_map/pvpColstarShopPrefab';
import { GOODS, Goods } from '../../shopPrefab/shop_item';

const COLUMNS = 4;
/**
 * Follows the column count, so changing COLUMNS also resizes the list.
 */
const width = GOODS.space * COLUMNS;

export default (
  <Dialog title="colstar_shop" width={920} height={640} is={pvpColstarShopPrefab}>
    <ItemNum name="_itemNum0" x={-366} y={258} />
    <ItemNum name="_itemNum1" x={-204} y={258} />
    <List
      name="_goods"
      width={width}
      height={500}
      space={GOODS.height + 10}
      columns={COLUMNS}
      y={-36}
      cell={<Goods name="pvpColstarShopItem" is={pvpColstarShopItem} />}
    />
  </Dialog>
);
