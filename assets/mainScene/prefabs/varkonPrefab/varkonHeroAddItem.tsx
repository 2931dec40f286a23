/*
 * Builds a pressable place for units to be given up, with one count inside its lower edge and
 * another on a plate below. Both counts are empty until `setData` runs.
 */
import { color, Frame, Text } from '@kit';
import { Button, type Piece, part } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { varkonHeroAddItem } from '@/units/star/varkonHeroAddItem';
import { UnitPlace } from './varkonUpStarCostPrefab';

/** Units that something costs, chosen one by one; fill it with `setData` of `varkonHeroAddItem`. */
export const UnitChoice = ({ name = 'varkonHeroAddItem' }: { name?: string }): Piece => (
  <node name={name} width={88} height={88} is={varkonHeroAddItem}>
    {[part(Button), part(ButtonScaler), part(Reminder)]}
    <UnitPlace />
    <Text name="_txtCount" size={17} bold outline={color.deep} y={-34} />
    <Frame
      name="_bgCountSpeicalShow"
      look="plate"
      border={8}
      tint={{ ...color.deep, a: 220 }}
      width={56}
      height={24}
      y={-58}
    >
      <Text name="_txtCount2" size={16} bold width={52} height={24} />
    </Frame>
  </node>
);

/**
 * The default export keeps the name `varkonHeroAddItem`; a screen with several places passes its
 * own `name` to tell them apart.
 */
export default <UnitChoice />;
