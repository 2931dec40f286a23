/*
 * Lays out the event log: three tabs choose what is listed, and the rows below pair a time with a
 * rich text. The tabs, the list and the empty text share one component.
 */
import { color, Dialog, DispatchRule, Frame, font, List, Rich, Tab, Text } from '@kit';
import { ToggleGroup } from '@/engine';
import { pvpColstarLog, pvpColstarLogItem } from '@/modes/pvp_cross/star_map/pvpColstarLog';

const ROW = { width: 880, height: 64 };

const Event = (
  <Frame name="pvpColstarLogItem" look="row" {...ROW} is={pvpColstarLogItem}>
    <Text name="_labTime" size={font.tiny} tint={color.soft} align="left" x={-426} width={160} />
    <Rich name="_labEvent" size={font.small} align="left" x={-250} width={670} />
  </Frame>
);

/**
 * ToggleGroup on the parent keeps one tab chosen at a time. Tabs 160 wide at a step of 166 leave
 * gaps of 6. Unlike the hidden notes in other dialogs, _empty starts visible, so the component
 * must hide it when there are events.
 */
export default (
  <Dialog title="colstar_log" width={960} height={620} is={pvpColstarLog}>
    <node name="_tabs" width={500} height={50} x={-190} y={196}>
      <ToggleGroup />
      <Tab name="_tab1" lan="colstar_logOwn" size={font.small} width={160} height={44} x={-166} />
      <Tab name="_tab2" lan="colstar_logAll" size={font.small} width={160} height={44} />
      <Tab name="_tab3" lan="colstar_logSent" size={font.small} width={160} height={44} x={166} />
    </node>
    <DispatchRule x={112} y={196} />
    <List name="_events" {...ROW} height={430} space={ROW.height + 6} y={-54} cell={Event} />
    <Text name="_empty" lan="colstar_logEmpty" tint={color.soft} y={-40} />
  </Dialog>
);
