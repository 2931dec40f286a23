import type { Node } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import '@/ui/widgets/headPrefab';
import { showServer } from '../rank/showServer';
import { type EliteVideo, playEliteVideo, showEliteStatistics } from './eliteVideo';
import { pvpEliteHelper } from './pvpEliteHelper';
import type { ElitePlayer, EliteStage } from './records';

/** The base of the rows with the player's own matches: who won, in which stage, against whom. */
export abstract class EliteMatchRow<T extends EliteStage> extends DizaView<T> {
  protected abstract videoOf(match: T): EliteVideo;

  protected showMatch(match: T, isWon: boolean, own: ElitePlayer, enemy: ElitePlayer): void {
    const { _imgBgWin, _imgBgLose, _labRound, _headPrefab, _headPrefab1 } = this.$ui;
    _imgBgWin.active = isWon;
    _imgBgLose.active = !isWon;
    const stage = pvpEliteHelper.getPlayedStage(match);
    _labRound.$i18nLabel.init(stage.string, stage.params);
    this.showPlayer(1, _headPrefab, own);
    this.showPlayer(2, _headPrefab1, enemy);
  }

  private showPlayer(place: 1 | 2, head: Node, player: ElitePlayer): void {
    const { flag, headFrame, userId, level, bRobot, gameId, nickname } = player;
    head.$headPrefab.setData({ flag, headFrame, userId, level, showLevel: true, isClickShowInfo: !bRobot });
    showServer(this.$ui[`_labServerId_${place}`]!, gameId, '5_serverName');
    this.$ui[`_labNick_${place}`]!.$Label.string = nickname;
  }

  _onBtnVideoTouchEnd(): void {
    if (this.data) playEliteVideo(this.videoOf(this.data));
  }

  _onBtnStatisticsTouchEnd(): void {
    if (this.data) showEliteStatistics(this.videoOf(this.data));
  }
}
