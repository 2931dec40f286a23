/*
 * One labelled figure for the boss battle, the total damage.
 */
import { BattleFact } from '@kit';
import { battleEndActivityBoss } from '@/battle/ui/results/battleEndActivityBoss';

export default <BattleFact lan="battle_totalDamage" value="_nowHurt" is={battleEndActivityBoss} />;
