/*
 * Lays out the jigsaw screen: the board in the middle, the list of loose pieces on the right and a
 * look button on the left. The time text goes into the screen's top bar. A drag layer and a
 * preview picture lie above everything else.
 */
import { color, Fill, Frame, font, Image, List, Screen, Text, TextButton } from '@kit';
import { BlockInput, Sprite } from '@/engine';
import { puzzle } from '@/modes/challenge/jigsaw/puzzle';
import { puzzleDebris } from '@/modes/challenge/jigsaw/puzzleDebris';
import { ITEM_HEIGHT, puzzleDebrisItem } from '@/modes/challenge/jigsaw/puzzleDebrisItem';

const LIST = { width: 180, height: 590 };

/**
 * The row height comes from the item's own module, which keeps the list spacing and the code in
 * step.
 */
const piece = (
  <node name="puzzleDebrisItem" width={LIST.width} height={ITEM_HEIGHT} is={puzzleDebrisItem}>
    <node name="_piece" width={ITEM_HEIGHT} height={ITEM_HEIGHT} is={puzzleDebris}>
      <Sprite />
    </node>
  </node>
);

const time = (
  <Text name="_labTime" size={font.title} bold tint={color.gold} align="right" widget={{ right: 28, top: 16 }} />
);

/**
 * _dragLayer follows the board and the list, so whatever is put in it is drawn over both. _preview
 * has the board's size and centre, 600 by 450 at (-110, -40), and covers it exactly.
 */
export default (
  <Screen title="puzzle_title" back="_btnClose" bar={time} is={puzzle}>
    <Frame look="panel" width={780} height={600} x={-110} y={-40}>
      <node name="_board" width={600} height={450}>
        <BlockInput />
        <Frame name="outline" look="field" width={600} height={450}>
          <Fill />
        </Frame>
      </node>
    </Frame>
    <TextButton name="_btnLook" lan="puzzle_look" size={font.small} width={116} x={-570} y={-40} />
    <Frame look="panel" width={LIST.width + 16} height={600} x={420} y={-40}>
      <List name="_list" {...LIST} space={ITEM_HEIGHT} cell={piece} />
    </Frame>
    <Text lan="puzzle_hint" size={font.small} tint={color.soft} x={420} y={272} width={200} />
    <node name="_dragLayer">
      <Fill />
    </node>
    <Image name="_preview" path="kit/white" width={600} height={450} x={-110} y={-40} />
  </Screen>
);
