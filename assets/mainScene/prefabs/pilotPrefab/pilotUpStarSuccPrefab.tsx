import { NewStar } from '@kit';
import { pilotUpStarSuccPrefab } from '@/fleet/pilot/pilotUpStarSuccPrefab';

export default <NewStar is={pilotUpStarSuccPrefab} />;
