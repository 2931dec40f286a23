import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { getActivityTime } from '@/core/Util';
import { component, hex } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { GrayTool } from '@/ui/effects/GrayTool';
import { Help } from '@/ui/overlays/Help';
import { DizaView } from '@/ui/screens/DizaView';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { UIHelper } from '@/ui/UIHelper';
import { countdown } from '@/ui/widgets/countdown';
import { presentTier, tiersOf } from './campaignTiers';
import { pveBossCampaignHelper as boss, type CampaignState } from './pveBossCampaignHelper';

const TIMES = ['3_time7', '3_time8', '3_time9'] as const;
const [KILLED, SURVIVED] = [hex('#D55B69'), hex('#758080')];
const [NAME, PAST_NAME] = [hex('#FFFFFF'), hex('#ABBBBC')];

/** The time that is left, within another text. */
export const leftIn =
  (str: string) =>
  (left: number): { str: string; params: string[] } => {
    const { str: time, params } = getActivityTime(left, TIMES);
    return { str, params: [Invoke.i18n._getLabel(time, params)] };
  };

export const openHelp = (): void =>
  Help.show({ strTitle: '13_pveBossCampaign1', isI18nTitle: true, strText: 'fb_worldboss_tips', isI18nText: true });

/** The campaigns of the season. */
@component('pveBossCampaign')
export class pveBossCampaign extends FullScreen {
  start(): void {
    Invoke.Event.on(Event.REFRESH_PVEBATTLENUM, this.updateUI, this);
    UIHelper.addButtonClickSound(this.$ui._btnBack, musicType.btn_return);
    this.updateUI();
  }

  protected updateUI(): void {
    this.$ui._scrollView.$ScrollViewE.setScrollviewDatas(boss.getWorldBossConfig());
  }

  _onBtnHelpTouchEnd(): void {
    openHelp();
  }
}

/** A campaign: while it runs it can be entered, and shows which reward the player's damage brings next. */
@component('pveBossCampaignItem')
export class pveBossCampaignItem extends DizaView<CampaignState> {
  start(): void {
    for (const event of [Event.endBattle_callback, Event.BOSSCAMPAIGN_REWARD, Event.BOSSCAMPAIGN_SWEEP]) {
      Invoke.Event.on(event, this.updateUI, this);
    }
    super.start();
  }

  protected show({ type, boss_name, isOpen }: CampaignState): void {
    const { _bg, _img, _labName, _lab, _openView, _endView, _red } = this.$ui;
    const isKilled = isOpen === 1 && boss.getKillStatus(type) === 1;
    _bg.y = this.index % 2 ? -30 : 30;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/pveBossCampaign/boss_${type}`, _img.$Sprite);
    GrayTool.grayNode(_img, isKilled);
    _labName.$i18nLabel.init(boss_name);
    _labName.$Label.color = isOpen === 1 ? PAST_NAME : NAME;
    _openView.active = isOpen === 0;
    _endView.active = _lab.active = isOpen === 1;
    _lab.$i18nLabel.init(isKilled ? '13_pveBossCampaign3' : '13_pveBossCampaign2');
    _lab.$Label.color = isKilled ? KILLED : SURVIVED;
    _red.$Reminder.refreshReminder(isOpen === 0 ? Red.bossCampaign : []);
    this.showTime();
    if (isOpen === 0) this.askTier();
    else this.$ui._tier.active = false;
  }

  private askTier(): void {
    askUntilKnown(this, (answered) =>
      boss.getList((battle) => {
        const tier = answered() && presentTier(tiersOf(battle));
        if (!tier) return;
        this.$ui._tier.active = true;
        this.$ui._tier.$pveBossCampaignHurtItemPrefab.setData(tier);
      }),
    );
  }

  private showTime(): void {
    const { isOpen, startTime, endTime } = this.data!;
    const { _labTime } = this.$ui;
    _labTime.active = isOpen !== 1;
    if (isOpen === 0) {
      const ended = (): void => void Invoke.Event.emit(Event.REFRESH_PVEBATTLENUM);
      countdown(_labTime, endTime, { words: leftIn('13_pveBossCampaign10'), ended });
    } else if (isOpen === -1) {
      const [from, to] = [startTime, endTime]
        .map((ms) => new Date(ms))
        .map((day) => `${day.getMonth() + 1}.${day.getDate()}`);
      _labTime.$i18nLabel.init('13_pveBossCampaign11', [`${from}-${to}`]);
    }
  }

  _onBtnTouchEnd(): void {
    if (this.data?.isOpen === 0) openScreen('mainScene/prefabs/pveBossCampaign/pveBossCampaignBattle', 'TopFullScreen');
  }
}
