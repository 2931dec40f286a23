import type { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { type Node, rgba } from '@/engine';
import { playerName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import { showServer } from '@/player/showServer';
import type { LiveMatch, LiveUser } from './liveRecords';
import { type MatchVideo, playMatchVideo, showMatchStatistics } from './matchVideo';

const WON = rgba();
const LOST = rgba(180, 180, 180);

/** A match of the player's with the points that a victory brings. */
interface OwnMatch extends LiveMatch {
  points?: number;
}

/** One that is over. */
interface PlayedMatch {
  bWin?: boolean;
  enemyUser: LiveUser;
}

export const latestFirst = <T extends { round?: number; wave?: number }>(matches: readonly T[]): T[] => {
  const order = ({ round = 0, wave = 0 }: T): number => 1000 * round + wave;
  return matches.toSorted((a, b) => order(b) - order(a));
};

/** The base of the rows with the player's own matches: who won, in which stage, against whom. */
export abstract class MatchRow<T> extends DizaView<T> {
  /** What kind of battle it was. */
  protected abstract readonly scene: BATTLE_SCENE;

  protected abstract stageOf(match: T): { string: string; params: string[] };
  protected abstract videoOf(match: T): MatchVideo;

  protected showMatch(match: T, isWon: boolean, own: LiveUser, enemy: LiveUser): void {
    const { _imgBgWin, _imgBgLose, _labRound, _headPrefab, _headPrefab1 } = this.$ui;
    _imgBgWin.active = isWon;
    _imgBgLose.active = !isWon;
    const stage = this.stageOf(match);
    _labRound.$i18nLabel.init(stage.string, stage.params);
    this.showPlayer(1, _headPrefab, own);
    this.showPlayer(2, _headPrefab1, enemy);
  }

  protected showRecord(record: T & PlayedMatch): void {
    const { userData } = Invoke;
    const own = { ...userData.getUserInfo(), gameId: Number(userData.getGameId()) } as LiveUser;
    this.showMatch(record, Boolean(record.bWin), own, record.enemyUser);
  }

  /** Also of a match that goes on still, and with its points. */
  protected showOwn(match: T & OwnMatch): void {
    const { userA, userB, winTeamId = 0, points = 0 } = match;
    if (!userA || !userB) return;
    const isFirst = userA.userId === Invoke.userData.getUserInfo().userId;
    const isWon = winTeamId === (isFirst ? 1 : 2);
    const [own, enemy] = isFirst ? [userA, userB] : [userB, userA];
    this.showMatch(match, isWon, own, enemy);
    const { _imgBgLose, _btnVideo, _btnStatistics, _labScoreTitle, _labScore } = this.$ui;
    _imgBgLose.active = !isWon && winTeamId > 0;
    _btnVideo.active = _btnStatistics.active = winTeamId > 0;
    _labScore.$Label.string = `${isWon ? points : 0}`;
    _labScore.$Label.color = _labScoreTitle.$Label.color = isWon ? WON : LOST;
  }

  private showPlayer(place: 1 | 2, head: Node, player: LiveUser): void {
    const { flag, headFrame, userId, level, bRobot, gameId, nickname } = player;
    head.$headPrefab.setData({ flag, headFrame, userId, level, showLevel: true, isClickShowInfo: !bRobot });
    showServer(this.$ui[`_labServerId_${place}`], gameId, '5_serverName');
    this.$ui[`_labNick_${place}`].$Label.string = playerName(nickname);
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
