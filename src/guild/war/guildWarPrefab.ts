/*
 * Shows the guild's commanders, score, tier and season, and offers the one thing that can be done
 * at the present stage of the war. Two events drive it: a change of the guild redraws everything,
 * a change of the war only the season's part. What the big button says and does comes from a
 * single getter, which is asked both when drawing and when tapped, so the two follow the same
 * rules. When a stage's countdown ends, the season's part is drawn again and takes up the next
 * stage.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import type { Panels } from '@/ui/screens/slide';
import { countdown } from '@/ui/widgets/countdown';
import { hasRight, Right } from '../core/guildSettings';
import './guildWarTeamItemPrefab';
import { pageUsers } from '@/social/UserPages';
import { guildWarHelper, WAR_USERS } from './guildWarHelper';
import { STAGE_NAMES, WarStatus, warSetting } from './season';
import { WarScreen } from './WarScreen';
import { previewOnce } from './warPreview';
import { canEnterMap, WAR_FOLDER, WAR_PICTURES } from './warScreens';

/** What the guild can do now: the text key that says so, and what a tap does; without that the way is closed. */
type Way = [label: string, act?: () => void];

const NOT_IN = '7_guild123';
const SIGNED_UP = '7_guild145';

/** How the player's guild stands in the season's war, and the way into it. */
@component('guildWarPrefab')
export class guildWarPrefab extends WarScreen {
  /**
   * The ids last given to the list, joined by commas. No commanders also gives '', so a guild that
   * starts without them leaves the list untouched.
   */
  private commanders = '';

  protected begin(): void {
    this.$ui._btnGo.$Reminder.refreshReminder([Red.GuildWarSignUp, Red.GuildWaring]);
    Invoke.Event.on(Event.GUILD_UPDATE_FLAG, this.refreshUI, this);
    Invoke.Event.on(Event.GUILD_WAR_UPDATE, this.refreshUI1, this);
    whenOutdated(this, this.refreshUI);
    this.refreshUI();
    // Comes after the first drawing, and only for those who can enter the map.
    if (canEnterMap()) previewOnce();
  }

  // ---- The guild

  private refreshUI(): void {
    const { commanderMap = {}, point = 0 } = Invoke.guildData.getData()?.guildGVGData ?? {};
    const { _masterNum, _noCommanders, _stageScore, _rankSp, _stageName, _seasonNum } = this.$ui;
    // Keys of an object are strings, hence the conversion. Whole-number keys come in ascending
    // order, so the same commanders give the same joined text whatever order they were added in.
    const commanders = Object.keys(commanderMap).map(Number);
    _masterNum.$Label.string = `[${commanders.length}/${warSetting('gvg_commander_num')[0]}]`;
    _noCommanders.active = commanders.length === 0;
    this.showCommanders(commanders);
    _stageScore.$i18nLabel.init('7_guild96', [point]);
    // Points may match no tier: then the name is emptied and the picture stays as it was.
    const tier = guildWarHelper.getGuildWarRankByPoint(point);
    if (tier) Invoke.Loader.loadSpriteFrame(`${WAR_PICTURES}${tier.gvg_rank_ico}`, _rankSp.$Sprite);
    _stageName.$i18nLabel.init(tier?.text ?? '');
    const { id = 0 } = Invoke.guildData.getGuildWarData() ?? {};
    // Without war data the id falls back to 0, which hides the season's number.
    _seasonNum.active = id > 0;
    _seasonNum.$i18nLabel.init('7_guild63', [id]);
    // The season's part depends on the guild's data too, since having signed up changes the way
    // in.
    this.refreshUI1();
  }

  private showCommanders(ids: readonly number[]): void {
    // The guild's event also comes for other changes; without this check each of them would load
    // the users and fill the list again.
    if (`${ids}` === this.commanders) return;
    this.commanders = `${ids}`;
    const { $ScrollViewE: list } = this.$ui._scrollview;
    pageUsers(
      list,
      ids.map((userId) => ({ userId })),
      WAR_USERS,
      (shown) => list.setScrollviewDatas(shown),
    );
  }

  // ---- The season

  private refreshUI1(): void {
    const { status } = Invoke.guildData.getGuildWarData() ?? {};
    const { _title, _btnGo, _goLabel, _btnNoSign, _btnNoSignLabel } = this.$ui;
    _title.$i18nLabel.init(status ? STAGE_NAMES[status] : '');
    // A way without an act shows the other button, with its own label, in place of the active one.
    const [label, act] = this.way;
    _btnGo.active = act !== undefined;
    _btnNoSign.active = !act;
    (act ? _goLabel : _btnNoSignLabel).$i18nLabel.init(label);
    this.showTime();
  }

  private showTime(): void {
    const stage = guildWarHelper.getGuildWarStage();
    const { _finishLabel, _labTime } = this.$ui;
    _finishLabel.$i18nLabel.init(stage?.label1 ?? '');
    _labTime.active = stage !== undefined;
    const words = (left: number) => ({ str: TimeTool.getStrHHmmss(left), params: [] });
    // The second of delay comes before the stage is asked for again, and that redraw starts the
    // next countdown. Without a stage the label is hidden and the time is 0.
    countdown(_labTime, stage?.time1 ?? 0, { words, ended: () => this.scheduleOnce(() => this.refreshUI1(), 1) });
  }

  /**
   * The order of the cases matters: rest closes the way for everyone, then sign-up and census are
   * settled, and any other status, even a missing one, is left to whether the map can be entered.
   */
  private get way(): Way {
    const { status } = Invoke.guildData.getGuildWarData() ?? {};
    const isIn = Invoke.guildData.getData()?.guildGVGData?.bSignUp;
    if (status === WarStatus.warRest) return ['7_guild175'];
    if (status === WarStatus.signUp && !isIn) return ['7_guild99', () => this.signUp()];
    if (status === WarStatus.signUp || status === WarStatus.census) {
      // Sign-up for guilds not yet in was handled above, so only the census can lead to the closed
      // way here. For guilds that are in, a tap merely repeats the label as a tip.
      return isIn ? [SIGNED_UP, () => TooltipText.i18nShow(SIGNED_UP)] : [NOT_IN];
    }
    return canEnterMap()
      ? ['4_guild109', () => openScreen(`${WAR_FOLDER}guildWarMapPrefab`, 'TopFullScreen')]
      : [NOT_IN];
  }

  private signUp(): void {
    const { id = 1 } = Invoke.guildData.getGuildWarData() ?? {};
    // A player without the right gets a tip and no request is sent. Success shows a tip too, but
    // the button changes only when one of the events redraws it.
    if (!hasRight(Invoke.guildData.getOwnPosition(), Right.signUpForWar)) TooltipText.i18nShow('7_guild164');
    else guildWarHelper.signUp({ id }, () => TooltipText.i18nShow('7_guild104'));
  }

  // ---- Buttons

  _onBtnGoTouchEnd(): void {
    // The way is worked out anew, so the status at the moment of the tap counts, not the one that
    // was drawn.
    this.way[1]?.();
  }

  _onBtnNoSignTouchEnd(): void {
    // The label of a closed way is also the text that explains it.
    TooltipText.i18nShow(this.way[0]);
  }

  _onBtnTiersTouchEnd(): void {
    openScreen(`${WAR_FOLDER}guildWarStageListPrefab`, 'Canvas');
  }

  _onBtnScheduleTouchEnd(): void {
    openScreen(`${WAR_FOLDER}guildWarSchedulePrefab`, 'Canvas');
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'gvg_title', isI18nTitle: true, strText: 'gvg_explain3', isI18nText: true });
  }

  protected get panels(): Panels {
    return [
      [this.$ui._leftLayer, 'left'],
      [this.$ui._rightLayer, 'right'],
    ];
  }
}
