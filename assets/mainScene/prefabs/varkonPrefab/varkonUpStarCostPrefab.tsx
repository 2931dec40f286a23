/*
 * Builds the slot for units that a star-up uses. `UnitPlace` returns a fragment with the slot's
 * looks, so another slot can reuse them inside its own node, and `UnitCost` adds the press parts,
 * the component and the count.
 */
import { color, Image, ItemIcon, qualityColors, Stars, Text } from '@kit';
import { Button, type NodeProps, type Piece, part, Sprite } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { varkonUpStarCostPrefab } from '@/units/star/varkonUpStarCostPrefab';

/**
 * `UnitCost` spreads this after its props, so callers can't resize the slot. The count hangs below
 * it, at -56, past the lower edge at -44.
 */
const SLOT = { width: 88, height: 88 };

/** What places for material units show. */
export const UnitPlace = (): Piece => (
  <>
    <Image path="kit/slotBack" tint={qualityColors[3]} {...SLOT} />
    <Image path="kit/slot" tint={color.line} {...SLOT} />
    <node name="_img_race" width={40} height={40} y={10}>
      <Sprite />
    </node>
    <node name="_node_start" y={-26}>
      <Stars size={15} />
    </node>
    <ItemIcon size={88} active={false} />
    <Image name="_img_mask" path="kit/white" tint={{ ...color.deep, a: 120 }} width={82} height={82}>
      <Image path="kit/iconPlus" tint={color.accent} width={30} height={30} />
    </Image>
  </>
);

/** Units that a star costs; fill it with `$varkonUpStarCostPrefab`. */
export const UnitCost = ({ name = 'varkonUpStarCostPrefab', ...props }: NodeProps): Piece => (
  <node name={name} {...props} {...SLOT} is={varkonUpStarCostPrefab}>
    {[part(Button), part(ButtonScaler)]}
    <UnitPlace />
    <Text name="_txt_num" size={17} bold outline={color.deep} y={-56} />
  </node>
);

export default <UnitCost />;
