/*
 * Lays out the floor skills dialog with a list of carriers at the left, so that another one can be
 * picked without leaving. The three cards come from FloorCards.
 */
import { color, Dialog, Frame, font, List, Text } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { carrierTeamsDetailSkillItem } from '@/fleet/carrier/tech/carrierTeamsDetailSkillItem';
import { carrierTeamsDetailSkillPrefab } from '@/fleet/carrier/tech/carrierTeamsDetailSkillPrefab';
import { FloorCards } from './carrierTeamDetailSkillPrefab';

/**
 * With a pitch of 80 + 10 = 90, the list's height of 450 holds five cells.
 */
const CELL = { width: 170, height: 80 };

/**
 * The three _btnTech frames cover each other and stand for different states of the same cell.
 */
const cell: Piece = (
  <node name="carrierTeamsDetailSkillItem" {...CELL} is={carrierTeamsDetailSkillItem}>
    <Frame name="_btnTech_0" look="buttonPlain" {...CELL} />
    <Frame name="_btnTech_1" look="button" {...CELL} />
    <Frame name="_btnTech_2" look="row" {...CELL} />
    <node name="_iconTech" width={92} height={52} y={12}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={font.small} bold outline={color.deep} y={-24} width={156} />
  </node>
);

/**
 * The cards move 94 to the right to clear the list: they run from 94 - 466 = -372, while the list
 * ends at -492 + 85 = -407.
 */
export default (
  <Dialog title="carrier_floorSkills" width={1190} height={560} stays is={carrierTeamsDetailSkillPrefab}>
    <List name="_scrollview" width={CELL.width} height={450} space={CELL.height + 10} x={-492} y={-28} cell={cell} />
    <node x={94}>
      <FloorCards />
    </node>
  </Dialog>
);
