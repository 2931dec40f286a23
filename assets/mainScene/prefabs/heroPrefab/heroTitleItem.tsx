/*
 * Makes the kit's rarity heading available as a prefab of its own.
 */
import { RarityTitle } from '@kit';

export default <RarityTitle name="heroTitleItem" />;
