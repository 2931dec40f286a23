import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { sampleBossBattle } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

export default sample(
  (node) => {
    const hit = () => Invoke.Event.emit(EventKeyEnum.battle_damage_pve_fortress, 26_000, { x: 900, y: 300 });
    node.getComponent('pveMFHurtsPrefab')!.scheduleOnce(hit, 0.5);
  },
  { prepare: () => sampleBossBattle('15_1_4') },
);
