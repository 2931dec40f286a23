/*
 * One labelled figure for the infinite activity, its points.
 */
import { BattleFact } from '@kit';
import { battleEndActivityInfinite } from '@/battle/ui/results/battleEndActivityInfinite';

export default <BattleFact lan="battle_points" value="_nowHurt" is={battleEndActivityInfinite} />;
