import { component } from '@/engine';
import { showOwnRank } from '@/modes/rank/ownPlace';
import { wholeScore } from '@/modes/rank/rankList';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { bossChallengeData } from './bossChallengeData';

declare module '@/engine/core/node' {
  interface Node {
    readonly $bossChallengeRankPrefab: bossChallengeRankPrefab;
  }
}

/** The three players who have done most damage, and the player's own place. */
@component('bossChallengeRankPrefab')
export class bossChallengeRankPrefab extends DizaView<number> {
  protected show(activityId: number): void {
    const { rankList, myRank } = bossChallengeData.getBossChallengeRankData(activityId);
    rankList.slice(0, 3).forEach(({ nickname = '', integral }, i) => {
      const place = this.$ui[`_place${i + 1}`]!;
      const [name, power, level] = ['name', 'power', 'level'].map((child) => place.getChildByName(child)!);
      name!.$Label.string = nickname;
      power!.$Label.string = wholeScore(integral);
      name!.active = power!.active = true;
      level!.active = false;
    });
    showOwnRank(this.$ui._labMyRank, myRank.rank);
  }

  _onBtnDetailTouchEnd(): void {
    openScreen('mainScene/prefabs/ActivityPrefab/boosChallenge/bossRankPrefab', 'TopFullScreen', this.data);
  }
}
