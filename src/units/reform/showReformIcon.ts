import { Invoke } from '@/core/services';
import type { Sprite } from '@/engine';

export const showReformIcon = (sprite: Sprite | null | undefined, icon: string): void =>
  Invoke.Loader.loadSpriteFrame(`$bundleRes/public/heroReformIcon/${icon}`, sprite);
