import { font, Image, Text } from '@kit';
import { Label, part, ref, Sprite, Widget } from '@/engine';
import { ReminderBadge } from '@/player/ReminderBadge';

/**
 * The component's fields are named differently from the nodes, so a renamed node must be renamed
 * here too.
 */
const parts = {
  lab_content: ref('content', Label),
  sp_bg: ref('bubble', Sprite),
  img_red: ref('dot', Sprite),
};

/**
 * The negative margins hang the badge 8 beyond its parent's top right corner.
 */
export default (
  <node width={28} height={28} is={part(ReminderBadge, parts)}>
    <Widget right={-8} top={-8} />
    <Image name="dot" path="kit/dot" width={24} height={24} />
    <Image name="bubble" path="kit/dot" width={32} height={32} />
    <Text name="content" size={font.tiny} bold />
  </node>
);
