/*
 * Lays out a side panel: level and attribute button on top, a row of talents, three attribute
 * lines, then the costs and the reset and upgrade buttons. It holds no logic; `varkonReMakePrefab`
 * drives the nodes, and the numbered names `_attr0` to `_attr2` and `_cost0` to `_cost2` count
 * from 0.
 */
import { AttrLine, color, font, Line, List, Row, Text, TextButton } from '@kit';
import { Layout } from '@/engine';
import { varkonReMakeItem } from '@/units/remake/varkonReMakeItem';
import { varkonReMakePrefab } from '@/units/remake/varkonReMakePrefab';
import { NeedPlace } from '../varkonPrefab/needSlot';
import { SidePanel } from '../varkonPrefab/sidePanel';
import { Talent } from './varkonReMakeTalentItem';

/**
 * Talent cells are 104 wide at a pitch of 112, so four fill the 440-wide list exactly (3 * 112 +
 * 104). `_txt_max` lies over the cost row, and the layout hides neither.
 */
export default (
  <SidePanel is={varkonReMakePrefab}>
    <Text name="_txt_level" lan="" size={font.head} bold tint={color.gold} align="left" x={-212} y={246} width={200} />
    <TextButton name="_btn_attr" lan="varkon_allAttrs" size={font.small} width={116} height={38} x={154} y={246} />
    <List name="_talents" width={440} height={140} y={146} space={112} horizontal cell={<Talent />} />
    <Text name="_txt_tier" lan="" size={font.small} tint={color.soft} y={62} />
    {[0, 1, 2].map((i) => (
      <AttrLine name={`_attr${i}`} width={430} y={28 - i * 44} grows />
    ))}
    <Line width={440} y={-92} />
    <Row gap={24} y={-146}>
      <Layout type="horizontal" spacingX={24} />
      {[0, 1, 2].map((place) => (
        <NeedPlace name={`_cost${place}`} is={varkonReMakeItem} />
      ))}
    </Row>
    <TextButton name="_btn_reset" lan="varkonRemake_reset" width={120} height={50} x={-150} y={-250} />
    <TextButton
      name="_btn_up"
      lan="varkonRemake_up"
      kind="main"
      size={font.head}
      width={200}
      height={54}
      x={50}
      y={-250}
    />
    <Text name="_txt_max" lan="varkonRemake_max" size={font.head} bold tint={color.gold} y={-160} />
  </SidePanel>
);
