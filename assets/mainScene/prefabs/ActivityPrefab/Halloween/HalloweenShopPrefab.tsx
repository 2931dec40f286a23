/*
 * Halloween exchange shop: the kit's exchange dialog repeats one `ExchangeRow` bound to its own
 * class.
 */
import { ExchangeDialog, ExchangeRow } from '@kit';
import { HalloweenShopItemsPrefab, HalloweenShopPrefab } from '@/activities/capsules/capsuleShops';

const cell = <ExchangeRow name="HalloweenShopItemsPrefab" is={HalloweenShopItemsPrefab} />;

export default <ExchangeDialog title="draws_exchange" cell={cell} is={HalloweenShopPrefab} />;
