import { color, Frame, font, Image, ItemIcon, Text } from '@kit';
import { Button, type NodeProps, type Parts, type Piece, part } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

/** A button that shows the next of some rewards, and what is missing for it. */
export const RewardEntry = ({ is, ...props }: NodeProps & { is: Parts }): Piece => (
  <Frame look="panel" width={216} height={78} {...props} is={is}>
    {part(Button)}
    {part(ButtonScaler)}
    <ItemIcon size={58} x={-68} />
    <Text name="_labTitle" size={font.small} bold align="left" x={-34} y={12} width={134} />
    <Text name="_labState" size={font.tiny} tint={color.soft} align="left" x={-34} y={-14} width={134} />
    <Image name="_red" path="kit/dot" width={20} height={20} x={98} y={30} />
  </Frame>
);
