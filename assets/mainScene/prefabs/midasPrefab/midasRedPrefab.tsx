/*
 * Puts midasRedPrefab and Reminder together on one kit PlusButton.
 */
import { PlusButton } from '@kit';
import { midasRedPrefab } from '@/economy/midas/midasRedPrefab';
import { Reminder } from '@/player/Reminder';

export default <PlusButton is={[midasRedPrefab, Reminder]} />;
