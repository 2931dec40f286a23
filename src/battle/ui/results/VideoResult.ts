import type { VisualAngle } from '@/battle/BattleRecordMgr';
import { ParseBattleData } from '@/battle/ParseBattleData';
import type { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import type { Node } from '@/engine';
import { tween } from '@/engine/tween';
import '@/player/headPrefab';
import { playerName } from '@/player/playerName';
import { bestUnit } from './bestUnit';
import { ResultScreen } from './ResultScreen';

/** The base of what follows a watched battle: who fought, and who was best. */
export abstract class VideoResult extends ResultScreen {
  private playBattleInfo: PlayBattleInfo | null = null;
  private visualAngleUserId: VisualAngle = null;

  protected abstract get badge(): Node;

  setData(info: PlayBattleInfo, angle: VisualAngle): void {
    this.playBattleInfo = info;
    this.visualAngleUserId = angle;
    if (this.isStarted) this.updateUI();
  }

  /** The side whose best unit is shown. */
  private getVisualAngleTeamId(): 1 | 2 {
    const { visualAngleUserId: viewer, playBattleInfo: info } = this;
    return viewer && info?.getBattleDataByIndex(0)?.userData2?.userId === viewer ? 2 : 1;
  }

  protected updateUI(): void {
    const info = this.playBattleInfo;
    if (!info) return;
    const { _imgWin, _endContent, _labTimeOut } = this.$ui;
    const fight = info.getBattleDataByIndex(0);
    this.showTitle(info.getMapId());
    const best = bestUnit(ParseBattleData.getFoughtUnits(fight, this.getVisualAngleTeamId()));
    this.showBest(best?.heroId ?? null, this.badge);
    this.fadeIn(_imgWin, 0.6);
    this.fadeIn(_endContent, 0.5);
    this.showPlayers();
    this.raiseFoot();
    this.startCountdown(_labTimeOut, () => this.node.destroy());
  }

  private showPlayers(): void {
    const { userData1, userData2 } = this.playBattleInfo?.getBattleDataByIndex(0) ?? {};
    // Monsters have no name of their own.
    this.$ui._opponent.active = Boolean(userData2?.userId);
    [userData1, userData2].forEach((user, i) => {
      const { nickname, flag, headFrame } = user ?? {};
      this.$ui[`_labNick_${i + 1}`].$Label.string = playerName(nickname);
      this.$ui[`_headPrefab${i + 1}`].$headPrefab.setData({ flag, headFrame });
    });
  }

  private raiseFoot(): void {
    const { _B2T } = this.$ui;
    const { y } = _B2T;
    _B2T.y = y - 120;
    _B2T.opacity = 0;
    tween(_B2T).delay(0.5).set({ opacity: 255 }).to(0.3, { y }).start();
  }

  _onBtnOkTouchEnd(): void {
    this.node.destroy();
  }
}
