import { isEqual } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { whenOutdated } from '@/net/missed';
import { onUserChange } from '@/player/onUserChange';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Diza } from '@/ui/screens/Diza';
import { countLike } from './likes';
import { askRanking, NOBODY, type Ranking, type RankOtherInfo } from './ranking';
import type { RankType } from './rankTypes';

/** The base of what shows any ranking, by its type: it asks for it, and counts the likes that are left today. */
export abstract class RankingView extends Diza {
  protected ranking?: Ranking;
  private type?: RankType;
  private otherInfo?: RankOtherInfo;

  protected abstract show(ranking: Ranking): void;

  setData(type: RankType, otherInfo?: RankOtherInfo): void {
    [this.type, this.otherInfo] = [type, otherInfo];
    if (this.isStarted) this.request();
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.PVEFORTRANK_LIMITNUM, this.updateMyData, this);
    whenOutdated(this, this.request);
    // By now the server knows how strong the player is.
    onUserChange(this, ['combat'], this.request);
    this.request();
  }

  private request(): void {
    const { type, otherInfo = {}, ranking } = this;
    if (!type) return;
    const isAnother = ranking && !isEqual([ranking.type, ranking.otherInfo], [type, otherInfo]);
    if (isAnother) this.initUI({ type, otherInfo, result: NOBODY });
    askUntilKnown(this, (answered) => askRanking(type, otherInfo, (ranking) => answered() && this.initUI(ranking)));
  }

  initUI(ranking: Ranking): void {
    this.ranking = ranking;
    this.show(ranking);
    this.showLikesLeft(ranking);
  }

  protected showLikesLeft({ result: { todayClickNum = 0, clickNumLimit = 0 } }: Ranking): void {
    this.$ui._nuumLimit.$Label.string = `${todayClickNum}/${clickNumLimit}`;
  }

  /** Somebody in a ranking of that type was liked. */
  updateMyData(type: RankType): void {
    if (type !== this.ranking?.type) return;
    countLike(this.ranking);
    this.showLikesLeft(this.ranking);
  }
}
