import { getItems } from '@/bag/getItems';
import { component } from '@/engine';
import { huntData } from '@/modes/challenge/hunt/huntData';
import { huntNet } from '@/modes/challenge/hunt/huntNet';
import { huntTreasureHelper } from '@/modes/challenge/hunt/huntTreasureHelper';
import { offerRetry } from '@/ui/overlays/offerRetry';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { HookGame } from './HookGame';
import { MinerMgr } from './MinerMgr';
import type { OrePrefab } from './OrePrefab';

/** An event of a hunt's map. */
interface MineEvent {
  mapId: number;
  eventIncId: number;
}

/** Plays the ball miner for an event of the hunt. */
export const openMiner = (event: MineEvent): void =>
  openScreen<MinerPrefab>('mainScene/prefabs/gameMiner/MinerPrefab', 'TopFullScreen', event);

/** The ball miner: ores worth a target must be caught before the time is up. */
@component('MinerPrefab')
export class MinerPrefab extends HookGame<OrePrefab> {
  protected readonly field = MinerMgr.getInstance();
  private data: MineEvent | null = null;
  private score = 0;
  private isReporting = false;

  setData(data: MineEvent): void {
    this.data = data;
  }

  start(): void {
    super.start();
    this.updateScore();
  }

  protected pulledIn(ore: OrePrefab): void {
    if (this.isPlaying) this.addScore(ore.row.value);
    super.pulledIn(ore);
  }

  private addScore(value: number): void {
    this.score += value;
    this.updateScore();
  }

  private updateScore(): void {
    const { _labScore, _barScore } = this.$ui;
    const target = this.field.getTargetValue() + huntTreasureHelper.getMinerExtraPoint();
    const isReached = this.score >= target;
    if (isReached) this.score = target;
    _labScore.$Label.string = `${this.score}/${target}`;
    _barScore.$ProgressBar.progress = this.score / target;
    if (isReached) this.endGame();
  }

  /** The server knows by the score what it was worth. */
  protected getReward(): void {
    if (!this.data || this.isReporting) return;
    const { mapId, eventIncId } = this.data;
    const close = (): void => this.node.destroy();
    // The answer to an earlier report was all that got lost.
    if (huntData.getEventInfo(mapId, eventIncId)?.bFinished) {
      TooltipText.i18nShow('miner_paid');
      close();
      return;
    }
    this.isReporting = true;
    huntNet.mineralCollection(
      mapId,
      eventIncId,
      this.score,
      ({ rewardArr }) => getItems.show({ getItemList: rewardArr, cbClick: close }),
      () => {
        this.isReporting = false;
        offerRetry(this, () => this.getReward());
      },
    );
  }
}
