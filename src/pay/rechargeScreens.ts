import { deployment } from '@/core/deployment';
import { Invoke } from '@/core/services';
import type { rechargePrefab } from '@/economy/recharge/rechargePrefab';
import type { thirdRechargePrefab } from '@/economy/recharge/thirdRechargePrefab';
import { device } from '@/engine/platform/device';
import { VLIOSSDKHelper } from '@/net/bridges/VLIOSSDKHelper';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupManager } from '@/ui/screens/PopupManager';

const PREFABS = 'mainScene/prefabs/rechargePrefab/';
const VIP_UP = `${PREFABS}vipUpgradePrefab/vipUpgradePrefab`;
/** The first of its tabs. */
const PACKS = 1;

/** Takes the player to what is sold for money. */
export const openRecharge = (): void => openScreen(`${PREFABS}rechargePrefab`, 'TopFullScreen');

/** Opens the page where an order is paid, which the server names without its protocol. */
export function openPayPage(page: string): void {
  const url = `${deployment.plainPayPages === 'true' ? 'http' : 'https'}://${page}`;
  // Every iOS shell has a view of its own for it.
  if (device.isNative && device.os === 'iOS') VLIOSSDKHelper.openActionView({ url });
  else openScreen<thirdRechargePrefab>(`${PREFABS}thirdRechargePrefab`, 'Canvas', url);
}

/** Celebrates a VIP level above the one that the player had before. */
export function showVipUp(before: number): void {
  if (Invoke.userData.getVip().vip > before) openScreen(VIP_UP, 'Canvas');
}

/** Where players pay what an activity counts: some name another one that sells it. */
export function openSellerOf(activityId: number): void {
  const seller = ActivityHelper.getActivityInfoById(activityId)?.dataList.bossType;
  if (!seller || !ActivityHelper.openUIByActivityId(seller))
    openScreen<rechargePrefab>(`${PREFABS}rechargePrefab`, 'TopFullScreen', PACKS);
}

PopupManager.getInstance().holdWhileInFront(VIP_UP);
