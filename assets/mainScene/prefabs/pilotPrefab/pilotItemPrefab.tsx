import { color, font, Image, ItemIcon, Tag, Text } from '@kit';
import { Button, part } from '@/engine';
import { pilotItemPrefab } from '@/fleet/driver/pilotItemPrefab';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

const SIZE = { width: 84, height: 84 };

export default (
  <node {...SIZE} is={pilotItemPrefab}>
    {[part(Button), part(ButtonScaler)]}
    <Image name="_img_add" path="kit/iconPlus" tint={{ ...color.white, a: 150 }} width={48} height={48} />
    <Image name="_img_lock" path="kit/iconLock" tint={{ ...color.white, a: 150 }} width={48} height={48} />
    <ItemIcon size={84} active={false} />
    <Text name="_txt_tips" lan="" size={font.tiny} outline={color.deep} y={-30} width={80} />
    <Tag name="_imgTry" lan="driver_trial" tint={color.gold} width={52} height={20} y={36} active={false} />
    <node name="_reminder" {...SIZE}>
      {part(Reminder)}
    </node>
  </node>
);
