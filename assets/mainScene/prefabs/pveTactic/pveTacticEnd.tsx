import { color, Frame, font, ItemList, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { pveTacticEnd, pveTacticEndItem } from '@/modes/pve/tactic/pveTacticEnd';

const ROW = { width: 760, height: 82 } as const;

const Team = (props: NodeProps): Piece => (
  <Frame look="row" {...props} {...ROW} is={pveTacticEndItem}>
    <Text name="_labTeam" lan="" size={font.small} align="left" x={-364} y={14} width={90} />
    <Text
      name="_won"
      lan="record_won"
      size={font.small}
      bold
      tint={color.good}
      align="left"
      x={-364}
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
      x={-364}
      y={-14}
      width={90}
    />
    <ItemList name="_own" columns={3} lines={1} size={64} x={-150} />
    <Text text="VS" bold tint={color.soft} x={-20} width={40} />
    <ItemList name="_enemies" columns={5} lines={1} size={64} x={186} />
  </Frame>
);

export default (
  <node width={ROW.width} height={360} is={pveTacticEnd}>
    {[0, 1, 2].map((place) => (
      <Team name={`_team${place}`} y={120 - place * (ROW.height + 6)} />
    ))}
    <ItemList name="_rewards" columns={7} lines={1} size={76} y={-146} active={false} />
  </node>
);
