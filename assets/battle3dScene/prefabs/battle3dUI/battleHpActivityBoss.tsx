/*
 * Puts battleHpActivityBoss on the shared tier bar, with nothing added.
 */
import { BossTierBar } from '@kit';
import { battleHpActivityBoss } from '@/activities/general/bossChallenge/battleHpActivityBoss';

export default <BossTierBar is={battleHpActivityBoss} />;
