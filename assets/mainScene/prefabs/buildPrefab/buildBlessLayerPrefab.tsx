/*
 * Lays out two centred lines for buildBlessLayerPrefab, _day above _leftTime; both start without a
 * text.
 */
import { color, font, Text } from '@kit';
import { buildBlessLayerPrefab } from '@/economy/draws/senior/buildBlessLayerPrefab';

export default (
  <node width={300} height={90} is={buildBlessLayerPrefab}>
    <Text name="_day" lan="" size={font.head} bold tint={color.gold} width={300} y={18} />
    <Text name="_leftTime" lan="" size={font.small} tint={color.soft} width={300} y={-20} />
  </node>
);
