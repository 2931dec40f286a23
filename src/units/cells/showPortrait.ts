import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '../data/CardManager';

/** Shows a unit or a skin at full height: its moving portrait if it has one, else the still picture. */
export function showPortrait(id: number, moving: Node, still: Node): void {
  const { Card, Loader } = Invoke;
  const portrait = Card.GetHeroLihuiResourceById(id);
  moving.active = portrait !== '';
  still.active = !moving.active;
  if (still.active) {
    Loader.loadSpriteFrame(`$bundleRes/public/heroPictureBattle/${Card.GetHeroResourceById(id)}`, still.$Sprite);
    return;
  }
  const { $Skeleton } = moving;
  Loader.loadSpineSkeleton(`$bundleRes/heroLihuiSpine/${portrait}`, $Skeleton, () =>
    $Skeleton.setAnimation(0, 'run', true),
  );
}
