/*
 * Lays out the dialog that announces the star map, with a picture, a start time, possible rewards
 * and a button to go there. The picture is the first page of the guide, so changing it changes
 * both.
 */
import { color, Dialog, font, ItemList, Text, TextButton, unfolding } from '@kit';
import { i18nSprite } from '@/core/i18nSprite';
import { part, Sprite } from '@/engine';
import { pvpColstarPreview } from '@/modes/pvp_cross/star_map/pvpColstarPreview';

/**
 * Two parts share the dialog node: its own component and unfolding.
 */
export default (
  <Dialog title="5_colstar_34" width={820} height={600} is={[pvpColstarPreview, unfolding]}>
    <node name="picture" width={530} height={240} y={110}>
      <Sprite />
      {part(i18nSprite, { string: 'pvpColstarHelp/help1' })}
    </node>
    <Text name="_labStart" lan="" size={font.head} bold tint={color.gold} y={-34} width={700} />
    <Text lan="colstar_canWin" size={font.small} tint={color.soft} y={-76} width={700} />
    <ItemList name="_rewards" columns={6} lines={1} size={84} y={-138} />
    <TextButton name="_btnGo" lan="activity_go" kind="main" width={220} y={-238} />
  </Dialog>
);
