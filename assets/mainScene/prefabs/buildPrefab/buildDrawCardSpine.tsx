/*
 * Lays out the card reveal as one book node with opacity and a skeleton that names no animation
 * here.
 */
import { buildDrawCardSpine } from '@/economy/draws/reveal/buildDrawCardSpine';
import { Skeleton, UIOpacity } from '@/engine';

export default (
  <node width={200} height={260} is={buildDrawCardSpine}>
    <node name="_book" width={200} height={260}>
      <UIOpacity />
      <Skeleton />
    </node>
  </node>
);
