import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { Node, Prefab, Vec2 } from '@/engine';
import { tween } from '@/engine/tween';
import { GuideNodeMgr } from '@/player/GuideNodeMgr';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { CurEmbattleMgr as Cur } from '../CurEmbattleMgr';
import type { EmbattleHeroInfo } from '../EmbattleHeroInfo';
import { formationPosHelper } from '../formationPosHelper';
import { getHeroPosition, getHeroScale } from '../slotPlaces';
import type { AddMove } from './embattleHero';
import { make } from './prefabs';
import type { SlotMove } from './slotTouch';

/** A slot of the player's side. `heroData` and `nodeMecha` are both there, or neither. */
export interface PosInfo {
  pos: number;
  nodePos: Node;
  nodeRect: Node;
  heroData: EmbattleHeroInfo | null;
  nodeMecha: Node | null;
  /** The formation has it, and the scene allows it. */
  bShow: boolean;
}

export interface FieldNodes {
  /** The marks of the slots, with the figures that stand on them. */
  marks: Node;
  /** Touch areas over them. */
  rects: Node;
  /** The levels of all figures, drawn over them. */
  plates: Node;
}

export interface FieldPrefabs {
  pos: Prefab;
  heroRect: Prefab;
  heroSpine: Prefab;
}

const SECONDS = 0.2;
const FADED = 100;
const ON_SLOT = 100;
const TEAM = 1;

/** The player's nine slots and who stands on them. It tells when that has changed; who saves it is not its concern. */
export class OwnField {
  readonly slots: PosInfo[] = [];
  private formation = 1;
  /** Comes from the list, or is on its way from one slot to another. */
  private dragged: Node | null = null;
  /** From the finger to the figure's feet. */
  private grip: Vec2 = { x: 0, y: 0 };
  /** The other unit, shown where it would go. */
  private swapped: PosInfo | null = null;

  constructor(
    private readonly nodes: FieldNodes,
    private readonly prefabs: FieldPrefabs,
    private readonly changed: () => void,
  ) {
    const { Event } = EventManager;
    Event.on(EventKeyEnum.battle_drag_add_mecha_start, this.dragIn, this);
    Event.on(EventKeyEnum.battle_drag_add_mecha_move, this.dragInMove, this);
    Event.on(EventKeyEnum.battle_drag_add_mecha_end, this.dragInEnd, this);
    Event.on(EventKeyEnum.battle_drag_mecha_pos_start, this.take, this);
    Event.on(EventKeyEnum.battle_drag_mecha_pos_move, this.move, this);
    Event.on(EventKeyEnum.battle_drag_mecha_pos_end, this.drop, this);
    nodes.marks.on('destroyed', () => Event.removeAll(this));
  }

  // ---- Slots

  clear(formation: number): void {
    this.formation = formation;
    this.slots.length = 0;
    this.dragged = this.swapped = null;
    this.nodes.marks.destroyAllChildren();
    this.nodes.rects.destroyAllChildren();
  }

  /** The slots are added from 1 to 9. */
  addSelfEmbattle(pos: number, hero: EmbattleHeroInfo | null): void {
    const bShow = this.isOpen(pos);
    const order = formationPosHelper.getHeroZIndex(this.formation, pos);
    const nodePos = make(this.prefabs.pos, this.nodes.marks, order, (node) => {
      node.$embattlePos.setData({ pos, teamId: TEAM });
      node.$embattlePos.setShow(bShow);
      this.place(node, pos);
    });
    GuideNodeMgr.addGuideNodeMap(`embattlePos${pos}`, nodePos);
    const nodeRect = make(this.prefabs.heroRect, this.nodes.rects, order, (node) => {
      node.$embattleHeroRect.setData({ pos });
      node.active = bShow;
      this.place(node, pos);
    });
    const slot: PosInfo = { pos, nodePos, nodeRect, heroData: null, nodeMecha: null, bShow };
    this.slots.push(slot);
    if (hero) this.stand(slot, hero);
  }

  private isOpen(pos: number): boolean {
    return formationPosHelper.isFormationPos(this.formation, pos) && Cur.isCurBattleEnablePos(pos);
  }

  private place(node: Node, pos: number): void {
    node.position = getHeroPosition(this.formation, TEAM, pos);
    const scale = getHeroScale(pos);
    node.setScale(scale, scale, scale);
    node.zIndex = formationPosHelper.getHeroZIndex(this.formation, pos);
  }

  /** The units keep their order and fill the slots of the new formation. */
  switchFormetionPos(formation: number): void {
    this.formation = formation;
    const units = this.occupied().map(({ heroData, nodeMecha }) => ({ heroData, nodeMecha }));
    for (const slot of this.slots) {
      slot.bShow = this.isOpen(slot.pos);
      this.place(slot.nodePos, slot.pos);
      this.place(slot.nodeRect, slot.pos);
      slot.nodePos.$embattlePos.setShow(slot.bShow);
      slot.nodeRect.active = slot.bShow;
      const unit = slot.bShow ? units.shift() : undefined;
      this.put(slot, unit?.heroData ?? null, unit?.nodeMecha ?? null);
    }
    for (const { heroData, nodeMecha } of units) this.dismiss(heroData!, nodeMecha!);
  }

  occupied(): PosInfo[] {
    return this.slots.filter(({ heroData, bShow }) => heroData && bShow);
  }

  private slotAt(point: Vec2, except?: PosInfo): PosInfo | undefined {
    return this.slots.find((slot) => slot !== except && slot.bShow && slot.nodePos.transform!.contains(point));
  }

  // ---- Units

  /** The units have changed: those who are gone leave, the others are shown as they are now. */
  followUnits(): void {
    for (const slot of this.occupied()) {
      const hero = Cur.getEmbattleHeroInfoByIdAlias(slot.heroData!.idAlias);
      if (!hero) this.vacate(slot);
      else {
        slot.heroData = hero;
        slot.nodeMecha!.$embattleHeroSpine.follow(hero);
      }
    }
  }

  /** The next free slot takes the unit; without one the player is told. */
  addToNullPos(hero: EmbattleHeroInfo): boolean {
    const isFull = this.occupied().length >= Cur.getCurBattleHeroCountLimit();
    const free = isFull ? undefined : this.slots.find(({ bShow, heroData }) => bShow && !heroData);
    if (free) this.addHeroToPos(free, hero);
    else TooltipText.i18nShow('3_embattle3');
    return free !== undefined;
  }

  addHeroToPos(slot: PosInfo, hero: EmbattleHeroInfo): void {
    this.stand(slot, hero);
    EventManager.Event.emit(`embattle_add_hero_${hero.id}`);
  }

  /** Whom the stage insists on stays; the player is told then. */
  remove(slot: PosInfo | undefined): boolean {
    if (!slot?.heroData || !slot.bShow) return false;
    if (Cur.isEmbattleMustHeroId(slot.heroData.id)) {
      TooltipText.i18nShow('5_embattle_11');
      return false;
    }
    this.vacate(slot);
    return true;
  }

  vacate(slot: PosInfo): void {
    if (slot.nodeMecha && slot.nodeMecha === this.dragged) {
      this.resetDrag();
      this.dragged = null;
    }
    if (slot.heroData) this.dismiss(slot.heroData, slot.nodeMecha!);
    slot.heroData = slot.nodeMecha = null;
  }

  private stand(slot: PosInfo, hero: EmbattleHeroInfo): void {
    enlist(hero);
    slot.heroData = hero;
    slot.nodeMecha = this.figure(hero, slot.nodePos, slot.pos);
  }

  private dismiss(hero: EmbattleHeroInfo, figure: Node): void {
    Cur.delHeroEmbattleHeroIdMap(hero.id);
    Cur.delHeroEmbattleIdAliasMap(hero.idAlias);
    figure.destroy();
  }

  private figure(hero: EmbattleHeroInfo, parent: Node, pos: number): Node {
    return make(this.prefabs.heroSpine, parent, ON_SLOT, (node) => {
      node.$embattleHeroSpine.setHeroData(hero, { pos, teamId: TEAM }, this.nodes.plates);
    });
  }

  private put(slot: PosInfo, hero: EmbattleHeroInfo | null, figure: Node | null): void {
    slot.heroData = hero;
    slot.nodeMecha = figure;
    if (figure) bring(figure, slot.nodePos);
  }

  // ---- From the list

  private dragIn({ heroData, posWorld }: AddMove): void {
    this.dragged?.destroy();
    this.dragged = this.figure(heroData, this.nodes.marks, 1);
    this.hover(this.dragged, posWorld);
  }

  private dragInMove({ posWorld }: AddMove): void {
    if (this.dragged) this.hover(this.dragged, posWorld);
  }

  private dragInEnd({ heroData, posWorld, posWorldStart }: AddMove): void {
    const figure = this.dragged;
    this.dragged = null;
    if (!figure) return;
    // Meanwhile another finger may have placed the same unit.
    const slot = Cur.isExistHeroEmbattleHeroIdMap(heroData.id) ? undefined : this.slotAt(posWorld);
    if (!slot) flyBack(figure, this.nodes.marks.toLocal(posWorldStart));
    else if (this.isFullFor(slot) || (slot.heroData && !this.remove(slot))) figure.destroy();
    else {
      enlist(heroData);
      this.put(slot, heroData, figure);
      EventManager.Event.emit(`embattle_add_hero_${heroData.id}`);
    }
    this.changed();
  }

  private isFullFor({ heroData }: PosInfo): boolean {
    const isFull = !heroData && this.occupied().length >= Cur.getCurBattleHeroCountLimit();
    if (isFull) TooltipText.i18nShow('3_embattle3');
    return isFull;
  }

  // ---- From slot to slot

  private take({ pos, posWorld }: SlotMove): void {
    const figure = this.slots[pos - 1]?.nodeMecha;
    if (!figure) return;
    const { x, y } = figure.worldPosition;
    this.grip = { x: x - posWorld.x, y: y - posWorld.y };
    figure.setParent(this.nodes.marks, true);
    this.dragged = figure;
    this.hover(figure, this.feet(posWorld));
  }

  private move({ pos, posWorld }: SlotMove): void {
    const from = this.slots[pos - 1];
    if (!from?.nodeMecha || this.dragged !== from.nodeMecha) return;
    const point = this.feet(posWorld);
    this.hover(from.nodeMecha, point);
    const target = this.slotAt(point, from);
    if (target === this.swapped) return;
    this.resetDrag();
    if (!target?.nodeMecha) return;
    this.swapped = target;
    bring(target.nodeMecha, from.nodePos);
  }

  private drop({ pos, posWorld }: SlotMove): void {
    const from = this.slots[pos - 1];
    if (!from?.nodeMecha || this.dragged !== from.nodeMecha) return;
    this.resetDrag();
    this.dragged = null;
    const target = this.slotAt(this.feet(posWorld), from);
    if (target) {
      const { heroData, nodeMecha } = target;
      this.put(target, from.heroData, from.nodeMecha);
      this.put(from, heroData, nodeMecha);
    } else {
      from.nodeMecha.setParent(from.nodePos, true);
      tween(from.nodeMecha).to(SECONDS, { x: 0, y: 0, scale: 1 }).start();
    }
    this.changed();
  }

  private feet({ x, y }: Vec2): Vec2 {
    return { x: x + this.grip.x, y: y + this.grip.y };
  }

  /** Sends the other unit back to its slot. */
  private resetDrag(): void {
    if (this.swapped?.nodeMecha) bring(this.swapped.nodeMecha, this.swapped.nodePos);
    this.swapped = null;
  }

  /** A figure above the field is as large as one that stands there. */
  private hover(figure: Node, worldPoint: Vec2): void {
    const point = this.nodes.marks.toLocal(worldPoint);
    const [near, far] = [1, 3].map((pos) => ({
      y: getHeroPosition(this.formation, TEAM, pos).y,
      scale: getHeroScale(pos),
    }));
    const depth = (point.y - near.y) / (far.y - near.y);
    figure.position = point;
    const scale = near.scale + (far.scale - near.scale) * depth;
    figure.$embattleHeroSpine.setScale(Math.min(near.scale, Math.max(far.scale, scale)));
    figure.zIndex = formationPosHelper.getZIndexByPosition(this.formation, point);
  }
}

function enlist({ id, idAlias }: EmbattleHeroInfo): void {
  Cur.addHeroEmbattleHeroIdMap(id);
  Cur.addHeroEmbattleIdAliasMap(idAlias);
}

/** Puts a figure onto the mark of a slot. */
function bring(figure: Node, mark: Node): void {
  figure.setParent(mark);
  figure.setPosition(0, 0);
  figure.$embattleHeroSpine.setScale(1);
  figure.zIndex = ON_SLOT;
}

function flyBack(figure: Node, { x, y }: Vec2): void {
  tween(figure)
    .to(SECONDS, { x, y, opacity: FADED })
    .call(() => figure.destroy())
    .start();
}
