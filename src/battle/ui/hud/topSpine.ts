import { after } from '@/battle/play/pace';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { Node, type NodeData, Prefab, type SkeletonEvent, Sprite } from '@/engine';
import '../effects/battleSpine';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.battleTopSpine]: [request: TopSpine];
  }
}

/** An animation that fills the screen. */
export interface TopSpine {
  path: string;
  animName: string;
  loop?: boolean;
  /** Mirrored, for the right side. */
  filpX?: boolean;
  uiFloor?: string;
  cbEnd?: (() => void) | null;
}

const BACKGROUND = { width: 1600, height: 720 };
const FRAMES_PER_SECOND = 30;

type Floors = Record<string, Node | undefined>;

/** Plays it on the layer of its floor, which shows as long as anything plays there; `spine` is a `battleSpine`. */
export function playTopSpine(floors: Floors, spine: NodeData, request: TopSpine): void {
  const { path, animName, loop = false, filpX = false, uiFloor = 'ui_top', cbEnd } = request;
  const layer = floors[uiFloor];
  if (!layer) {
    logger.error('battle3dUI', 'onEventPlayTopSpine root is null.');
    cbEnd?.();
    return;
  }
  layer.scaleX = filpX ? -1 : 1;
  layer.active = true;
  const node = Invoke.Loader.instantiatePrefab(Prefab.within(spine), layer);
  const ended = (): void => {
    node.destroy();
    layer.active = layer.children.some(({ $battleSpine }) => $battleSpine);
    // Also if the animation forgets to.
    Invoke.Event.emit(Event.battle_play_skill);
    cbEnd?.();
  };
  node.$battleSpine.setData({ spinePath: path });
  node.$battleSpine.playAnimation(animName, loop, (_entry, event) => answer(layer, event), ended);
}

function answer(layer: Node, { name, stringValue }: SkeletonEvent): void {
  if (name === 'BeiJing') showBackground(layer, stringValue);
  else if (name === 'stop_skill') Invoke.Event.emit(Event.battle_stop_skill);
  else if (name === 'play_skill') Invoke.Event.emit(Event.battle_play_skill);
}

/** Such as "space2,60": a picture behind everything on the layer, for so many frames of the battle's time. */
function showBackground(layer: Node, value: string): void {
  const [picture, frames] = value.split(',');
  if (frames === undefined) return;
  const node = new Node('background');
  const sprite = node.addComponent(Sprite);
  Object.assign(node, BACKGROUND);
  layer.addChild(node);
  node.siblingIndex = 0;
  Invoke.Loader.loadSpriteFrame(`$bundleBattle/bg/${picture}`, sprite);
  after(node, Number(frames) / FRAMES_PER_SECOND, () => node.destroy());
}
