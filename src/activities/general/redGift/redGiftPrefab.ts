/*
 * Shows how many envelopes the player may still send and how many he has grabbed, and sends one to
 * everybody or to the guild. The two audience buttons set `audience` through choose, and the send
 * button reads it. Once allowance and guild are checked the request goes out; its callback, sent,
 * refreshes the reminder and the panel and may open the preview of envelopes to grab. The figures
 * come from redGiftHelper and from the activity's state.
 */
import { AudioMgr } from '@/core/AudioMgr';
import { Invoke } from '@/core/services';
import type { Tables } from '@/core/tables';
import { component, hex } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, type ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { openActivityPanel } from '@/timed/openActivityPanel';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { Audience, redGiftHelper } from './redGiftHelper';
import type { redGiftPreviewPrefab } from './redGiftPreviewPrefab';

const at = (screen: string): string => `mainScene/prefabs/ActivityPrefab/redGift/${screen}`;
const PREVIEW = at('redGiftPreviewPrefab');
const NO_GUILD = '1_chat_100007';

/** Lets players who have paid send envelopes to the others. */
@component('redGiftPrefab')
export class redGiftPrefab extends ActivityPanel<ActivityType.redGift> {
  private audience = Audience.all;

  start(): void {
    this.playOpenAnim(this.$ui._main);
    AudioMgr.getInstance().playSound('common_enter');
    super.start();
    // The field already has this value, but choose also paints the two buttons to match it.
    this.choose(Audience.all);
  }

  protected opened({ activityId }: ActivityInfo): void {
    this.$ui._btnSend.$Reminder.refreshReminder(Red.REDGIFT, activityId);
  }

  protected show(): void {
    const config = redGiftHelper.getRedConfig(this.activityId);
    // Without a row in the table there is no limit or price to show, and the labels stay as they
    // are.
    if (!config) return;
    const { _limietLabel, _sendNum, _timeCoutdown } = this.$ui;
    // With 3 grabbed and a limit of 10 this reads 3/10; a state without a count yet reads as 0.
    _limietLabel.$i18nLabel.init('11_activity147', [`${this.state.receiveNum ?? 0}/${config.receive_limit}`]);
    _sendNum.$i18nLabel.init('11_activity151', [redGiftHelper.getAllowance(this.activityId)]);
    this.showTimeLeft(_timeCoutdown);
    this.showRules(config);
  }

  /**
   * Describes only the first item of the pool. An item that is not found leaves picture and name
   * empty instead of failing.
   */
  private showRules({ add_action_con, pool_item: [prize] }: Tables['eventRedEnvolope']): void {
    const { _desc } = this.$ui;
    const { img = '', name = '' } = Invoke.Config.getRowInfo('item', 'id', prize?.id) ?? {};
    // The text below names the picture by the same `img`, so the label needs the atlas that holds
    // it.
    Invoke.Loader.loadRichtextImageAtlas(_desc.$RichText, '$bundleRes/public/itemIconMin/', [img]);
    // Cents become a price with two decimals: 600 gives 6.00.
    const price = (add_action_con / 100).toFixed(2);
    _desc.$i18nLabel.init('11_activity145', [price, img, `<LAN>${name}</LAN>`, prize?.num ?? 0]);
  }

  private choose(audience: Audience): void {
    this.audience = audience;
    const { _btnAllPeople, _btnAllGuild } = this.$ui;
    for (const [button, its] of [
      [_btnAllPeople, Audience.all],
      [_btnAllGuild, Audience.guild],
    ] as const) {
      button.getChildByName('btnBgSelect')!.active = its === audience;
      button.getChildByName('label')!.$Label.color = hex(its === audience ? '#BCC3D3' : '#FFFFFF');
    }
  }

  _onBtnAllPeopleTouchEnd(): void {
    this.choose(Audience.all);
  }

  _onBtnAllGuildTouchEnd(): void {
    // A guildId of 0 counts as no guild; the audience chosen before then stays.
    if (Invoke.userData.getUserInfo().guildId) this.choose(Audience.guild);
    else TooltipText.i18nShow(NO_GUILD);
  }

  _onBtnSendTouchEnd(): void {
    const { activityId, audience } = this;
    // getAllowance does not go below 0 and gives 0 when there is no row or price, so comparing
    // with 0 covers every case in which nothing may be sent.
    if (redGiftHelper.getAllowance(activityId) === 0) {
      TooltipText.i18nShow('9_hunt_98');
      return;
    }
    // The guild may be gone since it was chosen.
    if (audience === Audience.guild && !Invoke.userData.getUserInfo().guildId) {
      TooltipText.i18nShow(NO_GUILD);
      return;
    }
    // Mode 1 sends an envelope; grabbing one goes to the same activity with mode 2 and
    // `mode2Args`.
    const args = { activityId, mode: 1, mode1Args: { areaType: audience } };
    ActivityHelper.ActivityHelper_sendMsg(ActivityType.redGift, args, () => this.sent());
  }

  private sent(): void {
    ReminderProxy.changeValue(Red.REDGIFT);
    TooltipText.i18nShow('11_activity150');
    // The panel may have been closed before the answer came. The reminder and the toast above do
    // not need its node, but all that follows does.
    if (!this.node.isValid) return;
    this.updateUI();
    const { receive_limit = 0 } = redGiftHelper.getRedConfig(this.activityId) ?? {};
    // Whoever has reached the limit has nothing to grab and stays here. A missing row gives a
    // limit of 0 and so opens nothing either. The 0 passed on keeps the preview's send button
    // visible, where the preview button's 1 hides it.
    if ((this.state.receiveNum ?? 0) < receive_limit)
      openScreen<redGiftPreviewPrefab>(PREVIEW, 'Canvas', 0, this.activityId);
  }

  _onBtnRecordTouchEnd(): void {
    openActivityPanel(at('redGiftSendRecordPrefab'), this.activityId);
  }

  _onBtnPreviewTouchEnd(): void {
    openScreen<redGiftPreviewPrefab>(PREVIEW, 'Canvas', 1, this.activityId);
  }
}
