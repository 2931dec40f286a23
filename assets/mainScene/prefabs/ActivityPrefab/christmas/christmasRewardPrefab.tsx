/*
 * Lays out a full-screen layer with a small window in the middle that shows a sideways list of
 * gift icons. The backdrop node covers the whole 1280 by 720 area and carries a Button, so a tap
 * outside the window has something to land on.
 */
import { Claimed, Fill, Frame, ItemIcon, List } from '@kit';
import { christmasRewardItemPrefab, christmasRewardPrefab } from '@/activities/festival/panels/gifts/randomGift';
import { Button, part } from '@/engine';

/**
 * Also sets the list's pitch: 84 plus a gap of 8 is 92, so the 460 wide list holds five cells.
 */
const SIZE = 84;

export default (
  <node name="christmasRewardPrefab" width={1280} height={720} is={christmasRewardPrefab}>
    <Fill />
    <node name="_bg" width={1280} height={720}>
      <Fill />
      {part(Button)}
    </node>
    <Frame name="_layer" look="window" width={492} height={124}>
      <List
        name="_scrollview"
        width={460}
        height={92}
        horizontal
        space={SIZE + 8}
        cell={
          <node name="christmasRewardItemPrefab" width={SIZE} height={SIZE} is={christmasRewardItemPrefab}>
            <ItemIcon size={SIZE} />
            <Claimed name="_item_mask" scaleX={0.8} scaleY={0.8} />
          </node>
        }
      />
    </Frame>
  </node>
);
