import { BattleFact } from '@kit';
import { battleEndPveMine } from '@/battle/ui/results/battleEndPveMine';

export default <BattleFact lan="battle_mine" value="_speed" is={battleEndPveMine} />;
