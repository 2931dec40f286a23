import { Component, component, engine, type Node, type Vec2, view } from '@/engine';

@component('StandOver')
class StandOver extends Component {
  static readonly once = true;
  target!: Node;
  away!: Vec2;

  onEnable(): void {
    // What it speaks of has moved only by the next frame.
    engine.events.on('resized', () => engine.nextFrame(this.place), this);
  }

  onDisable(): void {
    engine.events.removeAll(this);
  }

  readonly place = (): void => {
    const { node, target, away } = this;
    if (!this.isValid || !target.isValid) return;
    const { x, y } = node.parent!.toLocal(target.worldPosition);
    node.setPosition(Math.min(x + away.x, (view.width - node.width) / 2), y + away.y);
  };
}

/**
 * Puts a bubble over what it speaks of, this far from its middle, but not beyond the right edge of the window. It
 * stays there when the window changes its size.
 *
 *     standOver(bubble, box, { x: 0, y: 100 });
 */
export function standOver(bubble: Node, target: Node, away: Vec2): void {
  const keeper = bubble.getComponent(StandOver) ?? bubble.addComponent(StandOver);
  Object.assign(keeper, { target, away });
  keeper.place();
}
