import { color, Frame, font, Image, ItemIcon, List, Text } from '@kit';
import { hex, type NodeProps, type Piece } from '@/engine';
import { embattleEnemyFormation } from '@/formation/embattle/embattleEnemyFormation';
import { embattleEnemyFormationItem } from '@/formation/embattle/embattleEnemyFormationItem';

const CELL = 46;
const GRID = CELL * 3;

/** Lists begin at the top, the field at the bottom: list and cells are turned over. */
const Slot = (
  <node name="embattleEnemyFormationItem" width={44} height={44} scaleY={-1} is={embattleEnemyFormationItem}>
    <Image path="kit/slotBack" tint={{ ...color.deep, a: 120 }} width={42} height={42} />
    <Image name="_imgFormation" path="kit/slot" tint={color.bad} width={44} height={44} active={false} />
    <ItemIcon size={42} active={false} />
  </node>
);

/** The nine places of a side, seen from above; fill it with `EnemySlot`s. */
export const FormationGrid = ({ name, scale = 1, ...props }: NodeProps & { name: string; scale?: number }): Piece => (
  <List
    name={name}
    horizontal
    width={GRID}
    height={GRID}
    space={CELL}
    columns={3}
    cell={Slot}
    {...props}
    scaleX={scale}
    scaleY={-scale}
  />
);

export default (
  <node name="embattleEnemyFormation" width={200} height={160} is={embattleEnemyFormation}>
    <Frame name="_ui" tint={{ r: 255, g: 255, b: 255, a: 215 }} width={160} height={182} y={240}>
      <Text lan="embattle_enemy" size={font.tiny} tint={color.bad} bold width={140} y={77} />
      <FormationGrid name="_scrollview" y={-5} />
      <Frame name="_imgBgZL" look="row" tint={hex('#ffd9d0')} width={160} height={30} y={-108}>
        <Text lan="embattle_advised" size={14} tint={color.soft} align="left" x={-72} width={62} />
        <Text name="_labCombat" size={font.small} bold tint={color.gold} align="right" x={72} width={78} />
      </Frame>
    </Frame>
  </node>
);
