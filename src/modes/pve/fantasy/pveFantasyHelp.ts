import { explained } from '@/bag/ItemAmount';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { onUserChange } from '@/player/onUserChange';
import { asName } from '@/player/playerName';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { showStarRows } from './bossView';
import { type FantasyHelpEntry, pveFantasyHelper as fantasy } from './pveFantasyHelper';

/** Seconds between two looks at the clock. */
const TICK = 0.3;

const leaveTime = ({ bossId, bossStar, bossFlushTime }: FantasyHelpEntry): number =>
  fantasy.getBossLeaveTime(bossId, bossStar, bossFlushTime);

const isOwn = ({ userId }: FantasyHelpEntry): boolean => userId === Invoke.userData.getUserInfo().userId;

/** The bosses against which the guild's members need help. */
@component('pveFantasyHelp')
export class pveFantasyHelp extends Popup {
  start(): void {
    Invoke.Event.on(Event.pveFantasyPublicChange, this.updateUI, this);
    onUserChange(this, ['fantasyBattleData', 'guildId'], this.updateUI);
    this.updateUI();
  }

  protected updateUI(): void {
    const entries = Object.values(fantasy.getGuildHelpMap()).filter((entry) => leaveTime(entry) > 0);
    const times = `${fantasy.getTodayHelpTimes()}/${fantasy.getTodayHelpTotal()}`;
    this.$ui._labTimes.$i18nLabel.init('12_pveFantasy19', [times]);
    const { guildId } = Invoke.userData.getUserInfo();
    this.$ui._none.active = entries.length === 0;
    this.$ui._none.$i18nLabel.init(guildId ? 'fantasy_noHelp' : '1_chat_100007');
    this.$ui._list.$ScrollViewE.setScrollviewDatas(entries);
  }
}

@component('pveFantasyHelpItem')
export class pveFantasyHelpItem extends DizaView<FantasyHelpEntry> {
  protected show(entry: FantasyHelpEntry): void {
    const { bossId, bossStar, nickname } = entry;
    const { _itemIconPrefab, _labPlayer, _labStar, _rewards } = this.$ui;
    const fixedHeroLevel = fantasy.getBossLevel(bossId, bossStar);
    _itemIconPrefab.$itemIconPrefab.setData({ id: bossId, isMonsterId: true, fixedHeroLevel });
    _labPlayer.$i18nLabel.init('12_pveFantasy15', [asName(nickname)]);
    showStarRows(this.$ui, bossStar);
    _labStar.$i18nLabel.init('12_pveFantasy20', [bossStar]);
    _rewards.$ScrollViewE.initScrollview(explained(fantasy.getCurBossHelpReward(bossId, bossStar)), 'itemIconPrefab');
    this.unschedule(this.showTime);
    this.schedule(this.showTime, TICK);
    this.showTime();
  }

  private showTime(): void {
    const { _labTime, _btnHelp } = this.$ui;
    const left = leaveTime(this.data!);
    if (left > 0) _labTime.$i18nLabel.init('12_pveFantasy17', [TimeTool.getStrHHmmss(left)]);
    else _labTime.$i18nLabel.init('12_pveFantasy27');
    const canHelp = left > 0 && !isOwn(this.data!);
    if (_btnHelp.$Button.interactable === canHelp) return;
    GrayTool.enableButton(_btnHelp, canHelp, 1);
    ReminderProxy.changeValue(Red.pveFantasyStarHelp);
  }

  _onBtnHelpTouchEnd(): void {
    const entry = this.data;
    if (!entry || isOwn(entry)) return;
    const refusal = refusalOf(entry);
    if (refusal) TooltipText.i18nShow(refusal);
    else fantasy.goEmbattle(entry);
  }
}

/** The text key of why the player can't help now. */
function refusalOf(entry: FantasyHelpEntry): string | undefined {
  if (leaveTime(entry) <= 0) return '12_pveFantasy27';
  if (fantasy.getTodayHelpTimes() >= fantasy.getTodayHelpTotal()) return '12_pveFantasy21';
  return BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.PVE_FANTASY) && '12_pveFantasy26';
}
