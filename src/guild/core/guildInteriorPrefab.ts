import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { DIAMOND, GOLD } from '@/core/currency';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, touchInput } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { asToastPrefab } from '@/player/asToastPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { GrayTool } from '@/ui/effects/GrayTool';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { countdown } from '@/ui/widgets/countdown';
import '@/fleet/reinforce/reinforceItemIconPrefab';
import { showLevelBar } from '@/ui/widgets/levelBar';
import { guildHelper } from './guildHelper';
import './guildInteriorItemPrefab';
import {
  InteriorChange,
  type InteriorTaskEntry,
  interiorBoard,
  interiorSetting,
  nextInteriorLevel,
  TaskStatus,
} from './interior';

const REFRESH_IN = ['7_guild197', '7_guild198', '7_guild199'] as const;

/** The player's board of tasks for the guild, and the level that they lead to. */
@component('guildInteriorPrefab')
export class guildInteriorPrefab extends Diza {
  private board: InteriorTaskEntry[] = [];
  /** When a board on which no task is open can be refreshed; 0 for others. */
  private renewal = 0;

  start(): void {
    whenOutdated(this, () => this.onInterior(InteriorChange.tasksAndLevel));
    Invoke.Event.on(Event.GUILD_INTERIOR, this.onInterior, this);
    this.$ui._btnLevelUp.$Reminder.refreshReminder(Red.GuildInteriorUpLevel);
    this.$ui._btnReceiveAll.$Reminder.refreshReminder(Red.GuildInterior);
    this.showLevel();
    this.showBoard();
  }

  private onInterior(change?: InteriorChange | InteriorTaskEntry): void {
    if (change === InteriorChange.tasksAndLevel) this.showLevel();
    if (change === InteriorChange.tasks || change === InteriorChange.tasksAndLevel) this.showBoard();
    // The task that it carries is the board's own, and stays in its place.
    else this.showRefresh();
  }

  // ---- Level

  private showLevel(): void {
    const { guildInteriorData: interior } = Invoke.userData.getUserInfo();
    if (!interior) return;
    const { _labLevel, _labBonus, _labExp, _barExp, _levelUp, _labMax } = this.$ui;
    const next = nextInteriorLevel();
    const bonus = Invoke.Config.getRowAttr('guildPoliticLevel', 'id', interior.level, 'bonus') ?? 0;
    const item = Invoke.Bag.GetNameById(interiorSetting('level_bonus_item'));
    _labLevel.$Label.string = `Lv.${interior.level}`;
    _labBonus.$i18nLabel.init('7_guild193', [`<LAN>${item}</LAN>`, `${bonus / 100}%`]);
    showLevelBar(_barExp, _labExp, interior.exp, next?.exp);
    _levelUp.active = next !== null;
    _labMax.active = next === null;
    followCounts(this.$ui._reinforceItemIconPrefab, () => this.showPrice());
  }

  private showPrice(): void {
    const next = nextInteriorLevel();
    if (!next) return;
    const { id, num } = next.cost;
    const owned = Invoke.Bag.getPropertyCount(id);
    const both = id === GOLD ? {} : { num1: owned, num2: num };
    this.$ui._reinforceItemIconPrefab.$reinforceItemIconPrefab.setData({ id, num, red: owned < num, ...both });
  }

  _onBtnLevelUpTouchEnd(): void {
    const next = nextInteriorLevel();
    if (!next) return;
    if (Invoke.userData.getUserInfo().guildInteriorData!.exp < next.exp) TooltipText.i18nShow('7_guild196');
    else if (Invoke.Bag.getPropertyCount(next.cost.id) < next.cost.num) TooltipText.i18nShow('4_wish23');
    else guildHelper.interiorLevelUp({}, () => this.levelledUp());
  }

  @isComponentValid()
  private levelledUp(): void {
    this.showLevel();
    TooltipText.i18nShow('4_reinforce34');
  }

  // ---- Tasks

  @isComponentValid()
  showBoard(): void {
    this.board = interiorBoard();
    const { _tasks, _labEmpty } = this.$ui;
    _tasks.$ScrollViewE.setScrollviewDatas(this.board);
    _labEmpty.active = this.board.length === 0;
    this.showRefresh();
  }

  private get open(): InteriorTaskEntry[] {
    return this.board.filter(({ status }) => status === TaskStatus.open);
  }

  private get refreshPrice(): number {
    return this.open.length * interiorSetting('refresh_cost_single');
  }

  /** With nothing left to replace, the next day brings new tasks. */
  private showRefresh(): void {
    const { _btnRefresh, _labRefresh, _price, _labPrice, _labNextRefresh } = this.$ui;
    const isEmpty = this.open.length === 0;
    this.renewal = isEmpty ? this.renewal || TimeTool.getNextDayServerRefreshTime() : 0;
    const canRefresh = this.renewal <= Invoke.userData.getServerTime();
    GrayTool.enableButton(_btnRefresh, canRefresh);
    _labRefresh.$i18nLabel.init(canRefresh ? '7_guild208' : '7_guild183');
    _price.active = canRefresh && this.refreshPrice > 0;
    _labPrice.$Label.string = `${this.refreshPrice}`;
    _labNextRefresh.active = !canRefresh;
    // Once the day has turned, the board is drawn anew: by then it has the tasks that came with it.
    if (!canRefresh) countdown(_labNextRefresh, this.renewal, { keys: REFRESH_IN });
  }

  _onBtnRefreshTouchEnd(): void {
    if (itemInfoPrefab.checkCountShow([{ id: DIAMOND, num: this.refreshPrice }])) return;
    const flush = () => guildHelper.interiorTaskFlush({}, () => this.refreshed());
    const isRare = this.open.some(({ rarity }) => rarity >= interiorSetting('quest_notice_level'));
    if (this.refreshPrice && isRare) asToastPrefab.show('7_guild192', [this.refreshPrice], { left: true }, flush);
    else flush();
  }

  @isComponentValid()
  private refreshed(): void {
    this.renewal = 0;
    this.showBoard();
    // The next refresh costs as much again, and takes away these tasks.
    touchInput.holdBack(this.$ui._btnRefresh);
    TooltipText.i18nShow('4_wish29');
  }

  _onBtnReceiveAllTouchEnd(): void {
    guildHelper.interiorTaskReceive({ taskDynamicId: null }, ({ result }) => {
      if (!result?.rewardArr?.length) TooltipText.i18nShow('7_guild200');
      else {
        getItems.show({ getItemList: result.rewardArr });
        Invoke.Event.emit(Event.GUILD_INTERIOR, InteriorChange.tasksAndLevel);
      }
    });
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: '7_guild180', isI18nTitle: true, strText: 'guild_politics_help', isI18nText: true });
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }
}
