import { afterLogin } from '@/net/loginSteps';
import { UnlockManager } from '@/player/UnlockManager';
import { workShopLoginTips } from './workShopLoginTips';

/** Who has the station's own dialog is told by that of the same production. */
const STATION = 94;

afterLogin(11, (isBack) => {
  if (!isBack && !UnlockManager.getInstance().isUnlockByCfgId(STATION)) workShopLoginTips.checkLoginTip();
});
