/*
 * Compares free and paid rewards for a number of stars. `rewards` builds a captioned horizontal
 * list, and a row holds two of them side by side after its stars.
 */
import { color, Frame, font, ItemIcon, List, ListPage, Stars, Text } from '@kit';
import { limitTimeStar } from '@/activities/general/limitTimeUnit/limitTimeStar';
import { limitTimeStarItem } from '@/activities/general/limitTimeUnit/limitTimeStarItem';
import type { Piece } from '@/engine';

const ROW = { width: 940, height: 118 };

/**
 * The wrapper gets the suffix `Part`, so `_free` names the list alone and the wrapper is
 * `_freePart`.
 */
const rewards = (name: string, lan: string, x: number): Piece => (
  <node name={`${name}Part`} width={360} height={110} x={x}>
    <Text lan={lan} size={font.small} tint={color.soft} align="left" x={-170} y={42} width={200} />
    <List
      name={name}
      horizontal
      width={340}
      height={78}
      y={-12}
      space={78}
      cell={<ItemIcon name="itemIconPrefab" size={72} />}
    />
  </node>
);

/**
 * Parts are 360 wide: they span -270 to 90 and 100 to 460, within the row's half width of 470.
 */
const cell = (
  <Frame name="limitTimeStarItem" look="row" {...ROW} is={limitTimeStarItem}>
    <Stars x={-380} />
    {rewards('_free', 'limitTimeStar_free', -90)}
    {rewards('_paid', 'limitTimeStar_paid', 280)}
  </Frame>
);

export default (
  <ListPage
    title="limitTimeStar_title"
    text="limitTimeStar_text"
    space={ROW.height + 8}
    cell={cell}
    is={limitTimeStar}
  />
);
