/*
 * Binds the kit's day card to its component, for use as the sevenActivity page's cell.
 */
import { DayCard } from '@kit';
import { sevenActivityItem } from '@/activities/general/sevenActivity/sevenActivityItem';

export default <DayCard name="sevenActivityItem" is={sevenActivityItem} />;
