import { debounce as debounced } from 'es-toolkit';
import { logger } from '@/core/Logger';
import { type Node, touchInput } from '@/engine';
import type { Mortal } from '@/engine/core/emitter';

// biome-ignore lint/suspicious/noExplicitAny: decorators take methods of every signature
type Method = (...args: any[]) => any;
type MethodDecorator<T extends Method> = (type: object, name: string, method: TypedPropertyDescriptor<T>) => void;

/**
 * The method does nothing once its component or the component's node is destroyed, so that timers, replies and
 * events may call it without asking whether the screen is still open:
 *
 *     @isComponentValid()
 *     updateUI() { … }
 */
export function isComponentValid(): MethodDecorator<Method> {
  return (type, name, descriptor) => {
    const method = descriptor?.value;
    if (typeof method !== 'function') {
      logger.error(type, `isComponentValid: ${name} is no method`);
      return;
    }
    descriptor.value = function (this: Mortal & { node?: Mortal | null }, ...args) {
      if (this.isValid && this.node?.isValid) return method.apply(this, args);
    };
    // Dialogs are drawn anew by an `updateUI` that takes nothing.
    Object.defineProperty(descriptor.value, 'length', { value: method.length });
  };
}

/**
 * For buttons whose next tap takes back what this one does: it counts only once the player can have seen that, or a double
 * click would change nothing.
 *
 *     @holdsBack()
 *     _onBtnSwapTouchEnd() { … }
 */
export function holdsBack(): MethodDecorator<Method> {
  return (_type, _name, descriptor) => {
    const method = descriptor.value!;
    descriptor.value = function (this: unknown, button?: Node, ...args) {
      if (button) touchInput.holdBack(button);
      return method.call(this, button, ...args);
    };
  };
}

/** Runs the method `wait` ms after the last call of a burst; all instances of the class share the burst. */
export function debounce(wait: number, options?: Parameters<typeof debounced>[2]): MethodDecorator<Method> {
  return (_type, _name, descriptor) => {
    descriptor.value = debounced(descriptor.value!, wait, options);
  };
}

/** Calls less than `ms` after the last accepted one, on any instance of the class, return null without running. */
export function throttle(ms: number): MethodDecorator<Method> {
  return (_type, _name, descriptor) => {
    const method = descriptor.value!;
    let last = Number.NEGATIVE_INFINITY;
    descriptor.value = function (this: unknown, ...args) {
      const now = performance.now();
      // A clock that has been set back holds nothing up.
      if (Math.abs(now - last) < ms) return null;
      last = now;
      return method.apply(this, args);
    };
  };
}
