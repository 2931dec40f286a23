/*
 * Previews the rising amounts with a small world of its own, since they need a 3D node to follow
 * and a camera to see it by.
 */
import { HP_CHANGE_TYPE } from '@/core/BattleGNS';
import { Camera, Node, World } from '@/engine';
import { sample } from '../../../tools/preview/sample';

export default sample((layer) => {
  const world = new Node('world');
  world.addComponent(World);
  const camera = new Node('camera');
  camera.z = 10;
  camera.addComponent(Camera);
  world.addChild(camera);
  layer.addChild(world);
  // Follows the world node itself, at the origin, 10 in front of the camera.
  const rise = (id: number, hpChangeType: HP_CHANGE_TYPE, showAdd: string, restrain = 0) =>
    layer.$node2dFollowNode3dRoot.onEventAddHpChange({
      id,
      teamId: 1,
      hpChangeType,
      showAdd,
      restrain,
      follow3dNode: world,
    });
  // The four come at once on the same unit, so the sample also covers amounts that meet.
  rise(1, HP_CHANGE_TYPE.sub, '-1200', 2);
  rise(1, HP_CHANGE_TYPE.subBaoji, 'i3400', 1);
  rise(1, HP_CHANGE_TYPE.shield, 'd560');
  rise(1, HP_CHANGE_TYPE.add, '+780');
});
