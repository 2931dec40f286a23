/*
 * Fills the hub screen with exchange tabs; a spacing of 74 leaves 8 between them.
 */
import { ActivityHubScreen } from '@kit';
import { limitTimeAllExchange } from '@/activities/general/exchange/limitTimeAllExchange';
import tab from './limitTimeAllExchangeItem';

export default <ActivityHubScreen title="limitTimeAllExchange_title" tab={tab} space={74} is={limitTimeAllExchange} />;
