import '@/bag/BagManager';
import { showItemPicture } from '@/bag/itemPicture';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '@/ui/widgets/starsMaxPrefab';
import { reinforceHelper } from './reinforceHelper';

/** Shows a reinforcement robot, in a frame of its quality's colour. */
export function showRobot(icon: Node, frame: Node, robotId: number): void {
  showItemPicture(icon.$Sprite, robotId);
  const path = `$bundleRes/public/preload/common_frame/item_${Invoke.Bag.GetColorById(robotId)}`;
  Invoke.Loader.loadSpriteFrame(path, frame.$Sprite);
}

/** Fills the kit's `RobotCard`: robots that the player lacks have no stars, and lie behind a mask. */
export function showRobotCard(ui: Record<string, Node>, robotId: number): void {
  const { _icon, _img_color, _labName, _starsMaxPrefab, _img_mask } = ui;
  const isOwned = reinforceHelper.isGetByReinforceId(robotId);
  showRobot(_icon, _img_color, robotId);
  _labName.$i18nLabel.init(Invoke.Bag.GetNameById(robotId));
  _starsMaxPrefab.active = isOwned;
  _starsMaxPrefab.$starsMaxPrefab.setData({
    star: reinforceHelper.getStarByReinforceId(robotId),
    max: reinforceHelper.getMaxStarById(robotId),
  });
  _img_mask.active = !isOwned;
}
