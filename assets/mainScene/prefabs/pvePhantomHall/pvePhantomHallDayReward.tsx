/*
 * Lays out the daily reward dialog: a floor text, the rewards and a button to claim them.
 */
import { Claimed, Dialog, ItemList, Text, TextButton } from '@kit';
import { pvePhantomHallDayReward } from '@/modes/pve/phantom_hall/pvePhantomHallDayReward';

/**
 * _claimed is centred on the reward row, both at y 10, so it covers the items when shown.
 */
export default (
  <Dialog title="drill_day" width={620} height={380} is={pvePhantomHallDayReward}>
    <Text name="_labFloor" lan="" y={90} width={520} />
    <ItemList name="_rewards" columns={5} lines={1} size={92} y={10} />
    <Claimed name="_claimed" width={520} y={10} />
    <TextButton name="_btnReceive" lan="rift_claim" kind="main" width={220} y={-124} />
  </Dialog>
);
