/*
 * An item icon with a spine animation in front of it, which stays hidden until it is switched on.
 */
import { ItemIcon } from '@kit';
import { Skeleton } from '@/engine';
import { guildAdventureBoxItemIconPrefab } from '@/guild/adventure/guildAdventureBoxItemIconPrefab';

export default (
  <node name="guildAdventureBoxItemIconPrefab" width={92} height={92} is={guildAdventureBoxItemIconPrefab}>
    <ItemIcon size={88} />
    <node name="_spineAni" active={false}>
      <Skeleton path="spine/uiSpine/UI_0114_bxjl" />
    </node>
  </node>
);
