/*
 * Makes the kit's unit icon available as a prefab named `heroItemPrefab`.
 */
import { HeroIcon } from '@kit';

export default <HeroIcon name="heroItemPrefab" />;
