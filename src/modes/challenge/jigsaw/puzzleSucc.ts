import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { PuzzleResult } from './puzzleHelper';

/** How long a jigsaw has taken, beside the best times. */
@component('puzzleSucc')
export class puzzleSucc extends DizaView<PuzzleResult> {
  protected show({ curTime, bestTime, userBestTime, rank }: PuzzleResult): void {
    const { _labTime, _labBest, _labOwnBest, _newRecord, _labRank, _noRank } = this.$ui;
    const isRecord = !userBestTime || curTime < userBestTime;
    _labTime.$Label.string = TimeTool.getStrmmssSS(curTime);
    _labBest.$Label.string = bestTime ? TimeTool.getStrmmssSS(bestTime) : '--';
    _labOwnBest.$Label.string = TimeTool.getStrmmssSS(isRecord ? curTime : userBestTime);
    _newRecord.active = isRecord;
    // It isn’t known if the answer was lost.
    _noRank.active = !rank && bestTime !== undefined;
    _labRank.active = !_noRank.active;
    _labRank.$Label.string = `${rank || '--'}`;
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
