/*
 * Runs the line-up board of a unit as three layers, of which `open` shows one at a time: the list,
 * the details of a line-up and the form for sharing. Rows, details and form don't call the board
 * themselves. They emit `HEROINTRODUCTION_BACK` with a target layer and what belongs to it, and
 * `onBack` switches the layer and brings its content up to date. Rows and details have the author
 * line and the likes in common through `LineupView`.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node, TouchType } from '@/engine';
import { showQueueParts } from '@/formation/saved/SavedQueueRow';
import { asName } from '@/player/playerName';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { Board, type Listed } from './Board';
import { showUnits } from './heroIntroductionBattleItemPrefab';
import { type BoardPage, heroStrategyHelper, type SharedLineup } from './heroStrategyHelper';
import './heroIntroductionSharePrefab';
import type { handbookInfoPrefab } from '@/units/handbook/handbookInfoPrefab';
import { PostRow } from './PostRow';

declare module '@/core/EventManager' {
  interface EventArgs {
    /**
     * `where` decides what `what` has to be: the details need a line-up, while the list takes
     * 'refresh' to ask the server again, or nothing to redraw what it has.
     */
    [EventKeyEnum.HEROINTRODUCTION_BACK]: [where: number, what?: SharedLineup | 'refresh'];
  }
}

declare module '@/core/tables' {
  interface Tables {
    hero_int_config: { name: string; value: readonly number[] };
  }
}

/** Who wants to share line-ups has this level; that of the table is only shown. */
const SHARING_LEVEL = 100;
const ATLAS = 'mainScene/prefabs/handbookPrefab/handbookInfoPrefab';
/** What `HEROINTRODUCTION_BACK` leads to. */
const [LIST, DETAILS] = [1, 2];

/**
 * Holds one number at most, to be spread into the arguments of a text; without the row in the
 * table there is none.
 */
const shownLevel = (): readonly number[] =>
  (Invoke.Config.getRowAttr('hero_int_config', 'name', 'openid', 'value') ?? []).slice(0, 1);

/** The line-ups that players share for a unit. */
@component('heroIntroductionFormationPrefab')
export class heroIntroductionFormationPrefab extends Board<SharedLineup> {
  start(): void {
    this.$ui._tipLab.$i18nLabel.init('7_varkon_35', [...shownLevel()]);
    Invoke.Event.on(EventKeyEnum.HEROINTRODUCTION_BACK, this.onBack, this);
    this.open(this.$ui._listLayer);
    super.start();
  }

  protected ask(page: BoardPage, answered: (code: number, posts?: readonly SharedLineup[]) => void): void {
    heroStrategyHelper.battleTeamList(page, ({ code, result }) => answered(code, result?.battleTeamArr));
  }

  /**
   * `layer` has to be one of these three nodes, otherwise all of them are hidden.
   */
  private open(layer: Node): void {
    const { _listLayer, _details, _share } = this.$ui;
    for (const node of [_listLayer, _details, _share]) node.active = node === layer;
  }

  private onBack(where: number, what?: SharedLineup | 'refresh'): void {
    const { _listLayer, _details } = this.$ui;
    this.open(where === DETAILS ? _details : _listLayer);
    // The cast holds because `_onBtnDetailTouchEnd` of the row, which sends `DETAILS`, sends its
    // line-up along.
    if (where === DETAILS) _details.getComponent(heroIntroductionFormation1Prefab)!.setData(what as SharedLineup);
    else if (what === 'refresh') this.reload();
    // What was liked there is so here, too.
    else this.$ui._scrollview.$ScrollViewE.refresh();
  }

  _onBtnRecommendTouchEnd(): void {
    // Level 99 gets the message, level 100 opens the form.
    if (Invoke.userData.getLevel() < SHARING_LEVEL) {
      TooltipText.i18nShow('7_varkon_35', [...shownLevel()]);
      return;
    }
    const { _share } = this.$ui;
    this.open(_share);
    // Handing over the unit makes the form start afresh, without the team chosen last time.
    _share.$heroIntroductionSharePrefab.setData(this.data);
  }
}

abstract class LineupView extends PostRow<SharedLineup> {
  protected readonly likes = 'teamClickMap';
  protected readonly like = heroStrategyHelper.battleTeamClickLike;
  /** The text key of whose it is. */
  protected readonly author: string = '7_varkon_43';

  protected show(lineup: Listed<SharedLineup>): void {
    super.show(lineup);
    this.$ui._nickname.$i18nLabel.init(this.author, [asName(lineup.nickname)]);
  }
}

/** One of them: a tap on a unit tells all about it. */
@component('heroIntroductionFormationItemPrefab')
export class heroIntroductionFormationItemPrefab extends LineupView {
  start(): void {
    // The listeners are added once and remember only the place. `explain` looks up the unit at the
    // moment of the tap, so they stay right when the row is given another line-up.
    for (const [i, icon] of this.icons.entries()) icon.on(TouchType.End, () => this.explain(i), this);
    super.start();
  }

  private get icons(): readonly Node[] {
    return this.$ui._units.children;
  }

  protected show(lineup: Listed<SharedLineup>): void {
    super.show(lineup);
    for (const [i, icon] of this.icons.entries()) {
      const id = lineup.heroIdList[i];
      // With three units, the icons from index 3 on are hidden; an id of 0 hides its icon as well.
      icon.active = Boolean(id);
      if (id) icon.$itemIconPrefab.setData({ id, bHideStar: true });
    }
  }

  private explain(place: number): void {
    // A unit that the table doesn't know opens no screen.
    const config = Invoke.Config.getRowInfo('heroIndex', 'id', this.data!.heroIdList[place]);
    if (config) openScreen<handbookInfoPrefab>(ATLAS, 'TopFullScreen', { config, type: 'heroIntroduction' });
  }

  _onBtnDetailTouchEnd(): void {
    // The details get the very object that the row holds, not a copy.
    Invoke.Event.emit(EventKeyEnum.HEROINTRODUCTION_BACK, DETAILS, this.data!);
  }
}

/** All about one of them. */
@component('heroIntroductionFormation1Prefab')
export class heroIntroductionFormation1Prefab extends LineupView {
  protected readonly author = '7_varkon_38';

  protected show(lineup: Listed<SharedLineup>): void {
    super.show(lineup);
    showUnits(this.$ui, lineup.formationId, lineup.heroIdList, false);
    // A shared line-up has table ids and no `heroIdAliasList`, so an empty one completes what is
    // passed as a queue.
    showQueueParts(this.$ui, { ...lineup, heroIdAliasList: [] });
    // Has to follow `showQueueParts`, because each button copies whether its icon is shown.
    for (const part of ['ExSkill0', 'ExSkill1', 'Support0', 'Support1']) {
      this.$ui[`_btnCfg${part}`].active = this.$ui[`_icon${part}`].active;
    }
    this.$ui._labDesc.$Label.string = lineup.remark;
  }

  _onBtnReturnTouchEnd(): void {
    // Nothing is sent along, so the list is redrawn without a request.
    Invoke.Event.emit(EventKeyEnum.HEROINTRODUCTION_BACK, LIST);
  }
}
