/*
 * Lays out a two-tab supply page with a coloured header and a six-column grid of day cells. The
 * blue and yellow headers take the same box, as do the two backgrounds in a cell, so one of each
 * pair is meant to be seen at a time.
 */
import { ActivityPage, Claimed, color, Frame, font, ItemIcon, List, Tab, Text, TextButton } from '@kit';
import { royalSupplyItem } from '@/economy/gifts/royalSupply/royalSupplyItem';
import { royalSupplyPrefab } from '@/economy/gifts/royalSupply/royalSupplyPrefab';
import { hex, ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ColorAssembler2D } from '@/ui/effects/ColorAssembler2D';

/**
 * Six cells of 150 take 900 of the list's 960 width, and the row spacing of 160 leaves 8 between
 * cells 152 high.
 */
const DAY = { width: 150, height: 152 };
const HEAD = { width: 960, height: 84, y: 200 };

/**
 * The two backgrounds and the claimable frame all fill the cell, so order matters: the label, icon
 * and claimed mark come later in order to be drawn on top.
 */
const day = (
  <node name="royalSupplyItem" {...DAY} is={royalSupplyItem}>
    <Frame name="_bg1" look="row" tint={hex('#b9d4ff')} {...DAY} />
    <Frame name="_bg2" look="row" tint={hex('#ffd9a8')} {...DAY} />
    <Frame name="_claimable" look="select" tint={color.accent} {...DAY} />
    <Text name="_labDay" lan="" size={font.small} bold outline={color.deep} y={56} width={130} is={ColorAssembler2D} />
    <ItemIcon size={92} y={-14} />
    <Claimed name="_claimed" y={-14} />
  </node>
);

/**
 * The warning and the day label start at the same point and would overlap if both were shown. The
 * days text hangs off the day label's right edge: with right at -386 and a width of 380 it begins
 * 6 past that edge, and so follows the label as its width changes.
 */
export default (
  <ActivityPage is={royalSupplyPrefab}>
    <node name="tabs" width={500} height={52} y={274}>
      <ToggleGroup />
      <Tab name="_toggle1" lan="royalSupply_1" width={230} height={50} x={-120} is={Reminder} />
      <Tab name="_toggle2" lan="royalSupply_2" width={230} height={50} x={120} is={Reminder} />
    </node>
    <Frame name="_bgBlue" look="row" tint={hex('#a9cdf5')} {...HEAD}>
      <Frame name="_paper" look="row" width={500} height={28} x={-216} y={-18} />
    </Frame>
    <Frame name="_bgYellow" look="row" tint={hex('#f0b878')} {...HEAD} />
    <Text lan="royalSupply_text" size={font.head} bold align="left" x={-456} y={216} width={560} />
    <Text
      name="_labWarning"
      lan="royalSupply_bought"
      size={font.small}
      bold
      align="left"
      x={-456}
      y={182}
      width={284}
    />
    <Text name="_labDay" lan="" size={font.small} bold align="left" x={-456} y={182}>
      <Text lan="royalSupply_days" size={font.small} bold align="left" width={380} widget={{ right: -386 }} />
    </Text>
    <TextButton name="_btnBuy" label="_labBuy" lan="" kind="main" width={220} height={56} x={350} y={200} />
    <List name="_scrollview" width={960} height={440} y={-74} space={160} columns={6} cell={day} />
  </ActivityPage>
);
