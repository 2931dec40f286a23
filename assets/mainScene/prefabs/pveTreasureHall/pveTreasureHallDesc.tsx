/*
 * Lays out a dialog with a heading and a scrolling list of text lines, repeating Line as the cell.
 */
import { Dialog, font, List, Text } from '@kit';
import { pveTreasureHallDesc, pveTreasureHallDescLab } from '@/modes/pve/treasure_hall/pveTreasureHallDesc';

const WIDTH = 660;

const Line = (
  <node name="pveTreasureHallDescLab" width={WIDTH} height={56} is={pveTreasureHallDescLab}>
    <Text name="_des" lan="" align="left" x={-WIDTH / 2} width={WIDTH} height={54} />
  </node>
);

export default (
  <Dialog width={740} height={420} is={pveTreasureHallDesc}>
    <Text name="_labeTltie" lan="" size={font.title} bold y={170} width={500} />
    <List name="_lines" width={WIDTH} height={290} y={-24} space={64} cell={Line} />
  </Dialog>
);
