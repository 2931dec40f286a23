import { Claimed, color, Frame, font, ItemIcon, Text, TextButton } from '@kit';
import { sevenActivityItem } from '@/activities/general/sevenActivity/sevenActivityItem';

export const DAY = { width: 148, height: 222 };

export default (
  <Frame name="sevenActivityItem" look="row" {...DAY} is={sevenActivityItem}>
    <Text name="_labDay" lan="" size={font.small} bold tint={color.accent} y={88} width={130} />
    <ItemIcon size={96} y={16} />
    <Claimed name="_img_gou" y={16} />
    <TextButton name="_btn_node" lan="activity_claim" kind="main" size={font.small} width={124} height={44} y={-76} />
  </Frame>
);
