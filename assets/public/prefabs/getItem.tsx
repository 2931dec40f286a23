import { font, ItemIcon, Text } from '@kit';
import { getItem } from '@/bag/getItem';

export const REWARD = { width: 116, height: 150 };

export default (
  <node name="getItem" {...REWARD} is={getItem}>
    <ItemIcon y={22} />
    <Text name="_labName" size={font.tiny} y={-52} width={110} height={40} />
  </node>
);
