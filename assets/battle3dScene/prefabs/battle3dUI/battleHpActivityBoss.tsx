import { BossTierBar } from '@kit';
import { battleHpActivityBoss } from '@/battle/ui/effects/battleHpActivityBoss';

export default <BossTierBar is={battleHpActivityBoss} />;
