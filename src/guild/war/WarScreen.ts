/*
 * Runs what the war's screens share: the season check, the sliding panels, the red dots and the
 * buttons' ways on. A start either destroys the node or goes through all shared steps and ends in
 * begin, where a subclass does its own work. The subclass also supplies the panels, which slide in
 * at the start and out on the way back. Two events keep the dot of the records button up to date
 * while the screen is open.
 */
import { AppConst } from '@/core/AppConst';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { type Panels, slideIn, slideOut } from '@/ui/screens/slide';
import { guildWarHelper } from './guildWarHelper';
import { unseenRecords } from './warRecords';
import { askGuildNames, closeWithWar, WAR_FOLDER } from './warScreens';

/** The base of the war's main screen and its map: there only during a season, with the same ways on. */
export abstract class WarScreen extends FullScreen {
  start(): void {
    // With isTestLAN the season isn't asked for, so begin can also run without one.
    if (!AppConst.isTestLAN() && !guildWarHelper.getGuildWarSeason()) {
      this.node.destroy();
      return;
    }
    closeWithWar(this);
    slideIn(this.panels);
    askGuildNames(this);
    this.showReds();
    this.begin();
  }

  protected abstract begin(): void;
  protected abstract get panels(): Panels;

  private showReds(): void {
    const { _btnCommander, _btnTasks } = this.$ui;
    _btnCommander.$Reminder.refreshReminder(Red.GuildWar);
    _btnTasks.$Reminder.refreshReminder(Red.GuildWarTask);
    this.showRecordsRed();
    Invoke.Event.on(Event.GUILD_WAR_UPDATE, this.showRecordsRed, this);
    Invoke.Event.on(Event.GUILD_WAR_RECORD_NUM, this.showRecordsRed, this);
  }

  /**
   * Counts afresh at each call, so it serves the start and both events alike.
   */
  private showRecordsRed(): void {
    this.$ui._btnRecords.$Reminder.setRedCount(unseenRecords());
  }

  _onBtnCommanderTouchEnd(): void {
    openScreen(`${WAR_FOLDER}guildWarRequstCommanderPrefab`, 'Canvas');
  }

  _onBtnTasksTouchEnd(): void {
    openScreen(`${WAR_FOLDER}guildWarSeasonRewardPrefab`, 'Canvas');
  }

  _onBtnRecordsTouchEnd(): void {
    openScreen(`${WAR_FOLDER}guildWarRecordPrefab`, 'Canvas');
  }

  _onBtnRankTouchEnd(): void {
    openScreen(`${WAR_FOLDER}guildWarRanksPrefab`, 'TopFullScreen');
  }

  override _onBtnBackTouchEnd(): void {
    slideOut(this, this.panels);
  }
}
