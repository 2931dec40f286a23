/*
 * Lays out the robot list: a grid of four columns on the left, and a panel on the right with the
 * card, attributes, skill, costs and raise button of one robot.
 */
import {
  AmountStrip,
  AttrLine,
  color,
  Frame,
  IconButton,
  List,
  ROBOT_CARD,
  RobotCard,
  RobotSkill,
  Text,
  TextButton,
} from '@kit';
import { part } from '@/engine';
import { reinforceList } from '@/fleet/reinforce/list/reinforceList';
import { reinforceListItem } from '@/fleet/reinforce/list/reinforceListItem';
import { Reminder } from '@/player/Reminder';

/**
 * _nodeRed is given the card's full size, so the Reminder on it has the same bounds as the card.
 */
const Robot = (
  <RobotCard name="reinforceListItem" is={reinforceListItem}>
    <node name="_nodeRed" {...ROBOT_CARD}>
      {part(Reminder)}
    </node>
  </RobotCard>
);

/**
 * The attribute lines at y 252, 206 and 160 are centred on the card beside them at 206. _labMax
 * lies within the area of _btnUp, so one has to give way to the other.
 */
export default (
  <node width={1120} height={640} is={reinforceList}>
    <List name="_scrollview" width={560} height={580} x={-240} space={158} columns={4} cell={Robot} />
    <Frame look="panel" width={520} height={600} x={300}>
      <RobotCard x={-180} y={206} />
      {[0, 1, 2].map((i) => (
        <AttrLine name={`_attr${i}`} grows width={350} x={70} y={252 - 46 * i} />
      ))}
      <RobotSkill width={480} y={110} />
      <IconButton name="_btnSkill" icon="iconHelp" width={44} height={44} x={216} y={64} />
      <AmountStrip name="_costs" width={480} y={-180} />
      <TextButton name="_btnUp" label="_labUp" lan="" kind="main" width={240} height={60} y={-244}>
        {part(Reminder)}
      </TextButton>
      <Text name="_labMax" lan="reinforce_topStar" tint={color.gold} y={-230} />
    </Frame>
  </node>
);
