/*
 * Draws one jigsaw piece: its id leads to a table row, which gives the size and the image path.
 * The node needs its transform and sprite before setData runs, an order that create keeps. The
 * connect flash animates `tint` and copies its level to the node's colour.
 */
import { Invoke } from '@/core/services';
import { Component, component, Node, Sprite, UITransform } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { debrisOf, puzzleCfgMgr } from './puzzleCfgMgr';

declare module '@/engine/core/node' {
  interface Node {
    readonly $puzzleDebris: puzzleDebris;
  }
}

export const PICTURES = 'mainScene/img/activity/puzzle/group';
const BRIGHT = 255;
const DIM = 160;
const FLASH = 0.2;

/** One piece of a jigsaw. */
@component('puzzleDebris')
export class puzzleDebris extends Component {
  id = 0;
  private readonly tint = { level: BRIGHT };

  /** A node with a piece on it. */
  static create(id: number): Node {
    const node = new Node();
    node.attach(UITransform);
    node.addComponent(Sprite);
    node.addComponent(puzzleDebris).setData(id);
    return node;
  }

  setData(id: number): void {
    if (id === this.id) return;
    this.id = id;
    const { group, line, list } = debrisOf(id);
    const { width, height } = puzzleCfgMgr.getDebrisSize(group);
    this.node.transform!.setSize(width, height);
    Invoke.Loader.loadSpriteFrame(`${PICTURES}${group}/${line}_${list}`, this.node.$Sprite);
  }

  /** Shows that it has found its neighbour. */
  playConnectAnim(): void {
    // A flash cut short goes on from its current level, say 200, down to 160 and back to 255.
    stopTweens(this.tint);
    const onUpdate = (): void => {
      const { level } = this.tint;
      this.node.color = { r: level, g: level, b: level, a: 255 };
    };
    tween(this.tint).to(FLASH, { level: DIM }, { onUpdate }).to(FLASH, { level: BRIGHT }, { onUpdate }).start();
  }

  onDestroy(): void {
    // The tween runs on `tint`, not on the node, and could otherwise go on colouring a destroyed
    // one.
    stopTweens(this.tint);
  }
}
