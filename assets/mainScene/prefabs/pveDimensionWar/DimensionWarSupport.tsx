/*
 * Lays out the choice of a supporting unit: a centred row of units with their combat value, and a
 * button to take one. The selection frame of a unit starts hidden.
 */
import { color, Dialog, Frame, font, List, Text, TextButton, WarUnit } from '@kit';
import { DimensionWarSupport, DimensionWarSupportItem } from '@/modes/pve/dimension_war/DimensionWarSupport';

const Unit = (
  <WarUnit name="DimensionWarSupportItem" is={DimensionWarSupportItem}>
    <Text name="_combat" size={font.small} bold tint={color.gold} y={-106} width={150} />
    <Frame name="_select" look="select" tint={color.accent} width={168} height={216} y={14} active={false} />
  </WarUnit>
);

/**
 * Four units at a pitch of 180 fill the width of 720 exactly.
 */
export default (
  <Dialog title="dimensionWar_support" width={820} height={480} is={DimensionWarSupport}>
    <List
      name="_units"
      horizontal
      width={720}
      height={244}
      space={180}
      y={20}
      settings={{ center: true }}
      cell={Unit}
    />
    <TextButton name="_btn_select" lan="dimensionWar_take" kind="main" y={-180} />
  </Dialog>
);
