import { Invoke } from '@/core/services';
import { openScreen } from '@/ui/screens/openScreen';

const PREFABS = 'mainScene/prefabs/rechargePrefab/';

/** Takes the player to what is sold for money. */
export const openRecharge = (): void => openScreen(`${PREFABS}rechargePrefab`, 'TopFullScreen');

/** Celebrates a VIP level above the one that the player had before. */
export function showVipUp(before: number): void {
  if (Invoke.userData.getVip().vip > before) openScreen(`${PREFABS}vipUpgradePrefab/vipUpgradePrefab`, 'Canvas');
}
