/*
 * Lays out the refine view: the gains of the next star above, the materials it costs in the middle
 * and the button below. `RefineGains` supplies the upper part, and the list repeats the `cost`
 * cell. At 720 by 560 the view fits inside a `Panel` of 724 by 580.
 */
import { color, font, ItemIcon, List, Text, TextButton } from '@kit';
import { equipPromoteRefineItem } from '@/units/gear/promote/equipPromoteRefineItem';
import { equipPromoteRefinePrefab } from '@/units/gear/promote/equipPromoteRefinePrefab';
import { RefineGains } from './parts';

const cost = (
  <node name="equipPromoteRefineItem" width={120} height={130} is={equipPromoteRefineItem}>
    <ItemIcon size={88} y={14} />
    <Text name="_txt_count" size={font.small} bold y={-46} width={116} />
  </node>
);

/**
 * The list is horizontal and centred, so a few materials stand in the middle instead of starting
 * at the left edge.
 */
export default (
  <node width={720} height={560} is={equipPromoteRefinePrefab}>
    <Text lan="equipPromote_refine" size={font.title} bold tint={color.gold} y={236} />
    <RefineGains y={136} />
    <List
      name="_scrollview"
      width={600}
      height={130}
      y={-96}
      space={130}
      horizontal
      settings={{ center: true }}
      cell={cost}
    />
    <TextButton name="_btn_all" lan="equipPromote_refine" kind="main" width={200} y={-228} />
  </node>
);
