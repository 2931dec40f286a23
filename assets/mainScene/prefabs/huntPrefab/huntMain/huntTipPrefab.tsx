/*
 * A speech bubble that starts hidden. Its component sits on the outer node, which stays active.
 */
import { Frame, font, Text } from '@kit';
import { huntTipPrefab } from '@/modes/challenge/hunt/huntTipPrefab';

export default (
  <node name="_tip" width={230} height={56} is={huntTipPrefab}>
    <Frame name="_bg" look="bubble" border={16} width={230} height={56} active={false}>
      <Text name="_txt" lan="" size={font.body} bold width={206} />
    </Frame>
  </node>
);
