/*
 * Lays out the reform panel: the piece with its stars on the left, and on the right the attribute
 * now and next, the material it costs and the button. The root component runs the panel, while the
 * single material has its own `equipPromoteReformItem`.
 */
import { color, font, Image, ItemIcon, Text, TextButton } from '@kit';
import { equipPromoteReformItem } from '@/units/gear/promote/equipPromoteReformItem';
import { equipPromoteReformPrefab } from '@/units/gear/promote/equipPromoteReformPrefab';
import { PANEL, Panel, PieceHead, RefineStars } from './parts';

/**
 * Two nodes are called `_txt_count`, one in the panel and one inside `_reformItem`, so a search by
 * name must start from the right parent. The mask follows the icon to dim it; spreading
 * `color.deep` makes a new colour with alpha 150 and leaves the shared one as it is.
 * `_img_max_tip` lies across the material's place, so the two are meant to alternate.
 */
export default (
  <node {...PANEL} is={equipPromoteReformPrefab}>
    <PieceHead x={-370}>
      <RefineStars y={76} />
    </PieceHead>
    <Panel>
      <Text name="_txt_count" lan="" size={font.title} bold y={216} width={400} />
      <Text lan="equipPromote_attributes" size={font.body} tint={color.soft} y={156} />
      <Text name="_txt_currAttr" size={34} bold x={-130} y={106} />
      <Image name="_img_arrow2" path="kit/iconNext" tint={color.good} width={36} height={36} y={106} />
      <Text name="_txt_nextAttr" size={34} bold tint={color.good} x={130} y={106} />
      <Text name="_txt_costLock" lan="equipPromote_cost" size={font.small} tint={color.soft} y={36} />
      <node name="_reformItem" width={110} height={140} y={-44} is={equipPromoteReformItem}>
        <ItemIcon y={10} />
        <Image name="_img_mask" path="kit/white" tint={{ ...color.deep, a: 150 }} width={92} height={92} y={10} />
        <Text name="_txt_count" size={font.body} bold y={-58} />
      </node>
      <Text name="_txt_unlock" lan="" size={font.small} tint={color.bad} y={-176} width={400} />
      <Text name="_img_max_tip" lan="equipPromote_max" size={font.head} bold tint={color.gold} y={-60} />
      <TextButton name="_btn_all" lan="equipPromote_reform" kind="main" width={200} y={-228} />
    </Panel>
  </node>
);
