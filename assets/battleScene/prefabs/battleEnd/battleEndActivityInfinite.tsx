import { BattleFact } from '@kit';
import { battleEndActivityInfinite } from '@/battle_ui/results/battleEndActivityInfinite';

export default <BattleFact lan="battle_points" value="_nowHurt" is={battleEndActivityInfinite} />;
