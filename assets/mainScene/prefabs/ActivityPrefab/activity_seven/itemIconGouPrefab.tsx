/*
 * Exports the kit's TickedItem at its default size, unlike SevenPage's 70.
 */
import { TickedItem } from '@kit';

export default <TickedItem />;
