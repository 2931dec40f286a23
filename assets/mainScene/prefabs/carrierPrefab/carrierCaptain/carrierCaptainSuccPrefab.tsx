/*
 * Lays out the promotion result in two halves: the step change, the skill level and the rewards at
 * the left, the attributes and two buttons at the right.
 */
import { AttrLine, Column, color, font, ItemList, Result, Row, Text, TextButton } from '@kit';
import { carrierCaptainSuccPrefab } from '@/fleet/carrier/captain/carrierCaptainSuccPrefab';
import { Steps } from './carrierTeamCaptainStepPrefab';

/**
 * The outer node is there to place Steps, which gets just the names of its two pictures. The map
 * yields _node_attr0 to _node_attr3, counted from 0.
 */
export default (
  <Result title="captain_promoted" hasButtons height={430} is={carrierCaptainSuccPrefab}>
    <node x={-300} y={84}>
      <Steps left="_img_carrierJx_Left" right="_img_carrierJx_Right" />
    </node>
    <Text name="_labShipSkillLv" lan="" tint={color.accent} x={-300} y={-10} width={440} />
    <Text lan="captain_stepReward" size={font.small} tint={color.soft} x={-300} y={-52} />
    <ItemList name="_scrollviewReward" columns={5} lines={1} size={78} x={-300} y={-114} />
    <Column gap={8} x={270} y={50}>
      {[0, 1, 2, 3].map((i) => (
        <AttrLine name={`_node_attr${i}`} grows width={520} />
      ))}
    </Column>
    <Row gap={24} x={270} y={-126}>
      <TextButton name="_btnClose" lan="3_common2" width={200} />
      <TextButton name="_btnGoto" lan="captain_toSkills" kind="main" width={200} />
    </Row>
  </Result>
);
