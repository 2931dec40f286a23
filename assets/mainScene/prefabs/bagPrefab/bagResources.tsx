/*
 * Lists the resources in a dialog 60 wider than one row, which leaves 30 on each side, with 8
 * between rows.
 */
import { Dialog, List } from '@kit';
import { bagResources } from '@/bag/bagResources';
import resInfoItem, { RESOURCE } from '../../../public/prefabs/resInfoItem';

export default (
  <Dialog title="bag_resources" width={RESOURCE.width + 60} height={600} is={bagResources}>
    <List name="_items" width={RESOURCE.width} height={490} y={-30} space={RESOURCE.height + 8} cell={resInfoItem} />
  </Dialog>
);
