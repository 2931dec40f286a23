import type { Node } from '@/engine';

/** The length of a hook's line. It has one aim at a time: the next one takes over where the line is now. */
export class HookLine {
  /** Units a second, changeable on the way. */
  speed = 0;
  private aim: { length: number; reached(): void } | null = null;

  /** The hook hangs at the end of the line. */
  constructor(
    private readonly line: Node,
    private readonly hook: Node,
    readonly restLength: number,
  ) {
    this.length = restLength;
  }

  get length(): number {
    return this.line.width;
  }

  private set length(length: number) {
    this.line.width = length;
    this.hook.x = length;
  }

  moveTo(length: number, speed: number, reached: () => void): void {
    this.speed = speed;
    this.aim = { length, reached };
  }

  step(seconds: number): void {
    if (!this.aim) return;
    const { length, reached } = this.aim;
    const left = length - this.length;
    const way = this.speed * seconds;
    if (way < Math.abs(left)) {
      this.length += Math.sign(left) * way;
      return;
    }
    this.length = length;
    this.aim = null;
    reached();
  }
}
