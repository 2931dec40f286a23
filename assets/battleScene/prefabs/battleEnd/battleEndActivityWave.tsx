/*
 * One labelled figure for the wave activity, the wave.
 */
import { BattleFact } from '@kit';
import { battleEndActivityWave } from '@/battle/ui/results/battleEndActivityWave';

export default <BattleFact lan="battle_wave" value="_labWave" is={battleEndActivityWave} />;
