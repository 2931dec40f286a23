import { type NodeProps, type Piece, Sprite } from '@/engine';
import { dispatchRule } from '@/modes/pvp_cross/star_map/dispatchRule';
import { pvpColstarToken } from '@/modes/pvp_cross/star_map/pvpColstarToken';
import { CheckBox } from './buttons';
import { Frame } from './frames';
import { PlusButton } from './items';
import { Text } from './text';
import { color, font } from './theme';

const Token = ({ kind, x }: { kind: 1 | 2; x: number }): Piece => (
  <node x={x} width={180} height={60}>
    <Frame look="field" width={150} height={34} y={12} />
    <node name={`_imgToken${kind}`} width={42} height={42} x={-70} y={12}>
      <Sprite />
    </node>
    <Text name={`_labToken${kind}`} size={font.small} bold y={12} width={76} />
    <PlusButton name={`_btnAdd${kind}`} x={62} y={12} />
    <Text
      name={`_labRefill${kind}`}
      lan=""
      size={font.tiny}
      tint={color.soft}
      outline={color.deep}
      y={-18}
      width={176}
    />
  </node>
);

/** The tokens for attacks and moves in the star-map war, 370 × 60; they look after themselves. */
export const StarTokens = ({ name = '_tokens', ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={370} height={60} is={pvpColstarToken}>
    <Token kind={1} x={-95} />
    <Token kind={2} x={95} />
  </node>
);

/** Lets camp mates send the player's teams in the star-map war; it looks after itself. */
export const DispatchRule = (props: NodeProps): Piece => (
  <CheckBox name="dispatchRule" lan="colstar_allowDispatch" {...props} is={dispatchRule} />
);
