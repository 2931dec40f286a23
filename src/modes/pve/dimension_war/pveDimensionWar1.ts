/*
 * Draws the map of the dimension war from the player's record and opens whatever a tapped node
 * holds. Nodes, boxes and pop-ups report through events, and each change of the record leads to
 * show, which refreshes nodes, position, stars and countdown together. The record itself lives in
 * the helper; the screen keeps only where a drag began and which box was tapped last. A tap on a
 * node passes through enter, which sorts out drags, the two ends and an open buff, before openNode
 * asks for the content and opens the pop-up.
 */
import { getItems } from '@/bag/getItems';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, type Node, type NodeData, Prefab, TouchType, view } from '@/engine';
import { tween } from '@/engine/tween';
import type { EmbattleHeroInfo } from '@/formation/EmbattleHeroInfo';
import { onUserChange } from '@/player/onUserChange';
import { askToOpen } from '@/ui/askToOpen';
import { Confirm } from '@/ui/overlays/Confirm';
import { Help } from '@/ui/overlays/Help';
import '@/ui/map/MapDrag';
import { DAY, TimeTool } from '@/core/TimeTool';
import { type AnyScreen, openScreen } from '@/ui/screens/openScreen';
import { SlidingScreen } from '@/ui/screens/SlidingScreen';
import { countdown } from '@/ui/widgets/countdown';
import { standOver } from '@/ui/widgets/standOver';
import { asWorn, ownGear } from '@/units/info/asWorn';
import { userHeroInfo } from '@/units/info/userHeroInfo';
import type { DimensionDifficulty } from './DimensionDifficulty';
import { DimensionWarBox, DimensionWarBoxRreward } from './DimensionWarBox';
import { NodeKind, DimensionWarHelper as war } from './DimensionWarHelper';
import { END, START } from './DimensionWarMovePoint';
import { DimensionWarMovePoint1 } from './DimensionWarMovePoint1';
import { type DimensionWarRepair, RepairMode } from './DimensionWarRepair';
import type { DimensionWarMaterial, DimensionWarSpoils } from './DimensionWarSpoils';

const FOLDER = 'mainScene/prefabs/pveDimensionWar/';
/** The bar of stars, in pixels. */
const BAR = 650;
const FADE = 0.3;
/**
 * Each node starts this much later than the one before: the twentieth begins after 0.95 seconds
 * and stands after 1.25.
 */
const STAGGER = 0.05;
/** A finger that has moved the map so far doesn't choose the node beneath it. */
const DRAGGED = 8;
/**
 * The end can be entered only from this column.
 */
const LAST_COLUMN = 9;

/** The nodes of the map by column and row, with their places on it. */
const posArr: readonly (readonly [name: string, x: number, y: number])[] = [
  ['1_0', 104, 438],
  ['2_0', 391, 479],
  ['2_1', 304, 344],
  ['3_0', 694, 551],
  ['3_1', 612, 391],
  ['3_2', 541, 241],
  ['4_0', 910, 475],
  ['4_1', 849, 292],
  ['5_0', 1174, 547],
  ['5_1', 1158, 387],
  ['5_2', 1141, 237],
  ['6_0', 1414, 471],
  ['6_1', 1420, 335],
  ['7_0', 1638, 549],
  ['7_1', 1674, 385],
  ['7_2', 1711, 238],
  ['8_0', 1896, 473],
  ['8_1', 1969, 295],
  ['9_0', 2187, 392],
  ['10_0', 2445, 392],
];

/**
 * '5_1' becomes [5, 1].
 */
const placeOf = (name: string): [column: number, row: number] => name.split('_').map(Number) as [number, number];
/**
 * Both places lie beyond the edge of the view. With a view 1000 high and a part 100 high, this
 * gives -560 and the one above 620.
 */
const below = ({ height }: Node) => ({ y: -view.height / 2 - 0.6 * height });
const above = ({ height }: Node) => ({ y: view.height / 2 + 1.2 * height });

/** The map of the dimension war, which players cross column by column. */
@component('pveDimensionWar1')
export class pveDimensionWar1 extends SlidingScreen {
  /** Looks of a node and of a box of stars. */
  dimensionWarMovePoint: NodeData | null = null;
  BoxPrefab: NodeData | null = null;
  /**
   * Describes how the named parts are hidden: the corners lie outside the view, while the map
   * stays in place and is only transparent.
   */
  protected readonly hidden = {
    _bottomLeft: below,
    _bottomRight: below,
    _topLeft: above,
    _map: () => ({ opacity: 0 }),
  };
  /**
   * Null until a box is tapped, so the first tap always shows the preview.
   */
  private _listId: number | null = null;
  private draggedFrom = 0;

  /** The result of a battle that was taken up again closes before the map behind it starts. */
  onLoad(): void {
    Invoke.Event.on(`battleEndWin_End${BATTLE_SCENE.PVE_RIFT}`, this.openDimensionWarSpoils, this);
  }

  start(): void {
    super.start();
    const { _map, _preview } = this.$ui;
    _preview.active = false;
    // Remembers where the map stood when the finger came down, for enter to tell a drag from a
    // tap.
    _map.on(TouchType.Start, () => (this.draggedFrom = _map.x), this);
    const { Event: events } = Invoke;
    events.on(Event.DimensionWarMove, this.enter, this);
    events.on(Event.DimensionWarUpdateMap, this.updateAll, this);
    events.on(Event.DimensionWarBox, this.showStars, this);
    events.on(Event.DimensionWarShowStarReward, this.showStarReward, this);
    // Jumps to the beginning of the map without gliding.
    events.on(Event.DimensionWarUpdate_scrollview, () => this.scrollTo(0, false), this);
    events.on(Event.DimensionWarInfo, this.showUnit, this);
    onUserChange(this, ['dimensionWarData'], this.updateAll);
    // The first drawing puts the map in place at once; later changes let it glide.
    this.show(false);
  }

  private updateAll(): void {
    this.show(true);
  }

  private show(isAnimated: boolean): void {
    this.$ui._btnBuffs.active = this.buffs.length > 0;
    this.showNodes();
    this.centre(isAnimated);
    this.showStars();
    this.showReset();
  }

  // ---- The map

  private showNodes(): void {
    const { _itemLayer } = this.$ui;
    const record = war.getDimensionWarData();
    for (const [i, [name, x, y]] of posArr.entries()) {
      // Nodes are made once and found again by name, so a redraw neither repeats the fading in nor
      // doubles them.
      let node = _itemLayer.getChildByName(name);
      if (!node) {
        node = Prefab.within(this.dimensionWarMovePoint!).instantiate();
        node.name = name;
        node.setPosition(x, y);
        node.opacity = 0;
        _itemLayer.addChild(node);
        tween(node)
          .delay(STAGGER * i)
          .to(FADE, { opacity: 255 })
          .start();
      }
      // This switches the whole node off. What can't be seen for other reasons is decided by the
      // component itself after setData.
      node.active = !this.isClosed(name);
      node.getComponent(DimensionWarMovePoint1)!.setData(record, name);
    }
  }

  /** Another node of its column was chosen, or is the only one that may be. */
  private isClosed(name: string): boolean {
    const { lock = '', randomBuff = [], floorId, selectIndex } = war.getDimensionWarData();
    const [column, row] = placeOf(name);
    // The lock is written with a hyphen, unlike the names of nodes: '3-1' closes 3_0 and 3_2 and
    // leaves column 4 alone.
    const [lockColumn, lockRow] = lock.split('-').map(Number);
    // An empty lock would be split into the number 0, so it is checked first.
    if (lock && column === lockColumn && row !== lockRow) return true;
    // An open buff belongs to the node just won: at floorId 5 and selectIndex 1, 5_0 and 5_2 are
    // closed.
    return randomBuff.length > 0 && column === floorId && row !== selectIndex;
  }

  /** Brings the player's node into the middle, as far as the map reaches. */
  private centre(isAnimated: boolean): void {
    const { floorId = 1, selectIndex = 0 } = war.getDimensionWarData();
    // A place that isn't in the list falls back to x 0, the beginning of the map.
    const [, x = 0] = posArr.find(([name]) => name === `${floorId}_${selectIndex}`) ?? [];
    this.scrollTo(x, isAnimated);
  }

  private scrollTo(x: number, isAnimated: boolean): void {
    const { $MapDrag, width } = this.$ui._map;
    // Places count from the left edge, the map's position from its middle. With a map 2600 wide,
    // 5_1 at 1158 puts the map at 142.
    const place = { x: width / 2 - x, y: 0 };
    if (isAnimated) $MapDrag.glideTo(place, FADE);
    else $MapDrag.moveTo(place);
  }

  // ---- The nodes

  /** Whether the player may go there now; others can only be looked at. */
  private isMove(name: string): boolean {
    const record = war.getDimensionWarData();
    // Column and row must both come from the base. With an open buff the record already names the
    // new node, while the player still goes on from the one before.
    return war.isMove(war.getBaseColumn(record), baseRow(record), ...placeOf(name));
  }

  private enter(name: string): void {
    // The map may move 8 pixels and the touch still counts as a tap; from there on it was a drag.
    // The start has nothing to open.
    if (Math.abs(this.$ui._map.x - this.draggedFrom) > DRAGGED || name === START) return;
    if (name === END) {
      this.finish();
      return;
    }
    const [column, row] = placeOf(name);
    const { floorId, selectIndex, randomBuff = [] } = war.getDimensionWarData();
    // The node whose buff is still open leads back to the choice, not to its battle again.
    if (randomBuff.length > 0 && column === floorId && row === selectIndex) this.openDimensionWarSpoils();
    else askToOpen((isWanted) => this.openNode(column, row, this.isMove(name), isWanted));
  }

  /**
   * Each pop-up takes the row and isLegal last, as its setData expects. Nodes that can't be
   * reached open as well, but their pop-ups then hide the button for going on.
   */
  private openNode(column: number, row: number, isLegal: boolean, isWanted: () => boolean): void {
    const node = war.getNode(column, row);
    const open = (screen: string, ...data: unknown[]): void => {
      // Asked only at the moment of opening, because some replies arrive late and the player may
      // want something else by then.
      if (isWanted()) openScreen<AnyScreen>(`${FOLDER}DimensionWar${screen}`, 'Canvas', ...data);
    };
    // A missing node or a kind not listed here opens nothing.
    switch (node?.type) {
      case NodeKind.battle: {
        const rewards = war.GetBattleRewardList(node.reward_list);
        // Enemies are fetched first, so the pop-up opens with its data complete. Support and shop
        // work the same way, while the repairs need no request.
        war.battleGeneralData(column, row, (enemy) => open('Battle', enemy, column, row, rewards, isLegal));
        break;
      }
      case NodeKind.support:
        war.support(column, row, (candidates) => open('Support', candidates, row, isLegal));
        break;
      case NodeKind.repair:
        open('Repair', RepairMode.damaged, row, isLegal);
        break;
      case NodeKind.rebuild:
        open('Repair', RepairMode.destroyed, row, isLegal);
        break;
      case NodeKind.shop:
        war.getShopList(column, row, (offers) => open('Shop', offers, row, isLegal));
        break;
    }
  }

  /** The last node pays once, and then leads to the next difficulty. */
  private finish(): void {
    const { floorId, difficulty = 1, bigRewards = [] } = war.getDimensionWarData();
    // From any other column a tap on the end does nothing.
    if (floorId !== LAST_COLUMN) return;
    // One tap does one thing. On difficulty 1 the first tap fetches the reward; once bigRewards
    // holds 1, the next asks whether to go on to 2. On difficulty 2 the second tap opens the
    // choice of difficulty, and on 3 nothing follows the reward.
    if (!bigRewards.includes(difficulty)) {
      war.bigReward((getItemList) => getItems.show({ getItemList, i18nTitleString: '3_pvpPointsRace15' }));
    } else if (difficulty === 1) Confirm.show({ strTip: '2_10234', cbClickR: () => war.dimensionWar(2) });
    else if (difficulty === 2) openScreen<DimensionDifficulty>(`${FOLDER}DimensionDifficulty`, 'Canvas', difficulty);
  }

  private openDimensionWarSpoils(): void {
    const { randomBuff = [] } = war.getDimensionWarData();
    // The event comes after every result that closes, also without a buff to choose, so an empty
    // list must open nothing.
    if (randomBuff.length > 0) openScreen<DimensionWarSpoils>(`${FOLDER}DimensionWarSpoils`, 'Canvas', randomBuff);
  }

  // ---- Stars

  private showStars(): void {
    const { _boxNode, _barExp, _num } = this.$ui;
    const { starNum = 0, starRewards = [] } = war.getDimensionWarData();
    const boxes = war.GetStarRewardList();
    // The boxes are rebuilt at each call, so none are left over from an earlier number of stars.
    _boxNode.destroyAllChildren();
    for (const [k, box] of boxes.entries()) {
      const node = Prefab.within(this.BoxPrefab!).instantiate();
      _boxNode.addChild(node);
      // The boxes share the bar evenly, whatever stars they need: five of them stand at 130, 260
      // and so on up to 650, the end of the bar.
      node.x = (BAR / boxes.length) * (k + 1);
      node.getComponent(DimensionWarBox)!.setData(box, starNum, starRewards, k);
    }
    // The last box sets the full length, and more stars than it needs don't overfill the bar.
    // Without boxes the divisor is 1.
    const filled = Math.min(1, starNum / (boxes.at(-1)?.star ?? 1));
    // The bar is pushed left by the part still missing: with 15 of 30 stars, by half its width.
    _barExp.x = (filled - 1) * _barExp.width;
    _num.$Label.string = `${starNum}`;
  }

  /** Another tap on the same box hides it again. */
  private showStarReward({ index, obj }: { index: number; obj: Node }): void {
    const { _preview } = this.$ui;
    standOver(_preview, obj, { x: 0, y: 100 });
    // Another box always shows the preview; the same box turns it over. This has to be decided
    // before _listId takes the new index.
    _preview.active = this._listId !== index || !_preview.active;
    this._listId = index;
    _preview.getComponent(DimensionWarBoxRreward)!.setData(war.GetStarRewardList()[index]);
  }

  // ---- Units, and the time that is left

  private showUnit({ idAlias }: EmbattleHeroInfo): void {
    // Helpers are looked up first, since they aren't among the player's own heroes and bring their
    // equipment and chips with them. A unit found in neither place opens nothing.
    const helper = war.getSupportHeroList().find((one) => one.idAlias === idAlias);
    const own = Invoke.heroData.getDataByIdAlias(idAlias);
    if (helper) userHeroInfo.open({ ...helper, id: helper.heroId, ...asWorn(helper.equipArr, helper.chipArr) });
    else if (own) userHeroInfo.open({ ...own, ...ownGear(own) });
  }

  @isComponentValid()
  private showReset(): void {
    const [days = 0] = Invoke.Config.getRowAttr('dimensionWar_config', 'name', 'planes_update_day', 'value') ?? [];
    // The time runs from the moment of joining, for the configured number of days; without that
    // setting the end is the joining itself.
    const end = (war.getDimensionWarData().joinTime ?? 0) + Number(days) * DAY;
    countdown(this.$ui._labReset, end, {
      words(left) {
        const { day, hour, minute } = TimeTool.parseRemainingTime(left);
        // Days are named only while at least one is left: 0 days, 5 hours and 20 minutes use the
        // shorter text with [5, 20].
        if (day <= 0) return { str: '7_dimensionWar2', params: [hour, minute] };
        return { str: '2_10227', params: [day, hour, minute] };
      },
    });
  }

  // ---- Buttons

  _onBtnRestoreTouchEnd(): void {
    // The item belongs to no node, so row 0 is only a filler and false keeps the repair button
    // hidden.
    openScreen<DimensionWarRepair>(`${FOLDER}DimensionWarRepair`, 'Canvas', RepairMode.item, 0, false);
  }

  /** What the won battles have brought until now. */
  private get buffs(): readonly number[] {
    return war.getDimensionWarData().buffs ?? [];
  }

  _onBtnBuffsTouchEnd(): void {
    openScreen<DimensionWarMaterial>(`${FOLDER}DimensionWarMaterial`, 'Canvas', this.buffs);
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'dimensionWar_title', isI18nTitle: true, strText: 'dimensionWar_rules', isI18nText: true });
  }
}

/** Whoever has yet to choose a buff goes on from the node before. */
function baseRow({
  selectIndex = 0,
  randomBuff = [],
  recode = [],
}: ReturnType<typeof war.getDimensionWarData>): number {
  // With recode ending in index 0 and selectIndex 2, an open buff gives 0, and once it is chosen
  // 2. An empty recode also gives 0.
  return randomBuff.length > 0 ? (recode.at(-1)?.index ?? 0) : selectIndex;
}
