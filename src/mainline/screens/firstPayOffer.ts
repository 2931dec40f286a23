import { Invoke } from '@/core/services';
import { firstPayHelper } from '@/economy/gifts/firstPay/firstPayHelper';
import { ofPlayer } from '@/net/loginData';
import { UnlockManager } from '@/player/UnlockManager';
import '../core/principalLineManager';

/** The id of the feature in `system_open`. */
const FEATURE = 21;
/** Who has come to this stage is offered the gifts for a first purchase. */
const STAGE = [2, 11];

const offer = ofPlayer({ isMade: false });

/** Once, as soon as nothing else is told or shown. */
export function offerFirstPay(): void {
  const [chapter, lev] = Invoke.PrincipalLineMgr.GetCurChapterLev();
  const { fristRechargeData } = Invoke.userData.getUserInfo();
  const isBought = fristRechargeData?.[1] && fristRechargeData[2];
  if (offer.isMade || chapter !== STAGE[0] || lev !== STAGE[1] || isBought) return;
  if (!UnlockManager.getInstance().isUnlockByCfgId(FEATURE)) return;
  offer.isMade = true;
  firstPayHelper.popUp();
}
