import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, Node, type NodeData, Prefab, Skeleton, type Vec2 } from '@/engine';
import { tween } from '@/engine/tween';
import { JumpManager } from '@/player/JumpManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { showTimeLeft } from './adventureEnd';
import { type AdventureMapView, type AdventureSlot, isBigSlot, SlotType } from './adventureMap';
import { gainedBuffs } from './adventureState';
import { guildAdventureData } from './guildAdventureData';
import { guildAdventureHelper } from './guildAdventureHelper';
import '@/ui/map/MapDrag';
import './guildAdventureMapInfoMiniPrefab';
import './guildAdventureMapInfoPrefab';
import type { guildWarRanksPrefab } from '../war/guildWarRanksPrefab';
import { ART } from './guildAdventureMapItemPrefab';
import type { guildAdventureNodePrefab } from './guildAdventureNodePrefab';
import { showAdventureHelp } from './guildAdventurePrefab';

const FOLDER = 'mainScene/prefabs/guildPrefab/guildAdventure/';
const RANKS = 'mainScene/prefabs/guildPrefab/guildWar/guildWarRanksPrefab';
const SHOP = 'shop,13';
const CELL = 90;
const FOG = 0.4;

/** What moves above the ground, by map. */
const AMBIENCE: Record<number, readonly string[]> = { 1: ['UI_0108_ghmxbw', 'UI_0112_ghmxbj'] };

/** Where a slot's lower edge has its middle, seen from the middle of the map. */
function placeOf({ slotType, id_x: row, id_y: column }: AdventureSlot): Vec2 {
  const [right, down] = isBigSlot(slotType) ? [0.5, 1.5] : [0, 0.5];
  return { x: CELL * (column + right - 7), y: CELL * (8 - row - down) };
}

/** The map of the running stage, on which members fight their way to the boss. */
@component('guildAdventureMapPrefab')
export class guildAdventureMapPrefab extends FullScreen {
  mapItemPrefab: NodeData | null = null;
  private view!: AdventureMapView;
  private readonly items = new Map<string, Node>();

  start(): void {
    this.view = guildAdventureData.getMapData();
    this.$ui._bg.$MapDrag.tapped = (place) => this.tap(place);
    this.liftFog();
    this.showStage();
    this.showSlots();
    Invoke.Event.on(Event.GUILDADVENTURE_MAP_REFESH, this.refresh, this);
    Invoke.Event.on(Event.GUILDADVENTURE_USERDATA_REFESH, this.showFights, this);
    const start = this.view.mapData.find(({ slotType }) => slotType === SlotType.start);
    if (start) this.centre(start.keyId);
  }

  private liftFog(): void {
    const { _mask } = this.$ui;
    _mask.active = true;
    const lift = () => _mask.destroy();
    tween(_mask).delay(FOG).to(1, { opacity: 0 }).call(lift).start();
  }

  private showStage(): void {
    const { stageInfo } = this.view;
    if (!stageInfo) return;
    const { _textTitle, _imgMap, _animationLayer } = this.$ui;
    _animationLayer.destroyAllChildren();
    _textTitle.$i18nLabel.init(stageInfo.name);
    Invoke.Loader.loadSpriteFrame(`${ART}bg${stageInfo.map_id}`, _imgMap.$Sprite);
    for (const name of AMBIENCE[stageInfo.map_id] ?? []) {
      const node = new Node(name);
      _animationLayer.addChild(node);
      const skeleton = node.addComponent(Skeleton);
      skeleton.premultipliedAlpha = false;
      Invoke.Loader.loadSpineSkeleton(`spine/uiSpine/${name}`, skeleton);
      skeleton.setAnimation(0, 'skill0', true);
    }
  }

  private refresh(): void {
    const before = this.view.stageInfo?.id;
    this.view = guildAdventureData.getMapData();
    // A leader may have started the next one.
    if (this.view.stageInfo?.id !== before) this.showStage();
    this.showSlots();
  }

  private showFights(): void {
    this.$ui._textChallengeNum.$i18nLabel.init('9_guild_14', [guildAdventureHelper.getFightsLeft()]);
  }

  // ---- Slots

  private showSlots(): void {
    showTimeLeft(this.$ui._textfiinishTime);
    this.showFights();
    const keys = new Set(this.view.mapData.map(({ keyId }) => keyId));
    for (const [key, item] of this.items) if (!keys.has(key)) this.remove(key, item);
    const fresh = this.view.mapData.filter((slot) => this.showSlot(slot));
    if (fresh.length === 0) return;
    this.sortSlots();
    // With it a new phase begins.
    const boss = fresh.find(({ isEndlessBoss }) => isEndlessBoss);
    if (boss) this.centre(boss.keyId);
  }

  /** True if there was no item for the slot yet. */
  private showSlot(slot: AdventureSlot): boolean {
    const known = this.items.get(slot.keyId);
    if (known) known.active = slot.isShow;
    else if (!slot.isShow) return false;
    const item = known ?? this.add(slot);
    item.$guildAdventureMapItemPrefab.setData(slot);
    return !known;
  }

  private add(slot: AdventureSlot): Node {
    const item = Prefab.within(this.mapItemPrefab!).instantiate();
    const { x, y } = placeOf(slot);
    item.setPosition(x, y);
    this.$ui._buildLayer.addChild(item);
    this.items.set(slot.keyId, item);
    return item;
  }

  private remove(key: string, item: Node): void {
    item.destroy();
    this.items.delete(key);
  }

  /** What stands further down lies over the others. */
  private sortSlots(): void {
    const sorted = [...this.items.values()].sort((a, b) => b.y - a.y);
    for (const [index, item] of sorted.entries()) item.siblingIndex = index;
  }

  private centre(key: string): void {
    const item = this.items.get(key);
    if (item) this.$ui._bg.$MapDrag.moveTo({ x: -item.x, y: -item.y });
  }

  private tap(place: Vec2): void {
    const item = this.$ui._buildLayer.children.find((node) => node.active && node.transform!.contains(place));
    const slot = item?.$guildAdventureMapItemPrefab.getData();
    if (slot?.isOpen)
      openScreen<guildAdventureNodePrefab>(`${FOLDER}guildAdventureNodePrefab`, 'Canvas', slot, this.view.stageInfo!);
    else if (slot?.clear) TooltipText.i18nShow('9_guild_42');
  }

  // ---- Buttons

  _onBtnHelpTouchEnd(): void {
    showAdventureHelp();
  }

  _onBtnMapTouchEnd(): void {
    openScreen(`${FOLDER}guildAdventureMiniMapPrefab`, 'Canvas');
  }

  _onBtnRecordsTouchEnd(): void {
    openScreen(`${FOLDER}guildAdventureRecordPrefab`, 'Canvas');
  }

  _onBtnRankTouchEnd(): void {
    openScreen<guildWarRanksPrefab>(RANKS, 'TopFullScreen', 'adventure');
  }

  _onBtnShopTouchEnd(): void {
    JumpManager.cmdOpen(SHOP);
  }

  _onBtnBuffTouchEnd(): void {
    if (gainedBuffs().length > 0) openScreen(`${FOLDER}guildAdventureToneUpPrefab`, 'Canvas');
    else TooltipText.i18nShow('6_guildAdventure_10012');
  }
}
