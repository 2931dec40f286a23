/*
 * Builds the promotion screen's shell: a title bar with help and a tip, a column of side tabs, and
 * an empty `_panels` node to hold the panel in view.
 */
import { color, font, IconButton, Screen, Tab, Text } from '@kit';
import { ToggleGroup } from '@/engine';
import { equipPromotePrefab } from '@/units/gear/promote/equipPromotePrefab';

/**
 * The order here is the order on screen, from y 220 down in steps of 66. An entry also forms the
 * node name and the text key, as in `_toggle_forge` and `equipPromote_forge`, so renaming one
 * changes both.
 */
const TABS = ['strong', 'forge', 'bless', 'reform', 'handBook'];

export default (
  <Screen
    title="equipPromote_title"
    is={equipPromotePrefab}
    bar={
      <>
        <IconButton name="_btn_help" icon="iconHelp" width={48} height={48} widget={{ right: 20, top: 12 }} />
        <Text name="_txt_topTips" lan="" size={font.small} tint={color.soft} x={70} y={-36} width={640} />
      </>
    }
  >
    <node name="_tabs" x={-548} y={0}>
      <ToggleGroup />
      {TABS.map((name, i) => (
        <Tab side name={`_toggle_${name}`} lan={`equipPromote_${name}`} width={140} height={58} y={220 - i * 66} />
      ))}
    </node>
    <node name="_panels" x={78} y={-44} />
  </Screen>
);
