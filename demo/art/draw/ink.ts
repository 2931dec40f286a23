import { type Tone, tone } from './plate';
import { glow, linear } from './svg';

/** Hands out materials and lights for one picture and collects the definitions they need. */
export class Ink {
  defs = '';
  private made = new Map<string, Tone>();
  private count = 0;

  tone(color: string): Tone {
    let made = this.made.get(color);
    if (!made) {
      made = tone(`p${this.count++}`, color);
      this.made.set(color, made);
      this.defs += made.defs;
    }
    return made;
  }

  /** A fill that fades from its middle to nothing. */
  glow(color: string, strength = 1): string {
    const id = `g${this.count++}`;
    this.defs += glow(id, color, strength);
    return `url(#${id})`;
  }

  /** A fill that runs down (or along `to`) through the colours. */
  blend(
    colors: readonly (readonly [at: number, color: string, opacity?: number])[],
    to?: readonly [number, number],
  ): string {
    const id = `b${this.count++}`;
    this.defs += linear(id, colors, to);
    return `url(#${id})`;
  }
}
