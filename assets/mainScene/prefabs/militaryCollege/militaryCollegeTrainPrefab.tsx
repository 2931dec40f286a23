/*
 * Lays out the training dialog in three columns: the person being trained, basic training and
 * advanced training. The two training columns repeat the same order of heading, icon, amount,
 * count and button, and the advanced one adds a price.
 */
import { color, Dialog, Frame, font, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { militaryCollegeTrainPrefab } from '@/fleet/academy/daily/militaryCollegeTrainPrefab';

/**
 * Makes a named node with an empty Sprite, to be given its picture at run time; x and y count from
 * the centre of the column it is put in.
 */
const icon = (name: string, size: number, x: number, y: number): Piece => (
  <node name={name} width={size} height={size} x={x} y={y}>
    <Sprite />
  </node>
);

/**
 * The columns span x -435 to -135, -123 to 147 and 159 to 429, which keeps 12 between neighbours;
 * widening one means moving the others. Both buttons carry the same caption, academy_trainNow, so
 * the heading of each column is what tells the player which training it starts.
 */
export default (
  <Dialog title="academy_train" width={920} height={540} stays is={militaryCollegeTrainPrefab}>
    <Frame look="row" width={300} height={410} x={-285} y={-30}>
      <node name="_img_half" width={280} height={326} y={30}>
        <Sprite />
      </node>
      <Text name="_txt_name" lan="" size={font.head} bold y={-172} width={270} />
    </Frame>
    <Frame look="row" width={270} height={410} x={12} y={-30}>
      <Text lan="academy_basic" size={font.head} bold y={170} width={240} />
      {icon('_leftIcon', 110, 0, 82)}
      <Text name="_left" size={font.head} bold tint={color.gold} y={4} width={200} />
      <Text name="_leftCount" lan="" size={font.small} tint={color.soft} y={-94} width={240} />
      <TextButton name="_btnStudy" lan="academy_trainNow" width={210} y={-150} />
    </Frame>
    <Frame look="row" width={270} height={410} x={294} y={-30}>
      <Text lan="academy_advanced" size={font.head} bold y={170} width={240} />
      {icon('_rightIcon', 110, 0, 82)}
      <Text name="_right" size={font.head} bold tint={color.gold} y={4} width={200} />
      {icon('_costIcon', 34, -26, -48)}
      <Text name="_cost" bold align="left" x={-2} y={-48} width={90} />
      <Text name="_rightCount" lan="" size={font.small} tint={color.soft} y={-94} width={240} />
      <TextButton name="_btnSpeed" lan="academy_trainNow" kind="main" width={210} y={-150} />
    </Frame>
  </Dialog>
);
