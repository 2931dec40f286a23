import { AppConst } from '@/core/AppConst';
import { DIAMOND, GOLD } from '@/core/currency';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { isScreen } from '@/core/loader/occlusion';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { playerName } from '@/player/playerName';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import '@/bag/itemNum';
import '@/guidance/navigation/navigationPrefab';
import { UnlockManager } from '@/player/UnlockManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { type Panels, slideIn, slideOut } from '@/ui/screens/slide';
import { openMatchWar } from '../matched/openMatchWar';
import { guildWarHelper } from '../war/guildWarHelper';
import './guildBanner';
import { type GuildRecord, Position } from './GuildRecord';
import type { guildBuildPrefab } from './guildBuildPrefab';
import { Membership } from './guildData';
import { guildHelper } from './guildHelper';
import { openAdventure } from './guildJumpHelper';
import { showGuildExp } from './guildLevels';
import { GUILD_UNLOCKS, guildSetting } from './guildSettings';
import { HALL_ENTRIES, type HallEntry, hallBadge, hallReds } from './hallBadges';
import { previewWar, showNotices } from './hallNotices';

const FOLDER = 'mainScene/prefabs/guildPrefab/';
const SEASON_WAR = `${FOLDER}guildWar/guildWarPrefab`;

/** The hall of the player's guild, from which all that its members do together is reached. */
@component('guildPrefab')
export class guildPrefab extends Diza {
  private masterId = 0;

  start(): void {
    for (const event of [Event.GUILD_REFRESH_MEMBER, Event.GUILD_UPDATE_FLAG])
      Invoke.Event.on(event, this.updateUI, this);
    for (const entry of HALL_ENTRIES) {
      ReminderProxy.registerReminder(this, hallReds(entry), () => this.showBadge(entry));
      this.showBadge(entry);
    }
    this.$ui._itemNumGold.$itemNum.setData({ id: GOLD });
    this.$ui._itemNumDiamond.$itemNum.setData({ id: DIAMOND });
    this.$ui._navigationPrefab.$navigationPrefab.switch('_btnGuild');
    this.$ui._btnLab.$Reminder.refreshReminder(Red.GUILDLABREFORMBYTYPEALL);
    this.$ui._btnMembers.$Reminder.refreshReminder(Red.Guild);
    this.appear();
    this.updateUI();
    wiggle(this.$ui._iconWelfare);
    guildHelper.enterInterior({});
  }

  onDestroy(): void {
    ReminderProxy.removeReminder(this);
  }

  /** What opens by itself waits until the player is back in the hall. */
  onOpacityByFullScreen(): void {
    this.updateUI();
  }

  private get isInFront(): boolean {
    return this.node.parent?.children.findLast(isScreen) === this.node;
  }

  updateUI(): void {
    const guild = Invoke.guildData.getData();
    if (guild && Invoke.guildData.getChange() !== Membership.removed) this.show(guild);
  }

  private show(guild: GuildRecord): void {
    const { name, level, member_max, userMap, guildNotice } = guild;
    const { _labName, _labLevel, _labMembers, _labNotice, _labExp, _barExp, _guildBanner, _btnSet } = this.$ui;
    _labName.$Label.string = name;
    _labLevel.$Label.string = `LV.${level}`;
    _labMembers.$Label.string = `${Object.keys(userMap).length} / ${member_max}`;
    _labNotice.$i18nLabel.string = guildNotice ? asWritten(guildNotice) : guildSetting('guild_default_in')[0];
    showGuildExp(_barExp, _labExp, guild);
    _guildBanner.$guildBanner.setData({ ...guild });
    _btnSet.active = Invoke.guildData.getOwnPosition() <= Position.submaster;
    this.showMaster(guild);
    if (!this.isInFront) return;
    showNotices(guild);
    previewWar(guild);
  }

  /** The record knows who it is; the name may have changed since. */
  private showMaster({ userMap }: GuildRecord): void {
    const master = Object.values(userMap).find(({ position }) => position === Position.master);
    if (!master || master.userId === this.masterId) return;
    const { userId } = master;
    Invoke.Net.request<{ nickname?: string }>('game.currencyHandler.getUserInfo', { userId }, ({ code, result }) => {
      if (code !== 200 || !result || !this.isValid) return;
      this.masterId = userId;
      this.$ui._labMaster.$Label.string = playerName(result.nickname);
    });
  }

  @isComponentValid()
  private showBadge(entry: HallEntry): void {
    const badge = this.$ui[`_red_${entry}`];
    const label = hallBadge(entry);
    badge.active = label !== undefined;
    if (label) this.$ui[`_labRed_${entry}`].$i18nLabel.init(label);
  }

  // ---- Coming and going

  private get panels(): Panels {
    return [
      [this.$ui._top, 'right'],
      [this.$ui._info, 'top'],
    ];
  }

  private appear(): void {
    const { _center } = this.$ui;
    slideIn(this.panels);
    _center.opacity = 0;
    tween(_center).to(0.3, { opacity: 255 }).start();
  }

  _onBtnBackTouchEnd(): void {
    tween(this.$ui._center).to(0.1, { opacity: 0 }).start();
    slideOut(this, this.panels);
  }

  // ---- Entries

  _onBtnBuildTouchEnd(): void {
    openScreen<guildBuildPrefab>(`${FOLDER}guildBuildPrefab`, 'TopFullScreen', 1);
  }

  _onBtnMembersTouchEnd(): void {
    openScreen<guildBuildPrefab>(`${FOLDER}guildBuildPrefab`, 'TopFullScreen', 2);
  }

  _onBtnWelfareTouchEnd(): void {
    openWanted(`${FOLDER}guildWelfarePrefab`, 'Canvas');
  }

  _onBtnBossTouchEnd(): void {
    openWanted(`${FOLDER}guildBossPrefab`, 'TopFullScreen');
  }

  _onBtnWarTouchEnd(): void {
    openMatchWar(() => this.showBadge('war'));
  }

  _onBtnSeasonWarTouchEnd(): void {
    if (AppConst.isTestLAN() || guildWarHelper.getGuildWarSeason()) openScreen(SEASON_WAR, 'TopFullScreen');
    else TooltipText.i18nShow('4_wish47');
  }

  _onBtnInteriorTouchEnd(): void {
    if (UnlockManager.getInstance().isUnlockOrTip(GUILD_UNLOCKS.interior))
      openWanted(`${FOLDER}guildInteriorPrefab`, 'TopFullScreen');
  }

  _onBtnAdventureTouchEnd(): void {
    openAdventure();
  }

  _onBtnLabTouchEnd(): void {
    if (UnlockManager.getInstance().isUnlockOrTip(GUILD_UNLOCKS.lab))
      openWanted(`${FOLDER}guildReformLabPrefab`, 'TopFullScreen');
  }

  _onBtnLogTouchEnd(): void {
    openWanted(`${FOLDER}guildDailyPrefab`, 'Canvas');
  }

  _onBtnSetTouchEnd(): void {
    openWanted(`${FOLDER}guildSetPrefab`, 'Canvas');
  }
}

/** Draws the eye to something, now and then. */
function wiggle(node: Node): void {
  const steps = [0.08, 0.05].flatMap((seconds) => [12, 0, -12, 0].map((angle) => [seconds, angle] as const));
  const way = tween(node).delay(5);
  for (const [seconds, angle] of steps) way.to(seconds, { angle });
  way.forever().start();
}
