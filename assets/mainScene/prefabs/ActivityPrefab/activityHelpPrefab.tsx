/*
 * Help dialog of the turntable: a description, a heading and a list whose rows use the `Rate` cell
 * shared with the wish help.
 */
import { color, Dialog, font, List, Text } from '@kit';
import { activityHelpPrefab } from '@/activities/turntable/activityHelpPrefab';
import { Rate } from '../wishPrefab/wishHelpPrefab';

export default (
  <Dialog title="event_roulette_1_1" width={700} height={600} is={activityHelpPrefab}>
    <Text name="_desc" lan="" size={font.small} tint={color.soft} width={600} height={60} y={190} />
    <Text lan="event_roulette_1_3" bold y={136} width={600} />
    <List name="_titleLayer" width={600} height={390} space={44} y={-84} cell={Rate} />
  </Dialog>
);
