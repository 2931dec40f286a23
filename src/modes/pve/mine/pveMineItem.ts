/*
 * Draws one point of the map, either free or with its holder and the time of protection left.
 * `setData` and `start` may come in either order: drawing waits until the component has started
 * and has a point. A timer redraws the protection until it runs out. A tap opens the point's popup
 * while the season is open, unless another player's protection forbids it.
 */
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import '@/player/headPrefab';
import { isOwn, OTHER, OWN } from './mineHolder';
import { pveMineCfgMgr as cfg } from './pveMineCfgMgr';
import { holderOf, type MinePointInfo, pveMineHelper as mine } from './pveMineHelper';
import type { pveMineItemInfo } from './pveMineItemInfo';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveMineItem: pveMineItem;
  }
}

/**
 * In seconds, so about 25 steps a second, which lets the bar shrink smoothly.
 */
const TICK = 0.04;

/** A point on the map of the mine, with its holder. */
@component('pveMineItem')
export class pveMineItem extends Diza {
  private point: MinePointInfo | null = null;
  /**
   * The point itself doesn't say where it lies, and the lookup of its protection needs both
   * numbers.
   */
  private place: [lev: number, area: number] = [0, 0];

  setData(point: MinePointInfo, floor: number, area: number): void {
    this.point = point;
    this.place = [floor, area];
    if (this.isStarted) this.show();
  }

  start(): void {
    this.show();
  }

  private show(): void {
    if (!this.point) return;
    const { _mineUser0, _mineUser1, _headPrefab, _labNickname, _labCombat, _sameGameId, _imgProtectTime } = this.$ui;
    const holder = holderOf(this.point);
    _mineUser0.active = !holder;
    _mineUser1.active = Boolean(holder);
    _imgProtectTime.active = false;
    // Must happen before the return below: otherwise a point that has lost its holder would keep
    // the timer of the former one.
    this.unschedule(this.showProtection);
    if (!holder) return;
    const { flag, level, headFrame, userId, nickname, combat, gameId } = holder;
    _headPrefab.$headPrefab.setData({ flag, level, headFrame, userId });
    _labNickname.$i18nLabel.string = asName(nickname);
    _labNickname.$Label.color = isOwn(userId) ? OWN : OTHER;
    _labCombat.$i18nLabel.init('5_pveMine_15', [combat]);
    // Both ids are turned into numbers, so "12" and 12 match. The player's own point doesn't get
    // this mark.
    _sameGameId.active = !isOwn(userId) && Number(gameId) === Number(Invoke.userData.getGameId());
    // The first call draws at once and tells whether a timer is needed at all.
    if (this.showProtection() > 0) this.schedule(this.showProtection, TICK);
  }

  private get protection(): number {
    // Asks the helper instead of the stored point, so a changed end of protection counts from the
    // next tick.
    return mine.getLeaveProtectTimeByPoint(...this.place, this.point!.mineItemId);
  }

  private showProtection(): number {
    const { _imgProtectTime, _progressBarProtectTime, _labProtectTime } = this.$ui;
    const left = this.protection;
    _imgProtectTime.active = left > 0;
    if (left > 0) {
      // With 30 of 120 left the bar stands at 0.25.
      _progressBarProtectTime.$ProgressBar.progress = left / cfg.getProtectTime();
      _labProtectTime.$Label.string = TimeTool.getStrHHmmss(left);
    } else this.unschedule(this.showProtection);
    return left;
  }

  _onMineUser0TouchEnd(): void {
    this.open();
  }

  _onMineUser1TouchEnd(): void {
    this.open();
  }

  private open(): void {
    if (!this.isStarted || !this.point || !mine.isEnableTime()) return;
    const { userId } = this.point;
    // A free point and the player's own can be opened in spite of protection.
    if (userId && !isOwn(userId) && this.protection > 0) TooltipText.i18nShow('5_pveMine_75');
    else openScreen<pveMineItemInfo>('mainScene/prefabs/pveMine/pveMineItemInfo', 'Canvas', this.point);
  }
}
