import { timers } from '../core/component';
import { engine } from '../core/engine';
import type { Node } from '../core/node';
import type { Vec2 } from '../core/values';
import { routeOf, TouchPoint, TouchType } from './event';
import { touchedNodes } from './hit';

declare module '../core/node' {
  interface Node {
    /** A tap on it costs something: whoever taps on and on, and has it come there, rests first, or has time to notice. */
    awaitsRest?: boolean;
  }
}

/** So many seconds lie between quick taps at most. */
const QUICK = 0.25;
/** So long it takes to see what has come under the finger: the third of three quick taps isn't meant for it either. */
const SEEN = 0.4;
/** The same for what `awaitsRest`. It can't wait for ever: whoever wants it taps on, too. */
const [STEADY, NOTICED] = [0.5, 1];
/** So far apart quick taps may lie: in layout units, on small screens in the page's pixels. */
const NEAR = 24;
const LONG_AGO = Number.NEGATIVE_INFINITY;

/** References are weak, to keep no closed screen in memory. */
interface Tap {
  /** What it has met, from the front: all but the last have let it through. */
  readonly met: readonly WeakRef<Node>[];
  readonly place: Vec2;
  readonly time: number;
  /** When that may have come there. */
  readonly came: number;
}

const NONE: Tap = { met: [], place: { x: 0, y: 0 }, time: LONG_AGO, came: LONG_AGO };

/**
 * Quick taps in one place, such as a double click, are meant for what lay there at the first of them. What has come
 * there since can be tapped once the player has seen it.
 */
export class QuickTaps {
  private last = NONE;
  /** What a tap was meant for last: it can be tapped on, whatever has kept the player from it meanwhile. */
  private chosen: WeakRef<Node> | undefined;
  /** Where that was. Whoever goes on elsewhere, be it too early, knows what he wants there. */
  private chosenAt = NONE.place;
  /** What takes no tap yet, however long the last one is ago. */
  private unseen = new WeakSet<Node>();

  /** Notes a tap that begins now; tells whether it is meant for what it meets. */
  begin(met: readonly Node[], place: Vec2, time: number): boolean {
    const { last } = this;
    const route = routeOf(met.at(-1)!);
    const came = route[0] === this.chosen?.deref() ? LONG_AGO : stays(last) ? last.came : last.time;
    const isWithin = (pause: number, sight: number): boolean => time - last.time < pause && time - came < sight;
    const isHasty = isNear(place, last.place) && isWithin(QUICK, SEEN);
    const goesOn = isNear(place, this.chosenAt) && isWithin(STEADY, NOTICED);
    const isMeant = !isHasty && !route.some((step) => this.unseen.has(step) || (goesOn && step.awaitsRest));
    // A dialog's ground and the screen that has players wait hear no taps.
    const isChoice = isMeant && route.some((step) => step.hasListener(TouchType.End, step.$BlockInput));
    if (isChoice) [this.chosen, this.chosenAt] = [new WeakRef(route[0]), place];
    this.last = { met: met.map((one) => new WeakRef(one)), place, time, came: isChoice ? LONG_AGO : came };
    return isMeant;
  }

  /** The node and all that lies in it stand for something that the taps haven't met. */
  renew(node: Node): void {
    const { last, chosen } = this;
    if (isIn(node, chosen)) this.chosen = undefined;
    if (isIn(node, last.met.at(-1))) this.last = { ...last, met: [] };
  }

  /** The same, but it is no tap's before it can have been seen. */
  holdBack(node: Node): void {
    this.renew(node);
    this.unseen.add(node);
    timers.schedule(node, () => this.unseen.delete(node), SEEN, 1);
  }

  /** The next tap is the first of its kind. */
  forget(): void {
    this.last = NONE;
    this.unseen = new WeakSet();
  }
}

function isIn(node: Node, met: WeakRef<Node> | undefined): boolean {
  const found = met?.deref();
  return found !== undefined && routeOf(found).includes(node);
}

const isNear = (a: Vec2, b: Vec2): boolean => Math.hypot(a.x - b.x, a.y - b.y) * TouchPoint.scale < NEAR;

/** Whether a tap there would still meet the same. */
function stays({ met, place }: Tap): boolean {
  const now = touchedNodes(engine.scene, place);
  return met.length > 0 && met.every((one) => one.deref() === now.next().value);
}
