import { PassBoard } from '@kit';
import { warOrderTaskPrefab } from '@/economy/battle_pass/warOrderTaskPrefab';

export default (
  <node width={1064} height={606} is={warOrderTaskPrefab}>
    <PassBoard />
  </node>
);
