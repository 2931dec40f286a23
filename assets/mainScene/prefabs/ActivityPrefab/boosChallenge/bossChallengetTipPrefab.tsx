/*
 * Gives the kit's HurtTip the boss challenge's node name and class.
 */
import { HurtTip } from '@kit';
import { bossChallengetTipPrefab } from '@/modes/pve/mobile_fortress/pveMFHurtRewardPrefab';

export default <HurtTip name="bossChallengetTipPrefab" is={bossChallengetTipPrefab} />;
