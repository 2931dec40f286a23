import { clamp, sample } from 'es-toolkit';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component, instantiate, type Node, type NodeData, NodePool, type Vec2, view } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import type { ChapterRow, IdleRow } from '../core/mainLineTables';
import { nextChapterHelper } from '../core/nextChapterHelper';
import './adventureMapSpine';
import { type adventureSpine, adventureSpineEnum, MOVE_SPEED } from './adventureSpine';
import { agentCfgManger } from './agentCfgManger';
import { getPosArr, SPACING } from './formation';

const { HERO, MONSTER } = adventureSpineEnum;
const TICK = 0.1;
const CAMERA_TICK = 1;
/** How near figures come to strike. */
const REACH = SPACING;
/** Around the place of a group of monsters. */
const FIELD = { width: 150, height: 90 };

const distance = (a: Vec2, b: Vec2): number => Math.hypot(a.x - b.x, a.y - b.y);

/**
 * The units of the present chapter march over its map and beat one group of monsters after another, without an end. Each
 * time the scene is seen again it begins anew; while it is covered or closed there is nothing of it.
 */
@component('adventureBattle')
export class adventureBattle extends Diza {
  /** The prefabs of the figures and of what else moves on the map. */
  pfbAgent: NodeData | null = null;
  pfbMapSpine: NodeData | null = null;

  private chapter: ChapterRow | null = null;
  private waves: readonly IdleRow[] = [];
  private wave = 0;
  private heroes: adventureSpine[] = [];
  private monsters: adventureSpine[] = [];
  private readonly targets = new Map<adventureSpine, adventureSpine>();
  private readonly pools = new Map<string, NodePool>();
  isFighting = false;
  /** Another one with each entry: what was begun before ends without effect. */
  private visit = 0;

  start(): void {
    this.enterMap();
    this.schedule(this.updateBattle, TICK);
    this.schedule(this.updateMapPos, CAMERA_TICK);
  }

  onEnable(): void {
    if (this.isStarted) this.enterMap();
  }

  onDisable(): void {
    this.closeBattle();
  }

  // ---- The map

  private enterMap(): void {
    this.closeBattle();
    const { visit } = this;
    let missing = 3;
    const ready = (): void => {
      if (visit !== this.visit || --missing > 0) return;
      // At once there; later it follows.
      stopTweens(this.$ui._root);
      this.$ui._root.position = this.getMapPos();
      this.startBattle();
    };
    const chapter = this.getChapter();
    const map = agentCfgManger.getMapPartPathByChapterId(chapter);
    Invoke.Loader.loadSpriteFrame(map, this.$ui._imgMap.$Sprite, ready, ready);
    this.chapter = Invoke.Config.getRowInfo('principal_renown_chapter', 'chapter', chapter, true);
    if (!this.chapter) {
      logger.error(this, `there is no chapter ${chapter}`);
      return;
    }
    for (const [spineName, ...position] of this.chapter.map_spine || []) {
      this.add(this.pfbMapSpine!).$adventureMapSpine.setData({ spineName, position });
    }
    this.waves = Invoke.Config.getRowInfos('principal_renown_idle', 'idle_map', this.chapter.idle_map);
    this.wave = Math.floor(Math.random() * this.waves.length);
    const row = this.getCurRow();
    if (!row) return;
    this.addMonsters(row, ready);
    this.addHeros(row, ready);
  }

  /** The old one stays until the player has gone over to the next. */
  private getChapter(): number {
    const [chapter] = Invoke.PrincipalLineMgr.GetCurChapterLev();
    return Math.max(1, nextChapterHelper.isNeedSwitchChapter() ? chapter - 1 : chapter);
  }

  private closeBattle(): void {
    this.visit++;
    this.isFighting = false;
    this.$ui._content.destroyAllChildren();
    this.heroes = [];
    this.monsters = [];
    this.targets.clear();
    for (const pool of this.pools.values()) pool.clear();
  }

  private getCurRow(): IdleRow | undefined {
    return this.waves[this.wave];
  }

  private add(prefab: NodeData): Node {
    const node = instantiate(prefab);
    this.$ui._content.addChild(node);
    return node;
  }

  // ---- Figures

  private addHeros({ refresh_hero: [x, y] }: IdleRow, loaded: () => void): void {
    const names = this.chapter!.idle_hero || [];
    const places = getPosArr({ x, y }, names.length);
    this.addAgents(HERO, names, (i) => places[i], this.heroes, loaded);
  }

  private addMonsters({ refresh_monster: [x, y] }: IdleRow, loaded: () => void): void {
    const near = (middle: number, size: number) => middle + Math.floor(Math.random() * size) - size / 2;
    const place = () => ({ x: near(x, FIELD.width), y: near(y, FIELD.height) });
    this.addAgents(MONSTER, this.chapter!.idle_monster || [], place, this.monsters, loaded);
  }

  /** They join as their pictures come; `loaded` is called with the last one. */
  private addAgents(
    type: adventureSpineEnum,
    names: readonly string[],
    placeOf: (i: number) => Vec2,
    group: adventureSpine[],
    loaded: () => void,
  ): void {
    const { visit } = this;
    const cbLoadSucc = (agent: adventureSpine): void => {
      if (visit !== this.visit) return;
      group.push(agent);
      if (group.length === names.length) loaded();
    };
    for (const [i, spineName] of names.entries()) {
      const agent = this.createAgent(type, spineName);
      agent.setData({ type, spineName, position: placeOf(i), cbLoadSucc });
    }
  }

  private createAgent(type: adventureSpineEnum, spineName: string): adventureSpine {
    const used = type === MONSTER ? this.pools.get(spineName)?.get() : null;
    if (!used) return this.add(this.pfbAgent!).$adventureSpine;
    this.$ui._content.addChild(used);
    return used.$adventureSpine;
  }

  /** Keeps a beaten monster for the next group that has one of its kind. */
  private putMonster(monster: adventureSpine): void {
    const { spineName } = monster.getData()!;
    const pool = this.pools.get(spineName) ?? new NodePool();
    this.pools.set(spineName, pool);
    pool.put(monster.node);
    this.monsters.splice(this.monsters.indexOf(monster), 1);
  }

  // ---- The fight

  private startBattle(): void {
    this.isFighting = true;
  }

  /** Everybody goes for somebody, and strikes at whoever is within reach. */
  private updateBattle(): void {
    if (!this.isFighting) return;
    const { heroes, monsters } = this;
    if (heroes.length === 0 || monsters.length === 0) {
      this.isFighting = false;
      this.goNext();
      return;
    }
    const { visit } = this;
    for (const monster of monsters) {
      this.approach(monster, heroes, (hero) =>
        monster.playHit(hero, () => {
          if (visit === this.visit) this.putMonster(monster);
        }),
      );
    }
    for (const hero of heroes) this.approach(hero, monsters, (monster) => hero.playAtk(monster));
  }

  private approach(agent: adventureSpine, others: readonly adventureSpine[], strike: (place: Vec2) => void): void {
    const near = others.find(({ node }) => distance(node, agent.node) <= REACH);
    if (near) {
      strike(near.node);
      return;
    }
    const known = this.targets.get(agent);
    const target = known && others.includes(known) ? known : sample(others);
    this.targets.set(agent, target);
    agent.toDest(target.node);
  }

  /** The next monsters appear; the units gather, march towards them and fight again. */
  private goNext(): void {
    const beaten = this.getCurRow();
    if (!beaten || this.heroes.length === 0) return;
    this.wave = (this.wave + 1) % this.waves.length;
    const [, , x, y] = beaten.refresh_hero;
    this.addMonsters(this.getCurRow()!, () =>
      this.march(this.heroes[0].node, () => this.march({ x, y }, () => this.startBattle())),
    );
  }

  private march(place: Vec2, arrived: () => void): void {
    const { heroes, visit } = this;
    let missing = heroes.length;
    for (const [i, { x, y }] of getPosArr(place, heroes.length).entries()) {
      heroes[i].toDest({ x, y }, () => {
        if (--missing === 0 && visit === this.visit) arrived();
      });
    }
  }

  // ---- What is seen

  /** Where the first unit is in the middle of the window, as far as the map reaches. */
  private getMapPos(): Vec2 {
    const { _root, _imgMap } = this.$ui;
    const [first] = this.heroes;
    const [right, top] = [(_imgMap.width - view.width) / 2, (_imgMap.height - view.height) / 2];
    return first ? { x: clamp(-first.node.x, -right, right), y: clamp(-first.node.y, -top, top) } : _root.position;
  }

  private updateMapPos(): void {
    const { _root } = this.$ui;
    const { x, y } = this.getMapPos();
    stopTweens(_root);
    tween(_root)
      .to(distance({ x, y }, _root) / MOVE_SPEED, { x, y })
      .start();
  }

  /** Who stands further down is drawn over the others. */
  lateUpdate(): void {
    const { children } = this.$ui._content;
    if (children.every(({ y }, i) => i === 0 || y <= children[i - 1].y)) return;
    for (const [i, node] of [...children].sort((a, b) => b.y - a.y).entries()) node.siblingIndex = i;
  }
}
