/*
 * Offers the kit's token counter as a prefab of its own, with default placement.
 */
import { StarTokens } from '@kit';

export default <StarTokens />;
