/*
 * Shows one labelled fact of the result, driven by `battleEndPveMine`.
 */
import { BattleFact } from '@kit';
import { battleEndPveMine } from '@/modes/pve/mine/battleEndPveMine';

export default <BattleFact lan="battle_mine" value="_speed" is={battleEndPveMine} />;
