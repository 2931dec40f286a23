/*
 * Lays out a 920 by 560 dialog with the unit's standing picture on the left and the shared profile
 * block on the right.
 */
import { Dialog } from '@kit';
import { Sprite } from '@/engine';
import { handbookDataPrefab } from '@/units/handbook/handbookDataPrefab';
import { Profile } from './profile';

export default (
  <Dialog width={920} height={560} is={handbookDataPrefab}>
    <node name="_imgHeroStand" width={400} height={480} x={-230}>
      <Sprite />
    </node>
    <Profile x={190} y={0} />
  </Dialog>
);
