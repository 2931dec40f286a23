import { logger } from '@/core/Logger';
import { type Component, type Node, type NodeTouchEvent, TouchType } from '@/engine';

declare module '@/engine/input/event' {
  interface NodeTouchEvent {
    /** The component of which a button has heard this tap. */
    answeredBy?: Component;
  }
}

/** The kinds of handler that a method name may end in, with the touch phase that each one hears. */
const KINDS: Record<string, string> = {
  Start: TouchType.Start,
  Move: TouchType.Move,
  End: TouchType.End,
  Cancel: TouchType.Cancel,
  Long: TouchType.Long,
};

interface Handler {
  readonly method: string;
  readonly phase: string;
}
/** A class's touch handlers by the node part of their names; '' for the component's own node. */
type Handlers = ReadonlyMap<string, readonly Handler[]>;

const handlersByClass = new Map<unknown, Handlers>();

function handlersOf(component: Component): Handlers {
  const known = handlersByClass.get(component.constructor);
  if (known) return known;
  const found = new Map<string, Handler[]>();
  const seen = new Set<string>();
  for (let type = Object.getPrototypeOf(component); type !== Object.prototype; type = Object.getPrototypeOf(type)) {
    for (const method of Object.getOwnPropertyNames(type)) {
      const match = /^_on(.*)Touch(Start|Move|End|Cancel|Long)$/.exec(method);
      if (!match || seen.has(method)) continue;
      seen.add(method);
      const [, nodePart, kind] = match;
      found.set(nodePart, [...(found.get(nodePart) ?? []), { method, phase: KINDS[kind] }]);
    }
  }
  handlersByClass.set(component.constructor, found);
  return found;
}

/** "_btnL" → "BtnL" */
const nodePart = (name: string): string => name.charAt(1).toUpperCase() + name.slice(2);

function listen(component: Component, node: Node, handlers: readonly Handler[] | undefined): void {
  if (!handlers) return;
  for (const { method, phase } of handlers) {
    // Looked up at each touch, so that a handler may be replaced on the instance.
    const call = (event?: NodeTouchEvent) => {
      if (phase === TouchType.End && node !== component.node && event && !isMeant(event, component)) return;
      (component as unknown as Record<string, (...args: unknown[]) => void>)[method](node, event);
    };
    node.on(phase, call, component);
  }
}

/** A tap on a button that lies on another one is for the upper one only. */
function isMeant(event: NodeTouchEvent, component: Component): boolean {
  if (event.answeredBy === component) return false;
  event.answeredBy = component;
  event.afterwards(() => {
    event.answeredBy = undefined;
  });
  return true;
}

/** The widgets between a node and a component; what they bind is theirs. */
function widgetsBetween(node: Node, component: Component): Component[] {
  const found: Component[] = [];
  for (let at = node.parent; at && at !== component.node; at = at.parent) {
    const widget = at.getComponent('Diza');
    if (widget) found.push(widget);
  }
  return found;
}

const isInWidget = (node: Node, component: Component): boolean => widgetsBetween(node, component).length > 0;

/**
 * Finds the nodes below a component whose names begin with "_" and connects its touch handlers by name:
 * `_onBtnCloseTouchEnd(node, event)` hears taps on "_btnClose", `_onTouchEnd` those on the component's own node.
 * Of several nodes with one name the first is returned, but one of the component's own before any of the widgets
 * within it; the handlers hear them all, except those that a widget handles itself.
 */
export function bindComponent(component: Component, { debug = false } = {}): Record<string, Node> {
  const began = performance.now();
  const bound: Record<string, Node> = {};
  const handlers = handlersOf(component);
  const connect = (node: Node): void => {
    const name = nodePart(node.name);
    const heard = handlers.get(name);
    if (heard && !widgetsBetween(node, component).some((widget) => handlersOf(widget).has(name)))
      listen(component, node, heard);
  };
  const visit = (node: Node): void => {
    for (const child of node.children) {
      if (child.name.startsWith('_')) {
        const known = bound[child.name];
        if (!known || (isInWidget(known, component) && !isInWidget(child, component))) bound[child.name] = child;
        if (handlers.size > 0) connect(child);
      }
      visit(child);
    }
  };
  visit(component.node);
  listen(component, component.node, handlers.get(''));
  if (debug) logger.log('bindComponent', `bindComponent ${component.node.name} duration ${performance.now() - began}`);
  return bound;
}
