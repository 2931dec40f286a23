/** Whether somebody waits for a file. What is fetched ahead of its time may be waited for later. */
export class Need {
  static readonly now = new Need(true);
  /** For whoever fetches ahead. */
  static readonly later = (): Need => new Need(false);

  private readonly listeners: (() => void)[] = [];

  private constructor(private waits: boolean) {}

  get isUrgent(): boolean {
    return this.waits;
  }

  /** Somebody has come to wait. */
  hurry(): void {
    this.waits = true;
    for (const listener of this.listeners.splice(0)) listener();
  }

  /** Calls back once somebody waits. */
  whenUrgent(listener: () => void): void {
    if (this.waits) listener();
    else this.listeners.push(listener);
  }
}

interface Turn {
  readonly need: Need;
  begin(): void;
}

/** Milliseconds without a download until nobody seems to wait any more: screens ask for one file after the other. */
const LULL = 300;

const queue: Turn[] = [];
let most = Number.POSITIVE_INFINITY;
let running = 0;
let lull: ReturnType<typeof setTimeout> | null = null;

/** Most downloads at the same time; before it is called, the platform decides. */
export function limitDownloads(atOnce: number): void {
  most = atOnce;
}

/** What somebody waits for is fetched at once; the rest begins while nobody does, one after another. */
export async function inTurn<T>(need: Need, fetch: () => Promise<T>): Promise<T> {
  await new Promise<void>((begin) => {
    queue.push({ need, begin });
    need.whenUrgent(beginNext);
    beginNext();
  });
  try {
    return await fetch();
  } finally {
    running--;
    if (need.isUrgent) awaitLull();
    beginNext();
  }
}

/** Once nobody waits for a download. */
export const whenFree = (): Promise<void> => inTurn(Need.later(), async () => {});

function beginNext(): void {
  for (;;) {
    const turn = queue.find(({ need }) => need.isUrgent) ?? queue[0];
    if (!turn || !(turn.need.isUrgent ? running < most : running === 0 && !lull)) return;
    queue.splice(queue.indexOf(turn), 1);
    running++;
    turn.begin();
  }
}

function awaitLull(): void {
  if (lull) clearTimeout(lull);
  lull = setTimeout(() => {
    lull = null;
    beginNext();
  }, LULL);
}
