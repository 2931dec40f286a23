import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/modes/pve/mobile_fortress/pveMFHurtRewardPrefab';
import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import '@/bag/needNum';
import { onUserChange } from '@/player/onUserChange';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { rewardBubble } from '@/ui/widgets/rewardBubble';
import { activeBoxes } from './activeBoxes';
import { donations } from './donation';
import './guildBanner';
import './guildBuildItemPrefab';
import type { GuildRecord, UnitBonus } from './GuildRecord';
import { guildHelper } from './guildHelper';
import { showGuildExp } from './guildLevels';
import { guildSetting } from './guildSettings';
import './guildTaskItemPrefab';
import { guildTasks } from './guildTasks';

const BUBBLE = 'mainScene/prefabs/pveMobileFortressPrefab/pveMFHurtRewardPrefab';
const BOX = 'mainScene/prefabs/guildPrefab/guildBuildItemPrefab';
/** Goes to the guild, not to the player. */
const GUILD_EXP = 15;

const BONUSES = [
  ['hp_max', '4_guild78'],
  ['atk', '4_guild79'],
  ['def', '4_guild80'],
] as const;

/** The guild's level with its bonus, the activity boxes, the donation and the guild's tasks. */
@component('guildBuild')
export class guildBuild extends Diza {
  start(): void {
    const { _donationReward, _btnDonate } = this.$ui;
    Invoke.Event.on(Event.GUILD_UPDATE_FLAG, this.updateUI, this);
    Invoke.Event.on(Event.notify_updateTaskProgress, this.showTasks, this);
    onUserChange(this, ['guildGive', 'guildActiveReceiveList'], this.updateUI);
    rewardBubble(this, BUBBLE, (bubble, index) => bubble.$pveMFHurtRewardPrefab.setData(activeBoxes()[index], 'guild'));
    const rewards = explained(guildSetting('donate_reward'));
    _donationReward.$ScrollViewE.initScrollview(rewards, 'itemIconPrefab');
    _btnDonate.$Reminder.refreshReminder(Red.GuildBuildDonate);
    this.makeBoxes();
    this.updateUI();
    this.showTasks();
  }

  @isComponentValid()
  updateUI(): void {
    const guild = Invoke.guildData.getData();
    if (!guild) return;
    const { _labExp, _barExp, _labLevel, _guildBanner } = this.$ui;
    showGuildExp(_barExp, _labExp, guild);
    _labLevel.$i18nLabel.init('7_guild9', [guild.level]);
    _guildBanner.$guildBanner.setData({ ...guild });
    this.showBonuses(guild);
    this.showActivity(guild);
    this.showDonation();
  }

  /** What all units gain, and how much more with the next level. */
  private showBonuses({ level, stats_bonus }: GuildRecord): void {
    const now = stats_bonus[0];
    const next = Invoke.Config.getRowAttr('guildLevel', 'id', level + 1, 'stats_bonus', true)?.[0];
    for (const [attribute, text] of BONUSES) {
      this.$ui[`_${attribute}`].$i18nLabel.init(text, [now[attribute]]);
      const more = this.$ui[`_${attribute}Next`];
      if (next) more.$i18nLabel.init(`( +${gain(attribute, now, next)} )`);
      else more.$i18nLabel.init('4_guild114');
    }
  }

  // ---- Activity

  private makeBoxes(): void {
    const boxes = activeBoxes();
    const { _barActive } = this.$ui;
    Invoke.Loader.loadPrefab(BOX, null, (_node, prefab) => {
      if (!this.isValid) return;
      for (const [i, box] of boxes.entries()) {
        const node = Invoke.Loader.instantiatePrefab(prefab, _barActive);
        node.name = `${i}`;
        node.x = ((i + 1) / boxes.length - 0.5) * _barActive.width;
        node.$guildBuildItemPrefab.setData(box, i);
      }
    });
  }

  private showActivity({ active = 0 }: GuildRecord): void {
    const { _labActive, _barActive } = this.$ui;
    _labActive.$Label.string = `${active}`;
    _barActive.$ProgressBar.progress = active / (activeBoxes().at(-1)?.need ?? 1);
    for (const box of _barActive.children) box.$guildBuildItemPrefab?.updateUI();
  }

  // ---- Donation

  private showDonation(): void {
    const { given, limit, cost } = donations();
    const { _labLimit, _btnDonate, _labDonate, _needNum, _labFree, _limited } = this.$ui;
    const isOver = given >= limit;
    _labLimit.$i18nLabel.init('4_guild88', [`${given}/${limit}`]);
    _needNum.active = Boolean(cost?.num);
    _labFree.active = !_needNum.active;
    if (cost) _needNum.$needNum.setData(cost);
    _btnDonate.active = !isOver;
    // The price comes while the rewards of the last donation cover it.
    _btnDonate.awaitsRest = _needNum.active;
    _limited.active = isOver;
    _labDonate.$i18nLabel.init(isOver ? '7_guild57' : 'guild_donate');
  }

  _onBtnDonateTouchEnd(): void {
    const { given, limit, cost } = donations();
    if (given >= limit) TooltipText.i18nShow('4_guild110');
    else if (!cost || !itemInfoPrefab.checkCountShow([cost])) guildHelper.give({}, () => this.donated());
  }

  private donated(): void {
    Invoke.Event.emit(Event.GUILD_UPDATE_FLAG);
    getItems.show({ getItemList: guildSetting('donate_reward').filter(({ id }) => id !== GUILD_EXP) });
  }

  // ---- Tasks

  private showTasks(): void {
    this.$ui._tasks.$ScrollViewE.setScrollviewDatas(guildTasks());
  }
}

const gain = (attribute: keyof UnitBonus, now: UnitBonus, next: UnitBonus): number => next[attribute] - now[attribute];
