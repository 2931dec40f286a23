import { battleSpine } from '@/battle_ui/effects/battleSpine';
import { Skeleton, UIOpacity } from '@/engine';

export default (
  <node name="battleSpine" is={battleSpine}>
    <node name="_spine">
      <Skeleton />
      <UIOpacity />
    </node>
  </node>
);
