import { color, Frame, font, Text } from '@kit';
import { part, UIOpacity } from '@/engine';
import { newAniPrefab } from '@/ui/motion/newAniPrefab';

const plate = { look: 'plate', border: 8, width: 60, height: 26 };

export default (
  <node width={60} height={26} is={newAniPrefab}>
    <Frame name="_img_new_1" tint={color.accent} {...plate}>
      <Frame name="_img_new_2" {...plate}>
        {part(UIOpacity, { opacity: 0 })}
      </Frame>
      <Text text="NEW" size={font.small} bold tint={color.dark} />
    </Frame>
  </node>
);
