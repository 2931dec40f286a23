/*
 * Builds a slot machine of three reels with a start button and places for animations. The reels
 * hold empty `_content` nodes; `travelLucky3` gets the cell as `itemPrefab` to fill them with.
 */
import { Backdrop, color, Fill, Frame, font, Image, ItemIcon, Row, Text } from '@kit';
import { travelLucky3 } from '@/economy/travel/events/travelLucky3';
import { travelLucky3Item } from '@/economy/travel/events/travelLucky3Item';
import { BlockInput, Button, Mask, nodesOf, type Piece, part, Skeleton, Sprite } from '@/engine';

const CELL = { width: 100, height: 100 };
/**
 * At a cell height of 100, a reel has room for three whole cells and a little of the next.
 */
const REEL = { width: 120, height: 330 };

const cell = (
  <node name="travelLucky3Item" {...CELL} is={travelLucky3Item}>
    <ItemIcon />
    <node name="_luckyX" {...CELL}>
      <node name="_imgColor" {...CELL}>
        <Sprite />
      </node>
      <node name="_icon" width={80} height={80}>
        <Sprite />
      </node>
    </node>
  </node>
);

/**
 * The mask clips what scrolls inside the view. `_spineAni1_` stands beside the view, not in it, so
 * its animation may reach past the edges of the reel.
 */
const Reel = ({ k }: { k: number }): Piece => (
  <Frame name={`reel${k}`} look="field" {...REEL}>
    <node name={`view${k}`} {...REEL}>
      <Mask />
      <node name={`_content${k}`} />
    </node>
    <node name={`_spineAni1_${k}`} active={false}>
      <Skeleton />
    </node>
  </Frame>
);

/**
 * The tinted strip shares the height of the row, 50, and so marks the middle line. It is 440 wide
 * against 408 for three reels with their gaps.
 */
export default (
  <node width={1280} height={720}>
    {part(travelLucky3, { itemPrefab: nodesOf(cell)[0] })}
    <Fill />
    <Backdrop>
      <BlockInput />
    </Backdrop>
    <Frame look="window" width={560} height={600}>
      <Text lan="travel_lucky" size={font.title} bold tint={color.gold} y={252} width={460} />
      <Row gap={24} y={50}>
        <Reel k={1} />
        <Reel k={2} />
        <Reel k={3} />
      </Row>
      <Image path="kit/white" tint={{ ...color.accent, a: 60 }} width={440} height={104} y={50} />
      <Frame name="_btnStart" look="button" width={240} height={64} y={-210}>
        <Button />
        <Text lan="travel_luckyStart" size={font.head} bold tint={color.dark} width={200} />
      </Frame>
      <node name="_spineAni2" y={50} scaleX={2} scaleY={2} active={false}>
        <Skeleton />
      </node>
    </Frame>
  </node>
);
