/*
 * Shows a core's old and new star through the shared `Change`, with the effect described in one
 * wide line below.
 */
import { color, font, Result, Text } from '@kit';
import { varkonAwakeUpStarSuccPrefab } from '@/units/awake/varkonAwakeUpStarSuccPrefab';
import { Change } from './varkonAwakeStrongSuccPrefab';

export default (
  <Result title="varkonAwake_starUp" height={220} is={varkonAwakeUpStarSuccPrefab}>
    <Change y={46} />
    <Text name="_txt_des" lan="" size={font.head} tint={color.good} y={-36} width={900} />
  </Result>
);
