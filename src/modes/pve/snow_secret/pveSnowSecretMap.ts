import { getItems } from '@/bag/getItems';
import { rewardReview } from '@/bag/rewardReview';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { Component, component, type Node, type NodeData, Prefab } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import { PassReward, pveSnowSecretHelper as secret } from './pveSnowSecretHelper';

/** Seconds until the next floor appears. */
const PACE = 0.1;
/** How many floors are in sight ahead of the player. */
const AHEAD = 3;
/** Behind the last floor. */
const MARGIN = 550;
/** The tick stands above a reward. */
const [LOW, HIGH] = [28, 48];

/** The floors of a map, on a path that the player drags along. */
@component('pveSnowSecretMap')
export class pveSnowSecretMap extends Diza {
  itemPrefab: NodeData | null = null;
  linePrefab: NodeData | null = null;
  private selectType = 1;

  start(): void {
    Invoke.Event.on(Event.SNOW_SECRET_TYPE_SELECT, this.select, this);
    Invoke.Event.on(Event.SNOW_SECRET_UPDATE, this.draw, this);
    this.draw();
  }

  private select(type: number): void {
    this.selectType = type;
    this.draw();
  }

  private get count(): number {
    return secret.getMaxFloor(this.selectType);
  }

  /** Floors that are there show the other map at once; those ahead that are missing appear one after the other. */
  private draw(): void {
    const { _itemLayer, _nodeLines, _content, _currentFloorTag, _scrollview } = this.$ui;
    const { selectType: type, count } = this;
    for (const layer of [_itemLayer, _nodeLines]) {
      for (const [i, node] of layer.children.entries()) {
        node.active = i < count;
        if (node.active) this.place(layer, node, i + 1);
      }
    }
    const { x, y } = secret.getFloorPosition(type, secret.getCurrentLevelByType(type));
    _content.width = secret.getFloorPosition(type, count).x + MARGIN;
    _currentFloorTag.setPosition(x, y);
    const { $ScrollView, width } = _scrollview;
    $ScrollView.stopInertia();
    // A reward that was left behind comes first: the dot on the tab led to it.
    const claimable = secret.getClaimableLevel(type);
    const middle = claimable ? secret.getFloorPosition(type, claimable).x : x;
    $ScrollView.scrollToOffset({ x: Math.min(Math.max(0, middle - width / 2), _content.width - width), y: 0 });
    this.unschedule(this.grow);
    const inSight = Math.min(count, secret.getCurrentLevelByType(type) + AHEAD);
    while (_itemLayer.children.length < inSight) this.grow();
    this.schedule(this.grow, PACE);
  }

  private grow(): void {
    const { _itemLayer, _nodeLines } = this.$ui;
    const floor = _itemLayer.children.length + 1;
    if (floor > this.count) {
      this.unschedule(this.grow);
      return;
    }
    for (const [layer, data] of [
      [_nodeLines, this.linePrefab!],
      [_itemLayer, this.itemPrefab!],
    ] as const) {
      const node = Prefab.within(data).instantiate();
      layer.addChild(node);
      this.place(layer, node, floor);
    }
  }

  private place(layer: Node, node: Node, floor: number): void {
    const { selectType: type } = this;
    if (layer === this.$ui._nodeLines) {
      const [startPosition, endPosition] = secret.getLinePositions(type, floor);
      node.getComponent(pveSnowSecretMapLine)!.setData({ startPosition, endPosition });
    } else {
      const { x, y } = secret.getFloorPosition(type, floor);
      node.setPosition(x, y);
      node.getComponent(pveSnowSecretMapItem)!.setData({ type, floor });
    }
  }
}

interface Place {
  type: number;
  floor: number;
}

/** A floor on the map. */
@component('pveSnowSecretMapItem')
export class pveSnowSecretMapItem extends DizaView<Place> {
  private get floorId(): number {
    return this.data ? secret.getFloorIdByTypeAndLevel(this.data.type, this.data.floor) : 0;
  }

  protected show({ type, floor }: Place): void {
    const { floorId: id } = this;
    const [isPassed, reward] = [secret.isPassByFloorId(id), secret.getRewardStateByFloorId(id)];
    const current = secret.getCurrentFloorIdByType(type);
    const { _bg_normal, _bg_finish, _imgRewardBox_normal, _imgRewardBox_got, _imgGou } = this.$ui;
    _bg_normal.active = !isPassed;
    _bg_finish.active = isPassed;
    _imgRewardBox_normal.active = reward === PassReward.waiting;
    _imgRewardBox_got.active = reward === PassReward.received;
    _imgGou.active = isPassed && reward !== PassReward.waiting;
    _imgGou.y = reward === PassReward.none ? LOW : HIGH;
    this.$ui._red.active = isPassed && reward === PassReward.waiting;
    this.$ui._txtFloor.$Label.string = `${type}-${floor}`;
    this.$ui._imgNoBattle.active = reward === PassReward.none && id !== current && !isPassed;
    this.$ui._lock.active = id > current;
  }

  _onBtnTouchEnd(): void {
    const { floorId: id } = this;
    if (secret.getRewardStateByFloorId(id) !== PassReward.waiting) return;
    if (secret.isPassByFloorId(id)) {
      secret.getLevReward({ id: secret.getPassLevelRewardId(id) }, (getItemList) => getItems.show({ getItemList }));
    } else rewardReview.show({ rewards: secret.getPassLevelReward(id), strTitle: '14_snowSecret_6', bNotBtn: true });
  }
}

interface Line {
  startPosition: { x: number; y: number };
  endPosition: { x: number; y: number };
}

/** The way from one floor to the next. */
@component('pveSnowSecretMapLine')
export class pveSnowSecretMapLine extends Component {
  setData({ startPosition: start, endPosition: end }: Line): void {
    const [x, y] = [end.x - start.x, end.y - start.y];
    this.node.setPosition(start.x, start.y);
    this.node.angle = (Math.atan2(y, x) * 180) / Math.PI;
    this.node.width = Math.hypot(x, y);
  }
}
