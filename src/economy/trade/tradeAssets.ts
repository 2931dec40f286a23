import { LoaderManager } from '@/core/loader/LoaderManager';
import type { Node } from '@/engine';

export const TRADE = 'mainScene/prefabs/spacePortPrefab/tradePrefab/';
export const PICTURES = 'mainScene/img/tradePrefab/';

/** Puts one of the trade's pictures on a node. */
export const showPicture = (node: Node, name: string | number): void =>
  void LoaderManager.getInstance().loadSpriteFrame(`${PICTURES}${name}`, node.$Sprite);
