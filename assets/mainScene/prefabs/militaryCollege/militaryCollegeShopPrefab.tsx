/*
 * Lays out the academy shop as a grid built from the shop's own Goods cell.
 */
import { Dialog, ItemNum, List } from '@kit';
import { militaryCollegeShopItem } from '@/fleet/academy/shop/militaryCollegeShopItem';
import { militaryCollegeShopPrefab } from '@/fleet/academy/shop/militaryCollegeShopPrefab';
import { GOODS, Goods } from '../shopPrefab/shop_item';

/**
 * The list is five steps of GOODS.space wide to match its five columns, so both numbers must
 * change together. Rows keep 10 between them.
 */
export default (
  <Dialog title="academy_shop" width={1090} height={650} is={militaryCollegeShopPrefab}>
    <ItemNum x={-430} y={285} />
    <List
      name="_scrollview"
      width={5 * GOODS.space}
      height={540}
      space={GOODS.height + 10}
      columns={5}
      y={-34}
      cell={<Goods name="militaryCollegeShopItem" is={militaryCollegeShopItem} />}
    />
  </Dialog>
);
