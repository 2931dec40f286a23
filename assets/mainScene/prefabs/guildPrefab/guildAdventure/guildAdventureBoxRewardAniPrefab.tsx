/*
 * Provides the opening animation both as a prefab and as a piece for other layouts. Size and
 * component come after the props, so callers can't override them.
 */
import { type NodeProps, type Piece, Skeleton } from '@/engine';
import { guildAdventureBoxRewardAniPrefab } from '@/guild/adventure/guildAdventureBoxRewardAniPrefab';

export const Opening = (props: NodeProps): Piece => (
  <node {...props} width={200} height={200} is={guildAdventureBoxRewardAniPrefab}>
    <node name="_spineAni" active={false}>
      <Skeleton path="spine/uiSpine/UI_0115_bxkq" />
    </node>
  </node>
);

export default <Opening name="guildAdventureBoxRewardAniPrefab" />;
