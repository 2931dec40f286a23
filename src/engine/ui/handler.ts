import type { Component } from '../core/component';
import type { Node } from '../core/node';

/** Calls the method that a prefab names, on the nearest component, here or above, that has it. */
export function callNamed(node: Node, method: string, ...args: unknown[]): void {
  if (!method) return;
  for (let step: Node | null = node; step; step = step.parent) {
    for (const part of step.components as readonly (Component & Record<string, unknown>)[]) {
      const found = part[method];
      if (typeof found !== 'function') continue;
      found.apply(part, args);
      return;
    }
  }
}
