/*
 * Offers the groups from which one more unit joins the run, or shows the latest units before the
 * last battle. Tapping an item sends SIMULATE_END_SELECT, and the panel notes the choice and draws
 * the list anew. Confirming sends the chosen group to the server and then emits SIMULATE_REFRESH;
 * before the last battle it emits the event at once, which lets simulatePrefab move on to the
 * battle.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import { inFront } from '@/ui/screens/inFront';
import '@/units/cells/heroItemPrefab';
import { type ArenaHero, simulateHelper as arena } from './simulateHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.SIMULATE_END_SELECT]: [id: string];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $simulateSelectPrefab: simulateSelectPrefab;
  }
}

const SHOWN_LAST = 3;

interface Offer {
  /**
   * The group's key in heroTeamMap, or the position in battleList when the latest units are shown.
   */
  id: string;
  heroArr: readonly number[];
  select: boolean;
  /** Whether it can be chosen. */
  click: boolean;
  heroData: ArenaHero;
}

/** Between two battles: picks one more unit; before the last battle it shows who joined last. */
@component('simulateSelectPrefab')
export class simulateSelectPrefab extends Diza {
  private activityId = 0;
  /** The unit; it stays chosen when the panel is drawn anew. */
  private selected?: number;

  setActivityId(activityId: number): void {
    this.activityId = activityId;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.SIMULATE_END_SELECT, inFront(this, this.choose), this);
    this.updateUI();
  }

  private choose(id: string): void {
    // Keeps the unit's id and not the offer's, so a choice that is no longer offered simply
    // matches nothing.
    this.selected = this.getOffers().find((offer) => offer.id === id)?.heroArr[0];
    this.updateUI();
  }

  /**
   * The same test on the wins as in simulatePrefab; if the two differed, the wrong list would
   * appear before the last battle.
   */
  private get isLast(): boolean {
    const { totalWinCount = 0 } = arena.getState(this.activityId);
    return totalWinCount === arena.getConfigData().max_battle_time - 1;
  }

  private getOffers(): Offer[] {
    const { heroTeamMap = {}, battleList = [] } = arena.getState(this.activityId);
    // The latest unit comes first: a battleList of [11, 12, 13, 14] gives 14, 13, 12 with the ids
    // "3", "2", "1". Otherwise each group that has units becomes an offer, and empty ones are left
    // out.
    const teams: [string, readonly number[]][] = this.isLast
      ? battleList
          .map((hero, i): [string, number[]] => [`${i}`, [hero]])
          .slice(-SHOWN_LAST)
          .reverse()
      : Object.entries(heroTeamMap).filter(([, heroes]) => heroes.length > 0);
    return teams.map(([id, heroArr]) => ({
      id,
      heroArr,
      select: !this.isLast && heroArr[0] === this.selected,
      click: !this.isLast,
      heroData: arena.getHero(this.activityId, heroArr[0]),
    }));
  }

  private updateUI(): void {
    // An id of 0 means that setActivityId has not been called yet.
    if (!this.activityId) return;
    this.$ui._title.$i18nLabel.init(this.isLast ? '7_activity172' : '7_activity158');
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this.getOffers(), this.activityId);
  }

  _onBtnConfirmTouchEnd(): void {
    const { activityId } = this;
    // Does nothing if the panel is gone by the time the reply comes.
    const refresh = (): void => void (this.isValid && Invoke.Event.emit(EventKeyEnum.SIMULATE_REFRESH));
    const picked = this.getOffers().find(({ select }) => select);
    if (this.isLast) refresh();
    else if (!picked) TooltipText.i18nShow('7_activity173', ['1']);
    else {
      // The chosen key replaces its empty list: for id "2" the request holds the units under 2 and
      // empty lists under 1 and 3. The whole group is sent, though only its first unit is shown.
      const teamMap = { 1: [], 2: [], 3: [], [picked.id]: picked.heroArr };
      arena.simulatedDuelSelect({ activityId, teamMap }, refresh);
    }
  }
}

@component('simulateSelectItemPrefab')
export class simulateSelectItemPrefab extends DizaView<Offer, number> {
  protected show({ select, click, heroData: { id, star, level: lv } }: Offer): void {
    const { _heroItemPrefab, _select, _btnSelect } = this.$ui;
    _heroItemPrefab.$heroItemPrefab.setData({ id, star, lv, isShowName: true });
    _select.active = select;
    _btnSelect.active = click;
  }

  _onBtnSelectTouchEnd(): void {
    const { id, select } = this.data!;
    // Tapping the chosen item again changes nothing; a choice is only replaced by another.
    if (!select) Invoke.Event.emit(EventKeyEnum.SIMULATE_END_SELECT, id);
  }
}
