/*
 * Sets up the recharge hub, whose side tabs are recharge_item nodes 70 apart, leaving 8 between
 * tabs 62 high.
 */
import { ActivityHubScreen } from '@kit';
import { rechargePrefab } from '@/economy/recharge/rechargePrefab';
import recharge_item from './recharge_item';

export default <ActivityHubScreen title="recharge_title" is={rechargePrefab} tab={recharge_item} space={70} />;
