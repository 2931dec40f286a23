import { explained } from '@/bag/ItemAmount';
import { isComponentValid } from '@/core/GameDecorator';
import { component } from '@/engine';
import { playerName } from '@/player/playerName';
import { titleOwnReward } from '@/rankings/ownPlace';
import { getLocalRankList, type RankListResult, wholeScore } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import { askUntilKnown } from '@/ui/askUntilKnown';
import '@/bag/itemIconPrefab';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import type { GuildBossEntry } from '../core/GuildBosses';
import { bossBands, rewardOfRank } from './bossRewards';

const PLACES = [1, 2, 3];

/** Beside the guild's boss: who has done most against it, and where the player stands. */
@component('guildBossRankPrefab')
export class guildBossRankPrefab extends FullScreen {
  setData(boss: GuildBossEntry): void {
    const request = { type: RankType.guildBoss, bossId: boss.id };
    askUntilKnown(this, (answered) => getLocalRankList(request, (ranking) => answered() && this.show(boss, ranking)));
  }

  @isComponentValid()
  private show(boss: GuildBossEntry, { rank, integral, rankList }: RankListResult): void {
    const best = [...rankList].sort((a, b) => a.rank - b.rank);
    for (const place of PLACES) {
      const entry = best[place - 1];
      this.$ui[`_vacant${place}`].active = !entry;
      this.$ui[`_labName${place}`].$Label.string = entry ? playerName(entry.nickname) : '';
      this.$ui[`_labScore${place}`].$Label.string = entry ? wholeScore(entry.integral) : '';
    }
    const { _labRank, _labHurt, _labReward, _rewards } = this.$ui;
    _labRank.$i18nLabel.init('4_guild121', [rank || '<LAN>4_FORTRESS10</LAN>']);
    _labHurt.$Label.string = wholeScore(integral);
    titleOwnReward(_labReward, rank);
    const rewards = explained(rewardOfRank(bossBands(boss), rank));
    _rewards.$ScrollViewE.initScrollview(rewards, 'itemIconPrefab');
  }

  _onRankDetailTouchEnd(): void {
    openScreen('mainScene/prefabs/guildPrefab/guildBossRanksPrefab', 'TopFullScreen');
  }
}
