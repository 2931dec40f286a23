/*
 * Builds one node of the refit tree and, separately, the framed picture inside it, which the
 * dialog for raising a skill uses too. Names under `RefitIcon` therefore matter to two components.
 */
import { color, font, Image, Text } from '@kit';
import { Button, type Piece, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { varkonRefitItemPrefab } from '@/units/refit/varkonRefitItemPrefab';

const SIZE = { width: 92, height: 92 };

/** A refit skill's picture, in a frame that tells what kind it is. */
export const RefitIcon = ({ x = 0, y = 0 }: { x?: number; y?: number }): Piece => (
  <node {...SIZE} x={x} y={y}>
    <Image path="kit/slotBack" tint={color.line} {...SIZE} />
    <node name="_icon" width={78} height={78}>
      <Sprite />
    </node>
    <Image name="_img_norSkill" path="kit/slot" tint={color.accent} {...SIZE} />
    <Image name="_img_plusSkill" path="kit/slot" tint={color.gold} width={104} height={104} />
  </node>
);

/**
 * The dark mask with the lock comes after the picture and before the texts, so level and name stay
 * readable on a locked node. The mask is 86 in a node of 92, which leaves a rim of 3. The name at
 * -62 hangs below the node's lower edge at -46, so neighbours need room for it.
 */
export const RefitNode = (): Piece => (
  <node name="varkonRefitItemPrefab" {...SIZE} is={varkonRefitItemPrefab}>
    {[part(Button), part(ButtonScaler), part(Reminder)]}
    <RefitIcon />
    <Image name="_img_mask" path="kit/white" tint={{ ...color.deep, a: 175 }} width={86} height={86}>
      <Image path="kit/iconLock" tint={color.soft} width={34} height={34} />
    </Image>
    <Text name="_txt_level" size={font.small} bold tint={color.gold} outline={color.deep} y={-36} />
    <Text name="_txt_name" lan="" size={font.tiny} outline={color.deep} y={-62} width={180} />
  </node>
);

export default <RefitNode />;
