import { color, Fill, font, IconButton, ItemNum, Row, Text } from '@kit';
import { type Piece, Widget } from '@/engine';
import { huntMainPublicPrefab } from '@/modes/challenge/hunt/huntMainPublicPrefab';
import { Reminder } from '@/player/Reminder';

const ICONS = 'mainScene/img/huntPrefab/huntMainPrefab/icon_';
const BUTTONS = ['Call', 'Heros', 'Task', 'Hook', 'Treasure', 'Embattle'] as const;

const Way = ({ name }: { name: string }): Piece => (
  <node name={`way${name}`} width={92} height={70}>
    <IconButton name={`_btn${name}`} icon={ICONS + name.toLowerCase()} width={44} height={44} y={7}>
      <node name={`_red${name}`} width={16} height={16} x={19} y={13} is={Reminder} />
    </IconButton>
    <Text lan={`hunt_btn${name}`} size={font.tiny} outline={color.deep} y={-26} width={90} />
  </node>
);

export default (
  <node width={1280} height={72} is={huntMainPublicPrefab}>
    <Fill />
    <Row name="ways" width={720} height={72}>
      <Widget right={136} top={0} />
      <ItemNum />
      {BUTTONS.map((name) => (
        <Way name={name} />
      ))}
    </Row>
  </node>
);
