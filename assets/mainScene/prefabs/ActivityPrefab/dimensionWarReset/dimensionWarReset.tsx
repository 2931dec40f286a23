/*
 * Announces the dimension war on an activity page, with a wide title picture, a line of up to six
 * items and a go button.
 */
import { ActivityPage, color, font, ItemList, Text, TextButton } from '@kit';
import { i18nSprite } from '@/core/i18nSprite';
import { part, Sprite } from '@/engine';
import { dimensionWarReset } from '@/modes/pve/dimension_war/dimensionWarReset';

/**
 * The title node pairs its sprite with `i18nSprite`. `_double` is a child of that node, so its y
 * of -100 comes to 12 on the page.
 */
export default (
  <ActivityPage title="dimensionWar_title" text="2_10401" time="_timeCoutdown" is={dimensionWarReset}>
    <node name="_text" width={900} height={270} y={112}>
      <Sprite />
      {part(i18nSprite)}
      <Text name="_double" lan="dimensionWar_double" size={font.title} bold tint={color.gold} y={-100} width={600} />
    </node>
    <Text lan="2_10402" size={font.small} tint={color.soft} y={-46} width={600} />
    <ItemList columns={6} lines={1} y={-108} />
    <TextButton name="_btn_go" lan="dimensionWar_go" kind="main" width={220} y={-206} />
  </ActivityPage>
);
