import '@/player/bag/BagManager';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { showItemPicture } from '@/player/bag/itemPicture';

/** Shows a reinforcement robot, in a frame of its quality's colour. */
export function showRobot(icon: Node, frame: Node, robotId: number): void {
  showItemPicture(icon.$Sprite, robotId);
  const path = `$bundleRes/public/preload/common_frame/item_${Invoke.Bag.GetColorById(robotId)}`;
  Invoke.Loader.loadSpriteFrame(path, frame.$Sprite);
}
