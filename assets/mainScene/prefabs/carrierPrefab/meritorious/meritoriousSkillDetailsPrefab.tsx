/*
 * Fills the shared `SkillDetails` layout with a merit skill icon and this screen's own component.
 */
import { MeritSkillIcon } from '@kit';
import { meritoriousSkillDetailsPrefab } from '@/fleet/merit/rank/meritoriousSkillDetailsPrefab';
import { SkillDetails } from '../../../../public/prefabs/carrierTacticsDetailsPrefab';

export default <SkillDetails icon={<MeritSkillIcon x={-200} y={-84} />} is={meritoriousSkillDetailsPrefab} />;
