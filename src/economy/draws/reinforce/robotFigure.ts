import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '@/bag/BagManager';
import { reinforceHelper } from '@/fleet/reinforce/reinforceHelper';

const COMMON = 3;

/** Shows a reinforcement robot as it stands there; `loaded` runs once it does. */
export function showFigure(node: Node, robot: number, loaded?: () => void): void {
  const scale = reinforceHelper.getModelScaleById(robot);
  const path = `$bundleBattle/spine/reinforceSpine/${reinforceHelper.getSpineById(robot)}_idle`;
  Invoke.Loader.loadSpineSkeleton(path, node.$Skeleton, () => {
    node.$Skeleton.setAnimation(0, 'idle', true);
    node.setScale(scale, scale, scale);
    loaded?.();
  });
}

/** The lights around a robot tell its quality. */
export function shineFor(robot: number, ...lights: Node[]): void {
  const light = `run${(Invoke.Bag.GetColorById(robot) ?? COMMON) - COMMON}`;
  for (const { $Skeleton } of lights) if ($Skeleton.findAnimation(light)) $Skeleton.setAnimation(0, light, true);
}
