import { clamp } from 'es-toolkit';
import { Invoke } from '@/core/services';
import {
  component,
  instantiate,
  Node,
  type NodeData,
  Sprite,
  TiledMap,
  type TileMapAsset,
  type Vec2,
  view,
} from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { agentCfgManger } from '@/mainline/adventure/agentCfgManger';
import { Diza } from '@/ui/screens/Diza';
import { agentManager } from './agentManager';
import type { LiveObject } from './LiveObject';

/** The background comes in parts, row by row. */
const PART = 512;
const [COLUMNS, ROWS] = [6, 4];
const SIZE = { width: COLUMNS * PART, height: ROWS * PART };
const TICK = 0.1;
const CAMERA = 1;

/** The adventure on a map of cells: a team follows its leader, finds ways around walls and fights cell by cell. */
@component('adventureMap')
export class adventureMap extends Diza {
  pfbAgent: NodeData | null = null;
  /** The map of tiles whose marked cells are walls; open land without one. */
  tileMap = '';
  private readonly manager = new agentManager((isHero, id) => this.create(isHero, id));

  start(): void {
    this.loadMap(() => {
      this.schedule(() => this.manager.updateLogic(), TICK);
      this.schedule(this.follow, CAMERA);
    });
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }

  private create(isHero: boolean, id: number): LiveObject {
    const { _rootAgent, _rootAtkEffect } = this.$ui;
    const node = instantiate(this.pfbAgent!);
    _rootAgent.addChild(node);
    node.$LiveObject.init(this.manager, _rootAtkEffect, isHero, id);
    return node.$LiveObject;
  }

  // ---- The map

  /** Calls back once everything is there, or is known to be missing. */
  private loadMap(loaded: () => void): void {
    let missing = COLUMNS * ROWS + 1;
    const ready = (): void => {
      if (--missing === 0 && this.isValid) loaded();
    };
    const map = agentCfgManger.getMapPartPathByChapterId(0);
    for (let i = 0; i < COLUMNS * ROWS; i++) {
      const part = new Node(`part${i}`);
      this.$ui._rootMap.addChild(part);
      part.setPosition(
        ((i % COLUMNS) + 0.5) * PART - SIZE.width / 2,
        SIZE.height / 2 - (Math.floor(i / COLUMNS) + 0.5) * PART,
        0,
      );
      const sprite = part.addComponent(Sprite);
      sprite.sizeMode = 'picture';
      Invoke.Loader.loadSpriteFrame(`${map}_part${i + 1}`, sprite, ready, ready);
    }
    this.loadTileMap(ready);
  }

  private loadTileMap(ready: () => void): void {
    if (!this.tileMap) {
      ready();
      return;
    }
    const tiles = this.$ui._rootTileMap.addComponent(TiledMap);
    const loaded = (): void => {
      tiles.node.getChildByName('mark')!.active = false;
      this.manager.resetMap((tiles.map as TileMapAsset).data);
      ready();
    };
    Invoke.Loader.loadTileMap(this.tileMap, tiles, loaded, ready);
  }

  // ---- What is seen

  private follow(): void {
    const leader = this.manager.getLeader();
    if (leader) this.moveToTarget(leader.node);
  }

  /** Brings a place to the middle of the window, as far as the map reaches. */
  private moveToTarget({ x, y }: Vec2): void {
    const { _content } = this.$ui;
    const [right, top] = [(SIZE.width - view.width) / 2, (SIZE.height - view.height) / 2];
    stopTweens(_content);
    tween(_content)
      .to(CAMERA, { x: clamp(-x, -right, right), y: clamp(-y, -top, top) })
      .start();
  }
}
