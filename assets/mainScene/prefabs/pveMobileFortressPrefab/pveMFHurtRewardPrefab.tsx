/*
 * Binds the fortress reward component to the shared HurtTip layout.
 */
import { HurtTip } from '@kit';
import { pveMFHurtRewardPrefab } from '@/modes/pve/mobile_fortress/pveMFHurtRewardPrefab';

/**
 * The fortress screen embeds this same element under another name.
 */
export default <HurtTip name="pveMFHurtRewardPrefab" is={pveMFHurtRewardPrefab} />;
