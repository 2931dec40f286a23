/*
 * Stacks the layers of the draw animation: the vault behind, the empty _aniView between, and the
 * blaze of _qj in front of both.
 */
import { Fill } from '@kit';
import { buildDrawCardAniPrefab } from '@/economy/draws/reveal/buildDrawCardAniPrefab';
import { Skeleton } from '@/engine';

const SIZE = { width: 1280, height: 720 };

export default (
  <node {...SIZE} is={buildDrawCardAniPrefab}>
    <Fill />
    <node name="_bg" {...SIZE}>
      <Skeleton path="spine/uiSpine/recruit_vault" />
    </node>
    <node name="_aniView" {...SIZE} />
    <node name="_qj" {...SIZE}>
      <Skeleton path="spine/uiSpine/recruit_blaze" />
    </node>
  </node>
);
