/*
 * Draws a crate that can be tapped, with a halo, a tick, a red dot, the amount it needs and a
 * small help button.
 */
import { color, font, IconButton, Image, Text } from '@kit';
import { Button, part } from '@/engine';
import { guildBuildItemPrefab } from '@/guild/core/guildBuildItemPrefab';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

/**
 * Button and ButtonScaler sit on _btnBox instead of the root, which keeps the help button a
 * separate target. The halo and the help button reach beyond the 72 by 84 root, so neighbouring
 * crates need more room than its size suggests.
 */
export default (
  <node name="guildBuildItemPrefab" width={72} height={84} is={guildBuildItemPrefab}>
    <Image name="_halo" path="kit/glow" tint={color.gold} width={110} height={110} y={6} />
    <node name="_btnBox" width={72} height={72} y={6}>
      {[part(Button), part(ButtonScaler)]}
      <Image path="public/itemIconMin/crate3" width={56} height={56} />
      <Image name="_tick" path="kit/iconCheck" tint={color.good} width={36} height={36} />
      <Image name="_red" path="kit/dot" width={18} height={18} x={26} y={22} />
    </node>
    <Text name="_labNeed" size={font.tiny} bold outline={color.deep} y={-36} width={72} />
    <IconButton name="_btnInfo" icon="iconHelp" width={30} height={30} x={50} y={-32} />
  </node>
);
