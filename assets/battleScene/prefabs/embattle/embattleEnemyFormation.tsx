/*
 * Shows the enemy's line-up as a small three by three grid, with the advised combat power below.
 * The grid is an ordinary list flipped vertically, which makes its rows run from the bottom up.
 * Each cell is flipped again, so its pictures stand upright; removing only one of the two flips
 * turns them upside down. `FormationGrid` sets its flip after the caller's props, so a caller can
 * change the size but not the flip.
 */
import { color, Frame, font, Image, ItemIcon, List, Text } from '@kit';
import { hex, type NodeProps, type Piece } from '@/engine';
import { embattleEnemyFormation } from '@/formation/embattle/embattleEnemyFormation';
import { embattleEnemyFormationItem } from '@/formation/embattle/embattleEnemyFormationItem';

/**
 * Default pitch of the grid, giving a field of 138 by 138. The slot takes 2 less and its back and
 * icon 4 less, so 44 and 42, which leaves thin gaps between neighbours.
 */
const CELL = 46;

/** Lists begin at the top, the field at the bottom: list and cells are turned over. */
const Slot = ({ cell }: { cell: number }): Piece => (
  <node
    name="embattleEnemyFormationItem"
    width={cell - 2}
    height={cell - 2}
    scaleY={-1}
    is={embattleEnemyFormationItem}
  >
    <Image path="kit/slotBack" tint={{ ...color.deep, a: 120 }} width={cell - 4} height={cell - 4} />
    <Image name="_imgFormation" path="kit/slot" tint={color.bad} width={cell - 2} height={cell - 2} active={false} />
    <ItemIcon size={cell - 4} active={false} />
  </node>
);

/** The nine places of a side, seen from above; fill it with `EnemySlot`s. */
export const FormationGrid = ({ cell = CELL, ...props }: NodeProps & { name: string; cell?: number }): Piece => (
  <List
    horizontal
    width={cell * 3}
    height={cell * 3}
    space={cell}
    columns={3}
    cell={<Slot cell={cell} />}
    {...props}
    scaleY={-1}
  />
);

export default (
  <node name="embattleEnemyFormation" width={200} height={160} is={embattleEnemyFormation}>
    <Frame name="_ui" tint={{ r: 255, g: 255, b: 255, a: 215 }} width={160} height={182} y={240}>
      <Text lan="embattle_enemy" size={font.tiny} tint={color.bad} bold width={140} y={77} />
      <FormationGrid name="_scrollview" y={-5} />
      <Frame name="_imgBgZL" look="row" tint={hex('#ffd9d0')} width={160} height={30} y={-108}>
        <Text lan="embattle_advised" size={14} tint={color.soft} align="left" x={-76} width={92} />
        <Text name="_labCombat" size={font.small} bold tint={color.gold} align="right" x={76} width={58} />
      </Frame>
    </Frame>
  </node>
);
