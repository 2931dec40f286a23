/*
 * Lays out the result of a battle as exactly three rows, each with a win or loss mark and the two
 * teams on either side of a "VS". It has no dialog or screen around it, just a plain node.
 * pveTacticEnd sits on that node and pveTacticEndItem on each row.
 */
import { color, Frame, font, ItemList, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { pveTacticEnd, pveTacticEndItem } from '@/modes/pve/tactic/pveTacticEnd';

const ROW = { width: 700, height: 66 } as const;
/**
 * Step between rows; a row of 66 leaves a gap of 5.
 */
const SPACE = 71;

/**
 * `_won` and `_lost` occupy the same spot and both start visible, so one has to be hidden for each
 * row. The size comes after `props` and cannot be overridden.
 */
const Team = (props: NodeProps): Piece => (
  <Frame look="row" {...props} {...ROW} is={pveTacticEndItem}>
    <Text name="_labTeam" lan="" size={font.small} align="left" x={-334} y={14} width={90} />
    <Text
      name="_won"
      lan="record_won"
      size={font.small}
      bold
      tint={color.good}
      align="left"
      x={-334}
      y={-14}
      width={90}
    />
    <Text
      name="_lost"
      lan="record_lost"
      size={font.small}
      bold
      tint={color.bad}
      align="left"
      x={-334}
      y={-14}
      width={90}
    />
    <ItemList name="_own" columns={3} lines={1} size={54} x={-134} />
    <Text text="VS" bold tint={color.soft} x={-16} width={40} />
    <ItemList name="_enemies" columns={5} lines={1} size={54} x={172} />
  </Frame>
);

/**
 * Places 0, 1 and 2 give y 71, 0 and -71, so `_team0` is on top.
 */
export default (
  <node width={ROW.width} height={3 * SPACE} is={pveTacticEnd}>
    {[0, 1, 2].map((place) => (
      <Team name={`_team${place}`} y={(1 - place) * SPACE} />
    ))}
  </node>
);
