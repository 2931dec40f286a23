/*
 * Tells that the stage is passed; with `closable` off, the player goes on through the button.
 */
import { Dialog, Text, TextButton } from '@kit';
import { DimensionWarPass } from '@/modes/pve/dimension_war/DimensionDifficulty';

export default (
  <Dialog title="dimensionWar_done" closable={false} width={600} height={320} is={DimensionWarPass}>
    <Text lan="dimensionWar_passed" y={16} width={520} />
    <TextButton name="_btn_goto" lan="dimensionWar_ok" kind="main" y={-100} />
  </Dialog>
);
