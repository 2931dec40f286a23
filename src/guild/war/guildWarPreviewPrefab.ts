/*
 * Tells which stage the season's war is in, from when to when, and lists the rewards. All of it is
 * drawn once on opening. The button leads on to the map, or to the war's main screen for those who
 * can't enter the map, and closes the popup.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { guildWarHelper } from './guildWarHelper';
import { STAGE_NAMES, WarPhase, WarStatus, warSetting } from './season';
import { canEnterMap, closeWithWar, WAR_FOLDER } from './warScreens';

/** The present stage of the season's war, and what can be won there. */
@component('guildWarPreviewPrefab')
export class guildWarPreviewPrefab extends Popup {
  start(): void {
    closeWithWar(this);
    const rewards = warSetting('gvg_tips_reward').map(({ id }) => ({ id, isClickShowInfo: true }));
    this.$ui._scrollviewRewards.$ScrollViewE.initScrollview(rewards, 'itemIconPrefab');
    this.showTime();
  }

  private showTime(): void {
    const stage = guildWarHelper.getGuildWarStage();
    // Between stages, or without a season, the time's label is left as it is.
    if (!stage) return;
    const { enroll_time1, enroll_time2 } = guildWarHelper.getGuildWarSeasonTimeObj();
    const isSignUp = stage.type === WarPhase.signUp;
    // For the sign-up both the span and the name come from the season's own data instead of the
    // stage.
    const [from, to] = isSignUp ? [enroll_time1, enroll_time2] : [stage.time, stage.time1];
    const name = isSignUp ? STAGE_NAMES[WarStatus.signUp] : stage.label;
    // The text takes seven values: the name, then month, day and time of the start and the same of
    // the end.
    this.$ui._activityTime.$i18nLabel.init('7_guild162', [`<LAN>${name}</LAN>`, ...inWords(from), ...inWords(to)]);
  }

  /** To where the player can do something now. */
  _onBtnGoTouchEnd(): void {
    openScreen(`${WAR_FOLDER}${canEnterMap() ? 'guildWarMapPrefab' : 'guildWarPrefab'}`, 'TopFullScreen');
    this.node.destroy();
  }
}

const inWords = (ms: number): string[] => {
  // Formatted as a server moment, for instance into '05', '07' and '20:00'.
  const moment = Invoke.userData.getServerMomentBy(ms);
  return ['MM', 'DD', 'HH:mm'].map((format) => moment.format(format));
};
