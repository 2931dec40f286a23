/*
 * Draws one map of the hunt and opens what is tapped on it. show asks huntUnlockHelper which
 * events are unlocked, clears the fog around them and gives each a node under _events, named by
 * its number. start hooks up the redraw on HUNT_MAP_EVENT, then zooms and centres the map. A tap
 * goes the other way: from the point to the node under it, to the event's type, to the entry in
 * OPEN.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type NodeData, NodeEvent, Prefab, type Vec2, view } from '@/engine';
import { openMiner } from '@/modes/challenge/minigames/MinerPrefab';
import '@/ui/effects/SpriteFog';
import '@/ui/map/MapDrag';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { huntBossPrefab } from './huntBossPrefab';
import { huntData } from './huntData';
import { type HuntPlace, huntMapItemPrefab } from './huntMapItemPrefab';
import { HuntEventType } from './huntRecords';
import { huntRedHelper } from './huntRedHelper';
import { huntRules } from './huntRules';
import { HUNT_MAP, huntUnlockHelper } from './huntUnlockHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $huntMapPrefab: huntMapPrefab;
  }
}

const FOLDER = 'mainScene/prefabs/huntPrefab/';
const GROUND = 'mainScene/img/huntPrefab/huntMapPrefab/ground_';

/**
 * The path is fixed first and the place comes with the tap, so each entry of OPEN is a function
 * still waiting for its place.
 */
const screen =
  (path: string) =>
  (place: HuntPlace): void =>
    openScreen<DizaView<HuntPlace>>(FOLDER + path, 'Canvas', place);

/**
 * Record over HuntEventType makes a new kind of event a type error until it has an entry here.
 */
const OPEN: Record<HuntEventType, (place: HuntPlace) => void> = {
  [HuntEventType.Fight]: screen('huntGrade/huntFightPrefab'),
  [HuntEventType.Elite]: screen('huntGrade/huntFightPrefab'),
  [HuntEventType.Shop]: screen('huntShop/huntShopPrefab'),
  [HuntEventType.Treasure]: screen('huntTreasure/huntTreasurePrefab'),
  [HuntEventType.Miner]: openMiner,
  [HuntEventType.Boss]: ({ mapId }) =>
    openScreen<huntBossPrefab>(`${FOLDER}huntBoss/huntBossPrefab`, 'Canvas', { mapId }),
};

/** A map of the hunt in its fog, which opens further with each event that is done. */
@component('huntMapPrefab')
export class huntMapPrefab extends DizaView<{ mapId: number }> {
  /** The look of an event. */
  itemPrefab: NodeData | null = null;

  start(): void {
    // huntRedHelper emits this whenever changed map data arrives, so an event that was just
    // finished opens the fog without reopening the screen.
    Invoke.Event.on(EventKeyEnum.HUNT_MAP_EVENT, this.updateUI, this);
    this.$ui._map.$MapDrag.tapped = (at) => this.tap(at);
    super.start();
    this.node.on(NodeEvent.SizeChanged, this.fill, this);
    this.fill();
    // centre multiplies by the scale of the map node, so it has to follow fill, which sets the
    // zoom.
    this.centre();
    // Whoever is here knows that the map is open.
    huntRedHelper.setBossChallengeFirst(false);
    Invoke.Event.emit(EventKeyEnum.HUNT_ENTER_MAP, 'red');
  }

  /** High windows show the map larger. */
  private fill(): void {
    const { $MapDrag } = this.$ui._map;
    // A view twice as high as the map gives 2; a lower view than the map stays at 1.
    $MapDrag.maxScale = Math.max(1, view.height / HUNT_MAP.height);
    $MapDrag.zoomTo($MapDrag.maxScale);
  }

  protected show({ mapId }: { mapId: number }): void {
    // With its leader a map ends.
    if (!huntData.getMainItemInfo(mapId)?.isOpen) {
      this.node.destroy();
      return;
    }
    Invoke.Loader.loadSpriteFrame(GROUND + mapId, this.$ui._ground.$Sprite);
    huntUnlockHelper.getLocalPosition(mapId);
    const open = huntUnlockHelper.getUnlockEvent(mapId);
    this.$ui._fog.$SpriteFog.setPoints(huntUnlockHelper.getOpenAreaPoints(mapId, open, true));
    for (const eventIncId of open) this.showEvent({ mapId, eventIncId, isFinal: false });
    // The leader is placed on each redraw, whether or not the unlocked events include it.
    this.showEvent({ mapId, eventIncId: huntData.getLeaderIncId(mapId), isFinal: true });
  }

  private showEvent(place: HuntPlace): void {
    const { _events } = this.$ui;
    const name = String(place.eventIncId);
    // Looking up by name lets a redraw update the node it finds instead of stacking a second one
    // on it.
    let item = _events.getChildByName(name);
    if (!item) {
      item = Prefab.within(this.itemPrefab!).instantiate();
      item.name = name;
      _events.addChild(item);
    }
    const { x, y } = huntUnlockHelper.getEventPosition(place.mapId, place.eventIncId, place.isFinal);
    item.setPosition(x, y);
    item.$huntMapItemPrefab.setData(place);
  }

  /** Begins where the player was last. */
  private centre(): void {
    const mapId = this.data?.mapId ?? 0;
    const events = huntData.getMap(mapId)?.eventMap ?? {};
    const [first = 0, ...others] = huntUnlockHelper.getUnlockEvent(mapId);
    const timeOf = (id: number): number => events[id]?.finishTime ?? 0;
    // With finish times 100, 250 and 0 the second event wins. If none is finished, the strict
    // comparison keeps the first; without unlocked events the id is 0.
    const last = others.reduce((latest, id) => (timeOf(id) > timeOf(latest) ? id : latest), first);
    const { x, y } = huntUnlockHelper.getEventPosition(mapId, last, false);
    const { $MapDrag, scaleX: scale } = this.$ui._map;
    // The map moves against the event's offset from the middle: 100 to the right at scale 2 moves
    // it by -200.
    $MapDrag.moveTo({ x: scale * (HUNT_MAP.width / 2 - x), y: scale * (HUNT_MAP.height / 2 - y) });
  }

  private tap(at: Vec2): void {
    const item = this.$ui._events.children.find((node) => node.transform!.contains(at));
    const event = item?.getComponent(huntMapItemPrefab);
    // The time limit is asked last, so its tip appears only for an event that could otherwise be
    // opened.
    if (!event?.data || event.isDone || huntRules.isInLimitTimeWithTip()) return;
    OPEN[event.type](event.data);
  }
}
