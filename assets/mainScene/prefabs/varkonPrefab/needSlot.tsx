import { color, Frame, Text } from '@kit';
import { Button, type NodeProps, type Piece, part } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { UnitPlace } from './varkonUpStarCostPrefab';

/** What a step takes, units or an item, with the number below; `is` names its `NeedSlot`. */
export const NeedPlace = (props: NodeProps): Piece => (
  <node {...props} width={88} height={88}>
    {[part(Button), part(ButtonScaler), part(Reminder)]}
    <UnitPlace />
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 220 }} width={70} height={24} y={-58}>
      <Text name="_txt_num" lan="" size={16} bold width={66} height={24} />
    </Frame>
  </node>
);
