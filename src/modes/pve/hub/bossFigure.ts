import '@/units/data/monsterRow';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '@/units/data/CardManager';

const FIGURES = '$bundleBattle/spine/heroSpine/';

/** Shows how a boss stands and waits, on a node with a skeleton. */
export function showBossFigure({ $Skeleton }: Node, monsterId: number): void {
  const spine = Invoke.Config.getRowAttr('monster', 'bid', monsterId, 'spine', true);
  const figure = (spine && Invoke.Config.getRowAttr('hero', 'id', spine, 'spineBones', true)) || spine;
  if (!figure) {
    logger.error('showBossFigure', '加载boss图片失败');
    return;
  }
  Invoke.Loader.loadSpineSkeleton(FIGURES + figure, $Skeleton);
  $Skeleton.setAnimation(0, 'idle', true);
}
