/*
 * Runs a room screen: a tab picks a type, showRoom groups that type's pieces into cards, and
 * showSelected draws the chosen piece with its scores, effect and price. The chosen id is the
 * state shared with the cards and cells, which get the room as RoomChoice, read the id when they
 * draw and report taps back. A tap on a cell or a change_collect event ends in redraw, which
 * refreshes both sides.
 */
import { groupBy } from 'es-toolkit';
import { showPrice } from '@/bag/amountStrip';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, touchInput } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { FullView } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { useTabs } from '@/ui/widgets/tabs';
import { collectHelper } from '../collectHelper';
import './collectGroup';
import type { collectPreview } from './collectPreview';
import { showPiece, showScores, showStars } from './showPiece';

/** What the cards of groups and their cells share. */
export interface RoomChoice {
  getSelectId(): number;
  cbClickItem(id: number): void;
}

const PREVIEW = 'mainScene/prefabs/collect/collectRoom/collectPreview';

/** A room of the collection: its groups at the left, and the selected piece with what can be done for it. */
@component('collectRoom')
export class collectRoom extends FullView<{ type: number }> implements RoomChoice {
  /**
   * Id of the chosen piece, 0 when the room has none; showRoom sets it before it fills the cards,
   * as their cells compare with it.
   */
  private selected = 0;

  start(): void {
    Invoke.Event.on(EventKeyEnum.change_collect, this.redraw, this);
    // The next star costs more, and lies beneath the result of the last one.
    this.$ui._btnUp.awaitsRest = true;
    for (const tab of this.$ui._tabs.children) tab.$Reminder.refreshReminder(Red.collectType, Number(tab.name));
    useTabs(this.$ui._tabs, `${this.data?.type ?? 1}`, (type) => this.showRoom(Number(type)));
  }

  /**
   * Left empty because start opens a tab and showRoom draws from there.
   */
  protected show(): void {}

  private showRoom(type: number): void {
    const pieces = Invoke.Config.getRowInfos('collect', 'type', type);
    // The keys come back as strings, hence Number, and whole-number keys in rising order: groups
    // 12 and 3 are listed as 3, 12.
    const groups = Object.entries(groupBy(pieces, ({ group }) => group)).map(([group, arr]) => ({
      type,
      group: Number(group),
      arr: arr.map(({ id }) => ({ id })),
    }));
    this.selected = pieces[0]?.id ?? 0;
    this.$ui._groups.$ScrollViewE.setScrollviewDatas(groups, this);
    this.$ui._groups.$ScrollViewE.refreshScrollview();
    this.showSelected();
  }

  @isComponentValid()
  private redraw(): void {
    this.$ui._groups.$ScrollViewE.refresh();
    this.showSelected();
  }

  getSelectId(): number {
    return this.selected;
  }

  cbClickItem(id: number): void {
    this.selected = id;
    this.redraw();
  }

  /**
   * At star 0 this is the price of getting the piece, later that of its next star.
   */
  private get cost() {
    const star = collectHelper.getStarById(this.selected);
    return collectHelper.getUpStarNeed(this.selected, star);
  }

  private showSelected(): void {
    const { selected: id, $ui } = this;
    if (!id) return;
    const star = collectHelper.getStarById(id);
    const isMax = collectHelper.isMaxStar(id);
    showPiece($ui, id);
    showStars($ui._starsMaxPrefab, star);
    // A piece not owned shows the scores of star 1 alone, star 3 shows those of 3 → 4, and the
    // highest star shows its own alone.
    showScores($ui, id, Math.max(1, star), star && !isMax ? star + 1 : undefined);
    const { key, params } = collectHelper.getCollectStarSkillDesc(id, Math.max(1, star));
    $ui._labEffect.$i18nLabel.init(key, params);
    $ui._labMax.active = isMax;
    $ui._btnUp.active = $ui._costs.active = !isMax;
    $ui._labUp.$i18nLabel.init(star ? '5_collect_34' : '5_collect_33');
    $ui._btnUp.$Reminder.refreshReminder([Red.collectActive, Red.collectUpStar], id);
    showPrice($ui._costs, this.cost);
  }

  _onBtnUpTouchEnd(): void {
    const { selected: collectId } = this;
    if (itemInfoPrefab.checkCountShow(this.cost)) return;
    // Taken before the call, because the piece may already count as collected when the callback
    // runs.
    const bActive = !collectHelper.isCollectById(collectId);
    // Once a piece is up, the same button pays for its next star.
    collectHelper.starUp({ collectId, bActive }, () => bActive && touchInput.holdBack(this.$ui._btnUp));
  }

  _onBtnPreviewTouchEnd(): void {
    openScreen<collectPreview>(PREVIEW, 'Canvas', { id: this.selected });
  }
}
