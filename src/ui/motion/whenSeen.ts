import { Component, component } from '@/engine';

/** Ends what is shown on its node when the player leaves. */
@component('Showing')
class Showing extends Component {
  private readonly open = new Set<() => void>();

  add(then: () => void): () => void {
    const end = (): void => {
      if (this.open.delete(end)) then();
    };
    this.open.add(end);
    return end;
  }

  onDisable(): void {
    for (const end of [...this.open]) end();
  }
}

/**
 * For what follows an animation and must not be lost: it runs once, at the end, or as soon as the player
 * has left.
 *
 *     playOnce(this.$ui._spine, path, 'skill0', whenSeen(this, () => getItems.show({ getItemList })));
 */
export function whenSeen({ node }: Component, then: () => void): () => void {
  if (node.isValid && node.activeInHierarchy)
    return (node.getComponent(Showing) ?? node.addComponent(Showing)).add(then);
  then();
  return () => {};
}
