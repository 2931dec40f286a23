/*
 * Lists the effects of the club's levels, in the same ClubLine rows as the club dialog but wider.
 */
import { Dialog, List } from '@kit';
import { collectClubEffects } from '@/units/collections/club/collectClubEffects';
import { ClubLine } from './clubLine';

export default (
  <Dialog title="collect_allLevels" width={620} height={560} is={collectClubEffects}>
    <List name="_list" width={540} height={430} y={-32} space={38} cell={<ClubLine width={540} />} />
  </Dialog>
);
