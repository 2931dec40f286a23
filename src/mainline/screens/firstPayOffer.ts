import { Invoke } from '@/core/services';
import { timers } from '@/engine';
import { UnlockManager } from '@/player/UnlockManager';
import { openScreen } from '@/ui/openScreen';
import '../core/principalLineManager';

const FIRST_PAY = 'mainScene/prefabs/ActivityPrefab/firstPay/firstPay';
/** The id of the feature in `system_open`. */
const FEATURE = 21;
/** Who has come to this stage is offered the gifts for a first purchase. */
const STAGE = [2, 11];
const DELAY = 0.5;

/** Waits until the screen that calls it has closed. */
export function offerFirstPay(): void {
  timers.schedule(null, offer, DELAY, 1);
}

function offer(): void {
  const [chapter, lev] = Invoke.PrincipalLineMgr.GetCurChapterLev();
  const { fristRechargeData } = Invoke.userData.getUserInfo();
  const isBought = fristRechargeData?.[1] && fristRechargeData[2];
  if (chapter !== STAGE[0] || lev !== STAGE[1] || isBought) return;
  if (UnlockManager.getInstance().isUnlockByCfgId(FEATURE)) openScreen(FIRST_PAY, 'Canvas');
}
