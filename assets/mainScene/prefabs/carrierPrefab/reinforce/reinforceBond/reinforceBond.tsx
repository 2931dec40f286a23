/*
 * Lists bonds as wide rows, where a row joins two robot cards, a name and level, six attribute
 * lines and a raise button. The row carries reinforceBondItem, and its two cards have a
 * reinforceBondTeam of their own.
 */
import { AttrLine, color, Frame, font, List, RobotCard, Text, TextButton } from '@kit';
import { part } from '@/engine';
import { reinforceBond } from '@/fleet/reinforce/bond/reinforceBond';
import { reinforceBondItem } from '@/fleet/reinforce/bond/reinforceBondItem';
import { reinforceBondTeam } from '@/fleet/reinforce/bond/reinforceBondTeam';
import { Reminder } from '@/player/Reminder';

const WIDTH = 1080;

/**
 * Attributes fill two columns row by row: the remainder picks the column and the halved index the
 * row. For i = 3 that gives x = -94 + 298 = 204 and y = 24 - 40 = -16. _labMax has the same centre
 * as _btnUp, so showing both would print one over the other.
 */
const Bond = (
  <Frame name="reinforceBondItem" look="panel" width={WIDTH} height={190} is={reinforceBondItem}>
    <RobotCard name="_team0" x={-460} is={reinforceBondTeam} />
    <RobotCard name="_team1" x={-324} is={reinforceBondTeam} />
    <Text name="_labName" lan="" size={font.head} bold align="left" x={-240} y={66} width={280} />
    <Text name="_labLevel" lan="" size={font.small} tint={color.gold} align="left" x={50} y={66} width={160} />
    {[0, 1, 2, 3, 4, 5].map((i) => (
      <AttrLine
        name={`_attr${i}`}
        grows
        width={292}
        height={34}
        x={-94 + 298 * (i % 2)}
        y={24 - 40 * Math.floor(i / 2)}
      />
    ))}
    <TextButton name="_btnUp" label="_labUp" lan="" kind="main" width={150} x={448}>
      {part(Reminder)}
    </TextButton>
    <Text name="_labMax" lan="reinforce_top" tint={color.gold} x={448} width={150} />
  </Frame>
);

export default (
  <node width={1120} height={640} is={reinforceBond}>
    <List name="_scrollview" width={WIDTH} height={600} space={200} cell={Bond} />
  </node>
);
