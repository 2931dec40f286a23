import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { sampleBossBattle } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

export default sample(
  (node) =>
    node.$battleBossHurt.scheduleOnce(() => Invoke.Event.emit(EventKeyEnum.battle_damage_pve_fortress, 25_000), 0.5),
  { prepare: () => sampleBossBattle('105_1_1') },
);
