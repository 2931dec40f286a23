/*
 * Lays out the strip of hunt entries at the top right, with an item count before them.
 */
import { EntryButton, Fill, ItemNum, Row } from '@kit';
import { type Piece, Widget } from '@/engine';
import { huntMainPublicPrefab } from '@/modes/challenge/hunt/huntMainPublicPrefab';
import { Reminder } from '@/player/Reminder';

const ICONS = 'mainScene/img/huntPrefab/huntMainPrefab/icon_';
/**
 * Each name builds four others: Call gives _btnCall, _redCall, the text hunt_btnCall and the
 * picture icon_call, in lower case. A new entry needs its text and picture under those names.
 */
const BUTTONS = ['Call', 'Heros', 'Task', 'Hook', 'Treasure', 'Embattle'] as const;

const Way = ({ name }: { name: string }): Piece => (
  <EntryButton
    name={`_btn${name}`}
    icon={ICONS + name.toLowerCase()}
    lan={`hunt_btn${name}`}
    size={44}
    width={92}
    height={70}
  >
    <node name={`_red${name}`} width={16} height={16} x={19} y={24} is={Reminder} />
  </EntryButton>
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
