/*
 * Shows one point with its defenders and its income, and starts the two kinds of attack on it.
 * `show` redraws everything from the point in the view's data, and the toggles choose which
 * line-up is on display. Free points take their defenders from the configuration; those of a
 * player are asked for once and then shared by the display and the attack through
 * `battleDataEnemy`. After a battle `refresh` fetches the point again and drops these line-ups if
 * the holder has changed.
 */
import { explained } from '@/bag/ItemAmount';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, hex } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { EmbattleParam } from '@/formation/EmbattleParam';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { nodes } from '@/ui/screens/nodes';
import { PopupView } from '@/ui/screens/Popup';
import { showNpcGroup, showQueue } from '../hub/teamUnits';
import { askDefence, isOwn, type Queues } from './mineHolder';
import { pveMineCfgMgr as cfg } from './pveMineCfgMgr';
import { holderOf, MineBattle, type MinePointInfo, pveMineHelper as mine } from './pveMineHelper';

const QUEUES = 3;
const [MORE, LESS, WHITE] = [hex('#B9DF1B'), hex('#FF0000'), hex('#FFFFFF')];

/** A point of the mine: who defends it, what it brings, and the two ways to attack it. */
@component('pveMineItemInfo')
export class pveMineItemInfo extends PopupView<MinePointInfo> {
  /**
   * Counts from 1 like the toggles, so the lists are read at `queueId - 1`.
   */
  private queueId = 1;
  /** Asked for once. */
  private battleDataEnemy: Queues | null = null;

  start(): void {
    Invoke.Event.on(EventKeyEnum.endBattle_callback, this.refresh, this);
    super.start();
  }

  /**
   * Floor and area are taken once, at creation. A later change of the selection on the map must
   * not turn this popup or its attack to another place.
   */
  private readonly lev = mine.getSelectFloor();
  private readonly area = mine.getSelectArea();

  /** The point may have another holder now. */
  private refresh(): void {
    const { mineItemId, userId } = this.data!;
    // If the point can't be found, the popup keeps the data it has.
    const point = mine.getMinePointInfoMap(this.lev, this.area)?.find((one) => one.mineItemId === mineItemId);
    if (point?.userId !== userId) this.battleDataEnemy = null;
    this.setData(point ?? this.data);
  }

  protected show(point: MinePointInfo): void {
    this.showHolder(point);
    this.showQueues();
    this.showIncome(point);
  }

  // ---- The holder and the line-ups

  private showHolder(point: MinePointInfo): void {
    const { _holder, _labNobody, _headPrefabNpc } = this.$ui;
    const holder = holderOf(point);
    _holder.active = Boolean(holder);
    _labNobody.active = _headPrefabNpc.active = !holder;
    if (holder) _holder.$mineHolder.setData(holder);
    else _headPrefabNpc.$headPrefab.setData({ flag: cfg.getNpcHeadByLev(this.lev) ?? undefined });
  }

  private showQueues(): void {
    const { userId } = this.data!;
    if (userId) {
      // How many line-ups a player has is known only after the answer, so the toggles stay hidden
      // until then.
      this.showToggles(0);
      this.withDefence(() => this.showDefence(userId));
    } else this.showNpcs();
  }

  private showToggles(count: number): void {
    nodes(this.$ui, '_toggle', QUEUES, 1).forEach((toggle, i) => {
      toggle.active = i < count;
      toggle.$Toggle.isChecked = i + 1 === this.queueId;
    });
  }

  private withDefence(then: (queues: Queues) => void): void {
    if (this.battleDataEnemy) then(this.battleDataEnemy);
    else {
      askDefence(this.data!.userId!, (queues) => {
        // The popup may have been closed before the answer came.
        if (!this.isValid) return;
        // Has to be stored before `then` runs, because `showDefence` reads the field.
        this.battleDataEnemy = queues;
        then(queues);
      });
    }
  }

  private showDefence(userId: number): void {
    const queues = this.battleDataEnemy!;
    // If the defender has fewer line-ups than the chosen number, there is no queue here and the
    // combat shows 0.
    const queue = queues[this.queueId - 1];
    this.showToggles(queues.length);
    this.$ui._labCombat.$Label.string = `${queue?.combat ?? 0}`;
    showQueue(this.$ui._scrollView, userId, queue);
  }

  private showNpcs(): void {
    // Groups and combat values run in parallel: toggle 2 shows the group and the value at index 1.
    // Where either is missing, 0 takes its place.
    const groups = cfg.getPointNpcIdsByLev(this.lev) ?? [];
    this.showToggles(groups.length);
    this.$ui._labCombat.$Label.string = `${cfg.getPointCombatByLev(this.lev)?.[this.queueId - 1] ?? 0}`;
    showNpcGroup(this.$ui._scrollView, groups[this.queueId - 1] ?? 0);
  }

  private selectQueue(queueId: number): void {
    this.queueId = queueId;
    this.showQueues();
  }

  _onToggle1TouchEnd(): void {
    this.selectQueue(1);
  }

  _onToggle2TouchEnd(): void {
    this.selectQueue(2);
  }

  _onToggle3TouchEnd(): void {
    this.selectQueue(3);
  }

  // ---- What the point brings

  /** Other players are safe on some floors; what nobody holds can be taken everywhere. */
  private get isAttackable(): boolean {
    // A free point passes on any floor. A held one passes if it belongs to somebody else and the
    // floor isn't a safe area.
    const { userId } = this.data!;
    return !userId || (!isOwn(userId) && !cfg.isSafeArea(this.lev));
  }

  private showIncome({ userId }: MinePointInfo): void {
    const { _iconRes, _iconRes1, _labSpeed, _labValue, _labValueTitle } = this.$ui;
    for (const icon of [_iconRes, _iconRes1]) Invoke.Loader.loadSpriteFrame(cfg.getItemMinPath(), icon.$Sprite);
    const income = cfg.getPointResSpeedByLev(this.lev);
    _labSpeed.$Label.string = `${income}/h`;
    this.showDifference(income);
    // Called once directly, so that the time is there before the first second has passed.
    this.showDayTime();
    this.schedule(this.showDayTime, 1);
    _labValueTitle.$i18nLabel.init(isOwn(userId) ? '5_pveMine_77' : '5_pveMine_34');
    // The value of a held point has to be asked for, so the former value and loot are cleared
    // until the answer comes. A free point is worth its hourly income.
    if (userId) {
      _labValue.$Label.string = '';
      this.showLoot(null);
      mine.getUserOccupyPointValue(userId, (value) => this.showValue(value));
    } else this.showValue(income);
    this.showAttacks(userId);
  }

  private showDifference(income: number): void {
    const own = mine.getSelfMinePointFloor();
    // Without an own point the whole income counts as gain. An income of 12.5 against 10.2 is
    // shown as [+2.3/h], the other way round as [-2.3/h], and equal incomes hide the label.
    const more = income - (own ? cfg.getPointResSpeedByLev(own) : 0);
    const { _labDifference } = this.$ui;
    _labDifference.active = this.isAttackable && more !== 0;
    // Both have one decimal, their difference may have many.
    _labDifference.$Label.string = `[${more > 0 ? '+' : '-'}${Math.abs(Math.round(10 * more) / 10)}/h]`;
    _labDifference.$Label.color = more > 0 ? MORE : LESS;
  }

  private showDayTime(): void {
    // Once the day's time is used up, the label turns red at zero and the timer stops.
    const left = Math.max(0, cfg.getHangTimeDayMax() - mine.getMineDayTotalTime());
    const { $Label } = this.$ui._labDayTime;
    $Label.string = TimeTool.getStrHHmmss(left);
    $Label.color = left > 0 ? WHITE : LESS;
    if (left === 0) this.unschedule(this.showDayTime);
  }

  @isComponentValid()
  private showValue(value: number): void {
    this.$ui._labValue.$Label.string = `${value}`;
    // The loot is shown only if a plunder is possible now; otherwise null hides its title.
    this.showLoot(this.canPlunder && this.isAttackable ? value : null);
  }

  private showLoot(value: number | null): void {
    this.$ui._lootTitle.active = value !== null;
    // The loot is what `getRobbed` makes of the value, not the value itself. An empty list removes
    // the item shown before.
    const items = value === null ? [] : explained([{ id: cfg.getItemId(), num: cfg.getRobbed(value) }]);
    this.$ui._scrollViewRes.$ScrollViewE.initScrollview(items, 'itemIconPrefab');
  }

  // ---- The attacks

  private showAttacks(userId: number | undefined): void {
    const { _labRobCount, _labBattle, _selfMineItem, _safeMineItem, _enableOccupyMineItem, _btnPlunder } = this.$ui;
    _labRobCount.$Label.string = `${mine.getRobTimeLeft()}/${cfg.getRobTimeMax()}`;
    _labBattle.$i18nLabel.init(this.canPlunder ? '5_pveMine_31' : '5_pveMine_62');
    // A held point shows exactly one of the three blocks: own, safe or open to attack.
    _selfMineItem.active = isOwn(userId);
    _safeMineItem.active = !isOwn(userId) && !this.isAttackable;
    _enableOccupyMineItem.active = this.isAttackable;
    GrayTool.grayNode(_btnPlunder, !this.canPlunder, 1);
  }

  /** Otherwise a victory only takes the point. */
  private get canPlunder(): boolean {
    const { userId } = this.data!;
    // Two limits apply: the player's plunders of today and how often the holder may still be
    // plundered. Nobody's point has only the first.
    return mine.getRobTimeLeft() > 0 && (!userId || mine.getUserLeaveBePlunderCount(userId) > 0);
  }

  _onBtnPlunderTouchEnd(): void {
    // The player's own limit is tested first, so the second message can only mean that the holder
    // was plundered too often.
    if (mine.getRobTimeLeft() === 0) TooltipText.i18nShow('5_pveMine_61');
    else if (!this.canPlunder) TooltipText.i18nShow('5_pveMine_91');
    else this.attack(1);
  }

  _onBtnBattleTouchEnd(): void {
    // The player's own protection forbids taking a point; plundering doesn't ask for it.
    const left = mine.getLeaveProtectTime();
    if (left > 0) TooltipText.i18nShow('5_pveMine_73', [TimeTool.getStrHHmmss(left)]);
    else this.attack(0);
  }

  private attack(onlyPlunder: 0 | 1): void {
    if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_MINE)) return;
    const npcGroup = cfg.getPointNpcIdsByLev(this.lev) ?? [];
    // Wrapped in a function because a player's line-ups may have to be fetched first. `enemy` adds
    // either the computer's groups or the player's line-ups, while the number of queues comes from
    // the configuration in both cases.
    const go = (enemy: Pick<EmbattleParam, 'npcGroup' | 'battleDataEnemy'>): void =>
      CurEmbattleMgr.goEmbattle({
        battleScene: BATTLE_SCENE.PVE_MINE,
        battleMode: BATTLE_MODE.ATTACK,
        queueTotal: npcGroup.length,
        pveMineInfo: {
          type: MineBattle.point,
          lev: this.lev,
          area: this.area,
          point: this.data!.mineItemId,
          onlyPlunder,
        },
        ...enemy,
      });
    if (this.data!.userId) this.withDefence((battleDataEnemy) => go({ battleDataEnemy }));
    else go({ npcGroup });
  }

  _onBtnSelfTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnSafeTouchEnd(): void {
    this.node.destroy();
  }
}
