import { Invoke } from '@/core/services';
import { openOrTell } from '@/ui/screens/openScreen';

const PREFABS = 'mainScene/prefabs/rechargePrefab/';

/** Takes the player to what is sold for money. */
export const openRecharge = (): void => openOrTell(`${PREFABS}rechargePrefab`, 'TopFullScreen');

/** Celebrates a VIP level above the one that the player had before. */
export function showVipUp(before: number): void {
  if (Invoke.userData.getVip().vip > before) openOrTell(`${PREFABS}vipUpgradePrefab/vipUpgradePrefab`, 'Canvas');
}
