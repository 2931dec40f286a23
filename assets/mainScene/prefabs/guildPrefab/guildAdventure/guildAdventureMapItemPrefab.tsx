/*
 * Draws one place on the map. With anchorY 0 its position marks the foot of the picture, which
 * rises from there, and the sign sits at the top.
 */
import { Image } from '@kit';
import { Skeleton, Sprite } from '@/engine';
import { guildAdventureMapItemPrefab } from '@/guild/adventure/guildAdventureMapItemPrefab';

export default (
  <node name="guildAdventureMapItemPrefab" width={90} height={90} anchorY={0} is={guildAdventureMapItemPrefab}>
    <node name="_imgBox" width={90} height={90} y={45}>
      <Sprite />
    </node>
    <node name="_spineEffect" y={50}>
      <Skeleton />
    </node>
    <Image name="_imgSign" path="mainScene/img/guildPrefab/guildAdventure/img_sign" width={40} height={48} y={90} />
  </node>
);
