import type { Node } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';

const SECONDS = 0.4;
/** What each label has come to. */
const counters = new WeakMap<Node, { value: number }>();

/** Lets a label run from the whole number that it shows to another one; `isAtOnce` shows that at once. */
export function countTo(label: Node, value: number, isAtOnce = false): void {
  const counter = counters.get(label) ?? { value };
  counters.set(label, counter);
  stopTweens(counter);
  const show = (): void => {
    if (label.isValid) label.$Label.string = `${Math.floor(counter.value)}`;
  };
  if (isAtOnce || counter.value === value) {
    counter.value = value;
    show();
  } else tween(counter).to(SECONDS, { value }, { onUpdate: show }).start();
}
