/*
 * Builds the small unit card and shares its parts with other layouts. `UnitCellArt` returns a
 * fragment, so its pictures, level and stars become direct children of whatever node holds it.
 * `UnitCell` puts that art in a node with its component, then adds the lock, trial tag and
 * selection frame on top, which start inactive.
 */
import { color, Frame, font, Image, Stars, Tag, Text } from '@kit';
import { type NodeProps, type Piece, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { varkonItem } from '@/units/hub/varkonItem';

/**
 * Exported because the star-up list works out its column and row steps from it.
 */
export const UNIT_CELL = { width: 96, height: 124 };
const inner = { width: 90, height: 118 };

/** What small cards of units show; for `showUnitArt`. */
export const UnitCellArt = (): Piece => (
  <>
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 235 }} {...UNIT_CELL} />
    <node name="_img_hero" {...inner}>
      <Sprite />
    </node>
    <Image path="kit/shade" tint={{ ...color.deep, a: 235 }} width={90} height={56} y={-31} scaleY={-1} />
    <node name="_img_heroColor" {...UNIT_CELL}>
      <Sprite />
    </node>
    <node name="_img_race" width={24} height={24} x={-32} y={46}>
      <Sprite />
    </node>
    <node name="_img_grade" width={38} height={24} x={8} y={47}>
      <Sprite />
    </node>
    <Text name="_labLv" size={font.tiny} bold outline={color.deep} width={88} y={-31} />
    <Stars size={14} y={-49} />
  </>
);

/** A unit's small card; fill it with `$varkonItem`. */
export const UnitCell = ({ name = 'varkonItem', ...props }: NodeProps): Piece => (
  <node name={name} {...props} {...UNIT_CELL} is={varkonItem}>
    {part(Reminder)}
    <UnitCellArt />
    <Image name="_imgLock" path="kit/iconLock" tint={color.gold} width={20} height={20} x={34} y={22} active={false} />
    <Tag name="_imgTry" lan="embattle_try" tint={color.accent} width={46} height={18} x={-20} y={22} active={false} />
    <Frame name="_img_select_bg" look="select" tint={color.accent} width={102} height={130} active={false} />
  </node>
);

/**
 * Without props the node is named `varkonItem`; a layout that places `UnitCell` itself can pass
 * another name.
 */
export default <UnitCell />;
