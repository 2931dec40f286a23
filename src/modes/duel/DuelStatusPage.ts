import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { getActivityTime } from '@/core/Util';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { pvpDuelHelper } from './pvpDuelHelper';

const STATUS: Record<number, string> = {
  '-1': '5_pvpDuelStatus1',
  0: '5_pvpDuelStatus4',
  1: '5_pvpDuelStatus2',
  2: '5_pvpDuelStatus3',
  3: '5_pvpDuelStatus5',
};
const LAST_SECONDS = 30_000;
const DAY = 86_400_000;

/** The base of pages that say what goes on in the duel, and until when; the kit has the look as `DuelStatus`. */
export abstract class DuelStatusPage extends Diza {
  private shownTime = '';

  protected updateStatus(): void {
    const info = pvpDuelHelper.getGussInfo();
    if (!info) return;
    this.$ui._labSatus.$i18nLabel.init(STATUS[info.status ?? -1] ?? '');
    this.unschedule(this._updateTime);
    this._updateTime();
    this.schedule(this._updateTime, 0.2);
  }

  _updateTime(): void {
    const { status, endTime = 0 } = pvpDuelHelper.getGussInfo() ?? {};
    const end = status === 3 ? pvpDuelHelper.getMatchTimeInfo().nextStartTime : endTime;
    const left = Math.max(0, end - Invoke.userData.getServerTime());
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
