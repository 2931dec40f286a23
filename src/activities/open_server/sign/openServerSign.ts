/*
 * Shows the sign-in days as a list, the unit they lead to and a countdown that starts from the
 * creation of the player's account. The helper supplies days and unit, and a change of
 * openServerSignData draws everything again, so signing can also change the unit on show.
 */
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { openAtlas } from '@/economy/draws/limited/featuredUnit';
import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import type { ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { countdown } from '@/ui/widgets/countdown';
import { openServerSignHelper } from './openServerSignHelper';
import './openServerSignItem';

const PICTURES = '$bundleRes/public/heroPictureBattle/';
const LASTS = 8;

/** The days of a new player, before the unit that they lead to. */
@component('openServerSign')
export class openServerSign extends ActivityPanel<ActivityType.openServerSign> {
  start(): void {
    onUserChange(this, ['openServerSignData'], this.updateUI);
    super.start();
  }

  protected show(): void {
    const { _scrollview, _time } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(openServerSignHelper.getConfigData());
    this.showUnit();
    const end = TimeTool.getRefreshTimeByTimeAddDay(Invoke.userData.getUserInfo().createTime ?? 0, LASTS);
    countdown(_time, end, { over: '7_activity57' });
  }

  private showUnit(): void {
    const { _showcase, _hero, _labName, _labDayTitle, _labStar, _labNickname } = this.$ui;
    const showcase = openServerSignHelper.getShowcase();
    // Null when the rewards in question hold no unit; the whole block is then hidden and its
    // labels stay untouched.
    _showcase.active = showcase !== null;
    if (!showcase) return;
    // The day is 2 until the second day is signed, and from then on the number of days in the
    // table.
    const { day, unit } = showcase;
    _labName.$i18nLabel.init(Invoke.Bag.GetNameById(unit));
    _labDayTitle.$i18nLabel.init('11_activity79', [day]);
    _labStar.$i18nLabel.init('11_activity170', [Invoke.Card.GetStarById(unit)]);
    _labNickname.$i18nLabel.init(Invoke.Card.GetNickNameById(unit));
    Invoke.Loader.loadSpriteFrame(PICTURES + Invoke.Card.GetHeroResourceById(unit), _hero.$Sprite);
  }

  _onBtnLookTouchEnd(): void {
    // Asked for again at the tap, so it follows what has been signed since; without a unit the
    // atlas gets null.
    openAtlas(openServerSignHelper.getShowcase()?.unit ?? null);
  }
}
