import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, instantiate, type Node, type NodeData, NodePool, type Vec3, vec3, view } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { showEvent } from '../events/showEvent';
import { type TravelBlock, travelData } from '../travelData';
import { travelHelper } from '../travelHelper';
import { type TravelMove, travelNet } from '../travelNet';
import { type Decoration, decorations } from './decorations';
import './travelMapItem';
import { throwDice } from './throwDice';

/** Where the token stays while the board moves beneath it. */
const targetPos = vec3(300, 0, 0);
const [STEP, CHARGED_STEP] = [0.5, 0.2];
const MARGIN = 150;
const CHARGE_TILT = 30;
const CHARGE_LIGHT = 'spine/uiSpine/0028_cf';

/** The board of the travels. It shows every granted move: the dice, the walk, and what waits at its end. */
@component('travelMap')
export class travelMap extends Diza {
  /** A square, and a decoration beside the way. */
  itemPrefab!: NodeData;
  mapItemPrefab!: NodeData;

  /** The square on which the token is shown; the record is ahead of it during a walk. */
  private curBlockId = 0;
  private minPosX = 0;
  private isMoving = false;
  private lastAniName = '';
  private readonly cells = new Map<string, Node>();
  private readonly decor = new Map<string, Node>();
  private readonly freeCells = new NodePool();
  private readonly freeDecor = new NodePool();

  /** Builds the board and shows what the last visit has left open. */
  initMap(): void {
    this.curBlockId = reachedBlock();
    this.minPosX = travelHelper.getMinPositionX();
    this.updateUI();
    Invoke.Event.on(EventKeyEnum.TRAVEL_GO, this.play, this);
    Invoke.Event.on(EventKeyEnum.TRAVEL_GO_END, this.rest, this);
    this.play({ result: { eventId: travelHelper.pendingEvent } });
  }

  /** Whether the token has yet to be shown where it is. */
  get isBehind(): boolean {
    return this.curBlockId !== reachedBlock();
  }

  onDestroy(): void {
    this.freeCells.clear();
    this.freeDecor.clear();
  }

  // ---- What stands on the board

  updateUI(force = false): void {
    const blockMap = travelData.getBlockMap();
    const { _contentItem } = this.$ui;
    recycle(this.cells, blockMap, this.freeCells);
    for (const [id, block] of Object.entries(blockMap)) {
      const known = this.cells.get(id);
      const cell = known ?? this.freeCells.get() ?? instantiate(this.itemPrefab);
      if (!known || force || block.blockId <= this.curBlockId) cell.$travelMapItem.setData(block);
      cell.position = this.positionOf(block);
      if (known) continue;
      this.cells.set(id, cell);
      _contentItem.addChild(cell);
    }
    // Lower squares lie over higher ones.
    const byHeight = [...this.cells.values()].sort((a, b) => b.y - a.y);
    for (const [i, cell] of byHeight.entries()) cell.siblingIndex = i;
    this.placeToken();
    this.cull();
    this.decorate();
  }

  private positionOf({ pos_x, pos_y }: Pick<TravelBlock, 'pos_x' | 'pos_y'>): Vec3 {
    return travelHelper.getBlockPosition(pos_x, pos_y, this.minPosX);
  }

  /** So that the token stands at its point of the screen. */
  private layersFor(block: TravelBlock): Vec3 {
    const { x, y } = this.positionOf(block);
    return vec3(targetPos.x - x, targetPos.y - y);
  }

  private placeToken(): void {
    const block = travelData.getCurrentBlockInfo();
    if (!block) return;
    this.$ui._nodeHero.position = this.positionOf(block);
    travelHelper.resetMapPosition(this.$ui._travelMapBg, block.pos_x, block.pos_y, this.minPosX);
    this.face();
    this.$ui._rootLayers.position = this.layersFor(block);
  }

  /** Squares out of sight are switched off. */
  private cull(): void {
    const { x, y } = this.$ui._rootLayers;
    for (const cell of this.cells.values()) {
      cell.active = Math.abs(cell.x + x) < view.width / 2 + MARGIN && Math.abs(cell.y + y) < view.height / 2 + MARGIN;
    }
  }

  update(): void {
    if (this.isMoving) this.cull();
  }

  private decorate(): void {
    const block = travelData.getCurrentBlockInfo();
    if (!block) return;
    const wanted = decorations(block, Object.values(travelData.getBlockMap()));
    recycle(this.decor, wanted, this.freeDecor);
    for (const [key, decoration] of Object.entries(wanted))
      if (!this.decor.has(key)) this.addDecoration(key, decoration);
  }

  private addDecoration(key: string, { x, y, look }: Decoration): void {
    const node = this.freeDecor.get() ?? instantiate(this.mapItemPrefab);
    node.position = this.positionOf({ pos_x: x, pos_y: y });
    for (const [i, picture] of node.children.entries()) picture.active = i === look;
    this.decor.set(key, node);
    this.$ui._contentMapItem.addChild(node);
  }

  // ---- The token

  private animate(name: string): void {
    if (name === this.lastAniName) return;
    this.lastAniName = name;
    this.$ui._nodeHero.$Skeleton.setAnimation(0, name, true);
  }

  /** Turns its back when the way goes up from here. */
  private face(): void {
    const block = travelData.getCurrentBlockInfo();
    const next = block ? travelHelper.getNextBlock(block) : [];
    this.animate(next.length === 1 && next[0].pos_x !== block!.pos_x ? 'bcm_idle' : 'zcm_idle');
  }

  private rest(): void {
    travelHelper.showWay(travelHelper.getLeftWayInfo());
    this.face();
  }

  // ---- A move

  @isComponentValid()
  private play(move: TravelMove): void {
    const { diceNum } = move.result ?? {};
    if (diceNum && move.isShowDiceNum) {
      throwDice(this.$ui._spineDice, diceNum, () => this.play({ ...move, isShowDiceNum: false }));
    } else if (this.isBehind) this.walk(move);
    else this.arrive(move);
  }

  private walk(move: TravelMove): void {
    const { _spineCharge, _rootLayers, _nodeHero } = this.$ui;
    const target = travelData.getCurrentBlockInfo();
    const way = target ? travelHelper.getMoveWay(this.curBlockId, target.blockId) : [];
    const seconds = move.isCharge ? CHARGED_STEP : STEP;
    _spineCharge.active = Boolean(move.isCharge);
    if (move.isCharge) {
      Invoke.Loader.loadSpineSkeleton(CHARGE_LIGHT, _spineCharge.$Skeleton);
      _spineCharge.$Skeleton.setAnimation(0, 'run', true);
    }
    travelHelper.showWay([...way.map(({ blockId }) => blockId), ...travelHelper.getLeftWayInfo()]);
    this.isMoving = true;
    if (target) {
      tween(_rootLayers)
        .to(seconds * way.length, { position: this.layersFor(target) })
        .start();
    }
    // One movement for all steps: each begins within the frame that ends the last.
    const steps = tween(_nodeHero);
    for (const block of way) {
      const position = this.positionOf(block);
      steps.call(() => this.turnTo(position)).to(seconds, { position });
    }
    steps.call(() => this.endWalk(move)).start();
  }

  private turnTo({ y }: Vec3): void {
    const isUp = y > this.$ui._nodeHero.y;
    this.animate(isUp ? 'bcm_run' : 'zcm_run');
    this.$ui._spineCharge.angle = isUp ? CHARGE_TILT : -CHARGE_TILT;
  }

  private endWalk(move: TravelMove): void {
    this.isMoving = false;
    this.curBlockId = reachedBlock();
    this.$ui._spineCharge.active = false;
    this.updateUI(true);
    this.play(move);
  }

  private arrive({ result }: TravelMove): void {
    const end = (): void => void Invoke.Event.emit(EventKeyEnum.TRAVEL_GO_END);
    travelHelper.showWay(travelHelper.getLeftWayInfo());
    const eventId = result?.eventId;
    const { found } = travelHelper;
    travelHelper.found = null;
    if (found) getItems.show({ getItemList: found, cbClick: end, showTime: travelHelper.getRewardShowTime() });
    else if (eventId) travelNet.getEventReward({ eventId }, (reply) => showEvent(reply.result), stopThere);
    else end();
  }
}

/** Where the token is by the record. */
const reachedBlock = (): number => travelData.getCurrentBlockInfo()?.blockId ?? 0;

/** What waits on the square can be seen with the next move. */
function stopThere(): void {
  travelHelper.isAuto = false;
  Invoke.Event.emit(EventKeyEnum.TRAVEL_GO_END);
}

/** Takes nodes whose key isn't wanted any more off the board, for the next that need one. */
function recycle(nodes: Map<string, Node>, wanted: object, free: NodePool): void {
  for (const [key, node] of nodes) {
    if (key in wanted) continue;
    free.put(node);
    nodes.delete(key);
  }
}
