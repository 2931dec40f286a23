import { color, Frame, Image, ItemIcon } from '@kit';
import { type NodeProps, type Piece, part } from '@/engine';
import { Reminder } from '@/player/Reminder';

/** A slot for a unit in a facility; the look of a `FacilitySlot`. */
export const FacilitySlot = ({ children, ...props }: NodeProps): Piece => (
  <node {...props} width={104} height={134}>
    <Frame name="_imgNull" look="field" width={92} height={92} y={16}>
      <Image path="kit/iconPlus" width={36} height={36} tint={color.accent} />
    </Frame>
    <Frame name="_imgLock" look="field" width={92} height={92} y={16} active={false}>
      <Image path="kit/iconLock" width={36} height={36} tint={color.soft} />
    </Frame>
    <node name="_nodeHero" width={96} height={96} y={16} active={false}>
      <ItemIcon size={96} />
    </node>
    <node name="_nodeRed" width={80} height={78} y={12}>
      {part(Reminder)}
    </node>
    {children}
  </node>
);
