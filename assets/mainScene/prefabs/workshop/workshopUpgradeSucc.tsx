/*
 * Announces a finished upgrade with the old and new level on top and, below, a list that sets each
 * old speed beside the new one.
 */
import { color, Frame, font, Image, List, Result, Text } from '@kit';
import { workshopSpeedToItem } from '@/economy/workshop/workshopSpeedToItem';
import { workshopUpgradeSucc } from '@/economy/workshop/workshopUpgradeSucc';
import { Sprite } from '@/engine';

/**
 * The old value ends at x -20 and the new one starts at 60, so digits grow away from the arrow,
 * which keeps 30 free on both sides.
 */
const Speed = () => (
  <Frame look="row" name="workshopSpeedToItem" width={520} height={44} is={workshopSpeedToItem}>
    <node name="_imgIcon" width={36} height={36} x={-226}>
      <Sprite />
    </node>
    <Text name="_labLastSpeed" size={font.body} align="right" x={-20} width={170} />
    <Image path="kit/iconNext" width={20} height={20} tint={color.good} x={20} />
    <Text name="_labSpeed" size={font.body} bold tint={color.good} align="left" x={60} width={170} />
  </Frame>
);

/**
 * The level line works the same way around x 0. The rows are 44 high at a pitch of 52, so five of
 * them fill 260 of the list's 262.
 */
export default (
  <Result title="workshop_upgraded" height={400} is={workshopUpgradeSucc}>
    <Text name="_labLastLeve" size={40} bold align="right" x={-50} y={146} width={120} />
    <Image path="kit/iconNext" width={32} height={32} tint={color.gold} y={146} />
    <Text name="_labLeve" size={40} bold tint={color.gold} align="left" x={50} y={146} width={120} />
    <List name="_scrollview" width={540} height={262} space={52} y={-30} cell={<Speed />} />
  </Result>
);
