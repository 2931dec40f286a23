import { color, font, Image, Text } from '@kit';
import { Button, part } from '@/engine';
import { guildBuildItemPrefab } from '@/guild/core/guildBuildItemPrefab';
import { ButtonScaler } from '@/ui/ButtonScaler';

export default (
  <node name="guildBuildItemPrefab" width={72} height={84} is={guildBuildItemPrefab}>
    {[part(Button), part(ButtonScaler)]}
    <Image name="_halo" path="kit/glow" tint={color.gold} width={110} height={110} y={6} />
    <Image path="public/itemIconMin/crate3" width={56} height={56} y={6} />
    <Image name="_tick" path="kit/iconCheck" tint={color.good} width={36} height={36} y={6} />
    <Image name="_red" path="kit/dot" width={18} height={18} x={26} y={28} />
    <Text name="_labNeed" size={font.tiny} bold outline={color.deep} y={-34} width={72} />
  </node>
);
