/*
 * Lays out the choice between a normal and a fast way to study, as two boxes of equal size under a
 * common hint. The boxes differ in that the right one also shows a price above its button.
 */
import { color, Dialog, Frame, font, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { militaryCollegeStudyPrefab } from '@/fleet/academy/daily/militaryCollegeStudyPrefab';

/**
 * Makes a named node with an empty Sprite; the picture has to be set at run time. Position counts
 * from the centre of the enclosing frame, which is why both large icons can use 0, 72.
 */
const icon = (name: string, size: number, x: number, y: number): Piece => (
  <node name={name} width={size} height={size} x={x} y={y}>
    <Sprite />
  </node>
);

/**
 * Boxes of 310 at x -165 and 165 leave 20 between them. The price is placed as a pair: its icon
 * ends at x -9 and the left-aligned number starts at -2, so longer numbers grow away from the
 * icon.
 */
export default (
  <Dialog title="academy_study" width={720} height={480} is={militaryCollegeStudyPrefab}>
    <Text name="_hint" lan="" tint={color.soft} y={146} width={600} />
    <Frame look="row" width={310} height={300} x={-165} y={-40}>
      {icon('_leftIcon', 110, 0, 72)}
      <Text name="_left" size={font.head} bold tint={color.gold} y={-4} width={200} />
      <TextButton name="_btnStudy" lan="academy_normal" width={220} y={-102} />
    </Frame>
    <Frame look="row" width={310} height={300} x={165} y={-40}>
      {icon('_rightIcon', 110, 0, 72)}
      <Text name="_right" size={font.head} bold tint={color.gold} y={-4} width={200} />
      {icon('_costIcon', 34, -26, -46)}
      <Text name="_cost" bold align="left" x={-2} y={-46} width={90} />
      <TextButton name="_btnSpeed" lan="academy_fast" kind="main" width={220} y={-102} />
    </Frame>
  </Dialog>
);
