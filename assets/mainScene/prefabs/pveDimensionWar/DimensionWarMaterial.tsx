/*
 * Shows the collected buffs in a horizontal list. Its sizes come from `WAR_BUFF_SIZE`, so they
 * follow the card.
 */
import { Dialog, List, WAR_BUFF_SIZE, WarBuff } from '@kit';
import { DimensionWarMaterial } from '@/modes/pve/dimension_war/DimensionWarSpoils';

const { width, height } = WAR_BUFF_SIZE;

export default (
  <Dialog title="dimensionWar_buffs" width={860} height={500} is={DimensionWarMaterial}>
    <List name="_scrollview" horizontal width={760} height={height} space={width + 14} y={-24} cell={<WarBuff />} />
  </Dialog>
);
