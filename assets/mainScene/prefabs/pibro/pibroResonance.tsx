/*
 * Lays out the resonance dialog, a current level above a table of levels with two attributes each.
 */
import { color, Dialog, Frame, font, List, Text } from '@kit';
import { pibroResonance } from '@/fleet/pibro/pibroResonance';
import { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';

/**
 * The list adds 6 to this height for its spacing, so its height of 400 shows eight rows.
 */
const ROW = { width: 620, height: 44 };

/**
 * The columns start at x -294, -130 and 90 in each row, which lines them up down the table.
 */
const row = (
  <Frame name="ScrollViewEItem" look="plate" border={8} tint={color.deep} {...ROW} is={ScrollViewEItem}>
    <Text name="_labLevel" lan="" size={font.small} bold align="left" x={-294} width={150} />
    <Text name="_labAttr1" lan="" size={font.small} align="left" x={-130} width={200} />
    <Text name="_labAttr2" lan="" size={font.small} align="left" x={90} width={200} />
  </Frame>
);

export default (
  <Dialog title="pibro_resonance" width={700} height={560} is={pibroResonance}>
    <Text name="_labLev" lan="" tint={color.gold} y={188} width={600} />
    <List name="_scrollviewAttr" width={ROW.width} height={400} y={-40} space={ROW.height + 6} cell={row} />
  </Dialog>
);
