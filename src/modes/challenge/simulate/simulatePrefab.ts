/*
 * Drives the arena screen by showing the one panel that fits the run's current step. The step
 * comes from the activity state, except that the pick panel is put in front of the last battle
 * until the player has confirmed it. First picks are gathered here: cards report with
 * SIMULATE_SELECT, onPick updates the lists, and showPicks sends them back with SIMULATE_ALL. They
 * reach the server only with the start button, whose reply triggers SIMULATE_REFRESH and a redraw.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityType } from '@/timed/activityTypes';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { inFront } from '@/ui/screens/inFront';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import type { Picks } from './startPick';
import './simulateBattleEndPrefab';
import './simulateHeroPrefab';
import { ArenaStep, simulateHelper as arena } from './simulateHelper';
import './simulateHerosListPrefab';
import './simulateRankPrefab';
import './simulateSelectPrefab';
import './simulateTicketPrefab';
import type { simulateHerosDetailsPrefab } from './simulateHerosDetailsPrefab';
import type { simulateHerosListPrefab } from './simulateHerosListPrefab';
import type { simulateRewardsPrefab } from './simulateRewardsPrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.SIMULATE_ALL]: [unit: null, total: number, picks: Picks];
  }
}

const SCREENS = 'mainScene/prefabs/ActivityPrefab/simulate/';
const GROUPS = 3;

/** The simulated arena: whatever its run waits for. */
@component('simulatePrefab')
export class simulatePrefab extends ActivityPanel<ActivityType.simulate> {
  /**
   * One list of unit ids for each group, counted from 0. Nothing here is saved until the start
   * button is pressed.
   */
  private picks: number[][] = [[], [], []];
  /** The player has seen who joined before the last battle. */
  private isLastSeen = false;
  /** The score that the ranking knows of. */
  private ranked?: number;

  protected opened(): void {
    Invoke.Event.on(EventKeyEnum.SIMULATE_SELECT, inFront(this, this.onPick), this);
    Invoke.Event.on(EventKeyEnum.SIMULATE_REFRESH, inFront(this, this.refresh), this);
  }

  private refresh(): void {
    // Reads the step while the old mark still holds, so a refresh from the pick panel marks it as
    // seen. This must come before updateUI, which asks for the step again and then gets the
    // battle.
    this.isLastSeen = this.step === ArenaStep.pick;
    this.updateUI();
  }

  /** Before the last battle nobody can be picked, but is shown. */
  private get step(): ArenaStep {
    const { step = ArenaStep.enter, totalWinCount = 0 } = this.state;
    // With a max_battle_time of 10 this holds at 9 wins: the state says battle, but the first look
    // gives pick.
    const isLast = step === ArenaStep.battle && totalWinCount === arena.getConfigData().max_battle_time - 1;
    return isLast && !this.isLastSeen ? ArenaStep.pick : step;
  }

  protected show(): void {
    const { activityId, step } = this;
    const { _ticket, _start, _battle, _select, _end, _timeCoutdown } = this.$ui;
    // The position in this list is the ArenaStep value, so the two orders have to agree.
    for (const [i, node] of [_ticket, _start, _battle, _select, _end].entries()) node.active = i === step;
    if (step === ArenaStep.enter) {
      _ticket.$simulateTicketPrefab.setActivityId(activityId, Number(arena.isClosing(activityId)));
    }
    if (step === ArenaStep.start) this.showGroups();
    if (step === ArenaStep.battle) this.showBattle();
    if (step === ArenaStep.pick) _select.$simulateSelectPrefab.setActivityId(activityId);
    if (step === ArenaStep.end) _end.$simulateBattleEndPrefab.setActivityId(activityId);
    this.showTimeLeft(_timeCoutdown);
    const { best = 0 } = this.state;
    // ranked starts undefined and best falls back to 0, so the first draw always loads the
    // ranking. Later it is asked for again only when the best score has changed.
    if (best !== this.ranked) this.$ui._rank.$simulateRankPrefab.setData(activityId);
    this.ranked = best;
  }

  // ---- The first units of a run

  private showGroups(): void {
    const { heroTeamMap = {} } = this.state;
    for (const [i, group] of nodes(this.$ui, '_group', GROUPS).entries()) {
      // The state keys its groups from 1, so position 0 reads key 1. A missing group gives an
      // empty row.
      const heroes = (heroTeamMap[i + 1] ?? []).map((id) => arena.getHero(this.activityId, id));
      group.$simulateHeroPrefab.setData(heroes, i, [], this.activityId);
    }
    // Has to follow setData, so that the cards know their units when the picks are sent out.
    this.showPicks();
  }

  private onPick(group: number, index: number, isSelected: boolean, touch?: string): void {
    const id = this.state.heroTeamMap?.[group + 1]?.[index];
    // Drops a touch whose unit is no longer offered or that comes outside the start step.
    if (id === undefined || this.step !== ArenaStep.start) return;
    if (touch) {
      openScreen<simulateHerosDetailsPrefab>(
        `${SCREENS}simulateHerosDetailsPrefab`,
        'Canvas',
        arena.getHero(this.activityId, id),
        this.activityId,
        touch,
      );
      return;
    }
    // Taking the id out first keeps a unit from being listed twice. With [4, 7] in the group,
    // picking 9 gives [4, 7, 9] and unpicking 4 gives [7].
    const others = this.picks[group].filter((one) => one !== id);
    // with() makes a new outer array, so the one already sent to the cards is not changed under
    // them.
    this.picks = this.picks.with(group, isSelected ? [...others, id] : others);
    this.showPicks();
  }

  private showPicks(): void {
    const total = this.picks.flat().length;
    this.$ui._picked.$i18nLabel.init('simulate_picked', [`${total}/${arena.getConfigData().start_hero_num}`]);
    Invoke.Event.emit(EventKeyEnum.SIMULATE_ALL, null, total, this.picks);
  }

  _onBtnStartTouchEnd(): void {
    const { activityId, picks } = this;
    const { start_hero_num } = arena.getConfigData();
    // Too few units end in a message and no request. The upper limits are left to canPick in the
    // cards.
    if (picks.flat().length < start_hero_num) {
      TooltipText.i18nShow('7_activity173', [`${start_hero_num}`]);
      return;
    }
    const [first = [], second = [], third = []] = picks;
    // The groups move from positions 0 to 2 to the keys 1 to 3 that the request uses.
    arena.simulatedDuelSelect({ activityId, teamMap: { 1: first, 2: second, 3: third } }, () => {
      this.picks = [[], [], []];
      // The reply can come after the screen is gone; the picks are cleared either way, but the
      // refresh is sent only from a live panel.
      if (this.isValid) Invoke.Event.emit(EventKeyEnum.SIMULATE_REFRESH);
    });
  }

  // ---- Battles

  private showBattle(): void {
    const { totalWinCount = 0, point = 0, enemy } = this.state;
    const { _round, _runPoint, _enemies } = this.$ui;
    // Zero wins is shown as round 1.
    _round.$i18nLabel.init('simulate_round', [`${totalWinCount + 1}/${arena.getConfigData().max_battle_time}`]);
    _runPoint.$i18nLabel.init('7_activity159', [point]);
    const heroes = (enemy?.heroIdList ?? []).map((id) => arena.getHero(this.activityId, id));
    _enemies.$ScrollViewE.initScrollview(
      heroes.map(({ id, star, level: lv }) => ({ id, star, lv, isShowName: true })),
      'heroItemPrefab',
    );
  }

  _onBtnFightTouchEnd(): void {
    arena.goEmbattle(this.activityId);
  }

  _onBtnRosterTouchEnd(): void {
    openScreen<simulateHerosListPrefab>(`${SCREENS}simulateHerosListPrefab`, 'Canvas', this.activityId);
  }

  _onBtnRewardsTouchEnd(): void {
    openScreen<simulateRewardsPrefab>(`${SCREENS}simulateRewardsPrefab`, 'Canvas', arena.getRewards(this.activityId));
  }
}
