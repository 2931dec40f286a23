/*
 * Fills a waiting screen once, on start, with the opening time, a line about the player's rank and
 * a countdown to that same time, and opens the ranking when its label is touched.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { openWanted } from '@/ui/screens/openScreen';
import { countdown } from '@/ui/widgets/countdown';
import { isQualified, pvpDuelHelper } from './pvpDuelHelper';

const TIME = 'YYYY-MM-DD HH:mm:ss';

/** Until the week's duel opens: when that is, and whether the player takes part. */
@component('pvpDuelInteractWait')
export class pvpDuelInteractWait extends Diza {
  start(): void {
    const { startTime } = pvpDuelHelper.getMatchTimeInfo();
    // Without any match info the rank counts as 0, and `isQualified` picks the text from that.
    const { rank = 0 } = pvpDuelHelper.getGussInfo() ?? {};
    this.$ui._labStartTime.$Label.string = Invoke.userData.getServerMomentBy(startTime).format(TIME);
    this.$ui._labRank.$i18nLabel.init(isQualified(rank) ? '5_pvpDuel28' : '5_pvpDuel27', [rank]);
    countdown(this.$ui._labTime, startTime);
  }

  _onLabLookRankTouchEnd(): void {
    openWanted('mainScene/prefabs/pvpTop/pvpTop', 'TopFullScreen');
  }
}
