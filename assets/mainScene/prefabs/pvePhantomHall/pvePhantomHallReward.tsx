/*
 * Lays out the dialog of floor rewards, a list whose rows hold a floor, its progress, its rewards
 * and the state of the claim.
 */
import { color, Dialog, Frame, font, ItemList, List, Text, TextButton } from '@kit';
import { pvePhantomHallReward, pvePhantomHallRewardItem } from '@/modes/pve/phantom_hall/pvePhantomHallReward';

const ROW = { width: 700, height: 100 } as const;
/**
 * Half the row to the left, -350. The right side uses it negated: -left - 90 = 260.
 */
const left = -ROW.width / 2;

/**
 * The button and the two texts share x 260 and a width of 140, as alternatives for one state, and
 * end 20 short of the row's edge.
 */
const Floor = (
  <Frame name="pvePhantomHallRewardItem" look="row" {...ROW} is={pvePhantomHallRewardItem}>
    <Text name="_labFloor" lan="" bold align="left" x={left + 24} y={16} width={200} />
    <Text name="_labProgress" size={font.small} tint={color.gold} align="left" x={left + 24} y={-16} width={200} />
    <ItemList name="_rewards" columns={3} lines={1} size={78} x={10} />
    <TextButton name="_btnReceive" lan="rift_claim" kind="main" width={140} x={-left - 90} />
    <Text name="_received" lan="rift_claimed" tint={color.good} x={-left - 90} width={140} />
    <Text name="_notReached" lan="rift_unreached" tint={color.soft} x={-left - 90} width={140} />
  </Frame>
);

export default (
  <Dialog title="drill_floorRewards" width={780} height={560} is={pvePhantomHallReward}>
    <List name="_floors" width={ROW.width} height={430} y={-28} space={ROW.height + 8} cell={Floor} />
  </Dialog>
);
