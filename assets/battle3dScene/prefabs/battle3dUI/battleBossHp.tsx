/*
 * Shows a boss's HP bars with its buffs beneath, under one opacity for both.
 */
import { BossBars, BossBuffs } from '@kit';
import { battleBossHp } from '@/battle/ui/effects/battleBossHp';
import { UIOpacity } from '@/engine';

export default (
  <node width={380} height={66} is={battleBossHp}>
    <UIOpacity />
    <node name="_nodeBossHP">
      <BossBars />
      <BossBuffs y={-58} />
    </node>
  </node>
);
