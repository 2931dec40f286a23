/*
 * The spine template that the HUD and its cut-ins hand to their scripts.
 */
import { battleSpine } from '@/battle/ui/effects/battleSpine';
import { Skeleton, UIOpacity } from '@/engine';

export default (
  <node name="battleSpine" is={battleSpine}>
    <node name="_spine">
      <Skeleton />
      <UIOpacity />
    </node>
  </node>
);
