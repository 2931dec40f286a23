import { IconButton } from '@kit';
import { midasRedPrefab } from '@/economy/midas/midasRedPrefab';
import { Reminder } from '@/player/Reminder';

export default <IconButton icon="iconPlus" width={32} height={32} is={[midasRedPrefab, Reminder]} />;
