import type { BATTLE_SCENE } from '@/battle/BattleGNS';
import type { Written } from '@/core/written';
import type { Node } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import '@/ui/widgets/headPrefab';
import { showServer } from '../rank/showServer';
import { type MatchVideo, playMatchVideo, showMatchStatistics } from './matchVideo';

interface MatchPlayer {
  userId: number;
  nickname: Written;
  level?: number;
  flag?: string;
  headFrame?: string | number;
  gameId?: number;
  bRobot?: boolean;
}

/** The base of the rows with the player's own matches: who won, in which stage, against whom. */
export abstract class MatchRow<T> extends DizaView<T> {
  /** What kind of battle it was. */
  protected abstract readonly scene: BATTLE_SCENE;

  protected abstract stageOf(match: T): { string: string; params: string[] };
  protected abstract videoOf(match: T): MatchVideo;

  protected showMatch(match: T, isWon: boolean, own: MatchPlayer, enemy: MatchPlayer): void {
    const { _imgBgWin, _imgBgLose, _labRound, _headPrefab, _headPrefab1 } = this.$ui;
    _imgBgWin.active = isWon;
    _imgBgLose.active = !isWon;
    const stage = this.stageOf(match);
    _labRound.$i18nLabel.init(stage.string, stage.params);
    this.showPlayer(1, _headPrefab, own);
    this.showPlayer(2, _headPrefab1, enemy);
  }

  private showPlayer(place: 1 | 2, head: Node, player: MatchPlayer): void {
    const { flag, headFrame, userId, level, bRobot, gameId, nickname } = player;
    head.$headPrefab.setData({ flag, headFrame, userId, level, showLevel: true, isClickShowInfo: !bRobot });
    showServer(this.$ui[`_labServerId_${place}`]!, gameId, '5_serverName');
    this.$ui[`_labNick_${place}`]!.$Label.string = nickname;
  }

  _onBtnVideoTouchEnd(): void {
    if (this.data) playMatchVideo(this.scene, this.videoOf(this.data), this.angle);
  }

  _onBtnStatisticsTouchEnd(): void {
    if (this.data) showMatchStatistics(this.scene, this.videoOf(this.data));
  }

  /** Whose victory counts as one; nobody's without it. */
  protected get angle(): number | null {
    return null;
  }
}
