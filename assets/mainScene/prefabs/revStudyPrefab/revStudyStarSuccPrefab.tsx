/*
 * Binds the shared new-star window to the artifact component, adding nothing.
 */
import { NewStar } from '@kit';
import { revStudyStarSuccPrefab } from '@/fleet/artifacts/revStudyStarSuccPrefab';

export default <NewStar is={revStudyStarSuccPrefab} />;
