import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import { getActivityTime } from '@/core/Util';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';

const LAST_SECONDS = 30_000;

/** The base of pages that say what goes on in live matches, and until when; the kit has the look as `LiveStatus`. */
export abstract class LiveStatusPage extends Diza {
  /** The text keys of the phases; -1 is before all matches. */
  protected abstract readonly phases: Readonly<Record<number, string>>;
  private shownTime = '';

  /** The phase and its end; nothing as long as that isn't known. */
  protected abstract phase(): { status?: number; endTime: number } | null;

  protected updateStatus(): void {
    const phase = this.phase();
    if (!phase) return;
    this.$ui._labSatus.$i18nLabel.init(this.phases[phase.status ?? -1] ?? '');
    this.unschedule(this._updateTime);
    this._updateTime();
    this.schedule(this._updateTime, 0.2);
  }

  _updateTime(): void {
    const { status = -1, endTime = 0 } = this.phase() ?? {};
    const left = Math.max(0, endTime - Invoke.userData.getServerTime());
    const isLast = left <= LAST_SECONDS && status !== -1;
    const { _labTime, _spineStatusDjs } = this.$ui;
    if (_spineStatusDjs.active !== isLast) {
      _spineStatusDjs.active = isLast;
      if (isLast) _spineStatusDjs.$Skeleton.setAnimation(0, 'skill0', true);
    }
    if (left > DAY) {
      const { str, params } = getActivityTime(left);
      _labTime.$i18nLabel.init(str, params);
      return;
    }
    const time = isLast ? `${Math.ceil(left / 1000)}` : TimeTool.getStrHHmmss(left);
    if (time === this.shownTime) return;
    this.shownTime = time;
    _labTime.$i18nLabel.string = time;
    if (isLast && left < LAST_SECONDS) tween(_labTime).to(0.05, { scale: 1.8 }).to(0.5, { scale: 1 }).start();
  }
}
