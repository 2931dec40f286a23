/*
 * Makes the kit's unit cell available as a prefab named `heroItem`.
 */
import { HeroItem } from '@kit';

export default <HeroItem name="heroItem" />;
