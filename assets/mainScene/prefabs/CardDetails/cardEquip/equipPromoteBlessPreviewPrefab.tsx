/*
 * Builds the dialog that lists blessing skills under a row of tabs, one for each entry of
 * `PLACES`. The root component drives tabs and list, and the list repeats the `skill` cell with
 * its own item component.
 */
import { color, Dialog, Frame, font, Image, List, Tab, Text } from '@kit';
import { Sprite, ToggleGroup } from '@/engine';
import { equipPromoteBlessPreviewItem } from '@/units/gear/promote/equipPromoteBlessPreviewItem';
import { equipPromoteBlessPreviewPrefab } from '@/units/gear/promote/equipPromoteBlessPreviewPrefab';
import { PLACES } from '@/units/gear/promote/places';

/**
 * The list takes its width from here too. Rows are 78 high and the list steps by 86, which leaves
 * 8 between them.
 */
const ROW = { width: 680, height: 78 };

/**
 * Left-aligned texts start at their `x` and right-aligned ones end there: the attribute runs from
 * -254 to 126 and the lock text from 134 to 294, so they just miss each other.
 */
const skill = (
  <Frame name="equipPromoteBlessPreviewItem" look="row" {...ROW} is={equipPromoteBlessPreviewItem}>
    <node name="_icon" width={58} height={58} x={-298}>
      <Sprite />
    </node>
    <Text name="_txt_name" lan="" size={font.body} bold align="left" x={-254} y={16} width={330} />
    <Text name="_txt_attr" lan="" size={font.small} tint={color.soft} align="left" x={-254} y={-16} width={380} />
    <Image name="_img_lock" path="kit/iconLock" tint={color.gold} width={26} height={26} x={314} />
    <Text name="_txt_lock" lan="" size={font.tiny} tint={color.gold} align="right" x={294} width={160} />
  </Frame>
);

/**
 * Tabs are centred for places 1 to 4: the factor `pos - 2.5` puts them at -246, -82, 82 and 246.
 */
export default (
  <Dialog title="equipPromote_preview" width={760} height={580} is={equipPromoteBlessPreviewPrefab}>
    <node name="_tabs" y={186}>
      <ToggleGroup />
      {PLACES.map((pos) => (
        <Tab name={`_toggle${pos}`} lan={`pos${pos}`} width={150} x={(pos - 2.5) * 164} />
      ))}
    </node>
    <List name="_scrollview" width={ROW.width} height={400} y={-56} space={86} cell={skill} />
  </Dialog>
);
