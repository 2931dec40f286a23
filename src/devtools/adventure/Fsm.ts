type Condition = (argument: unknown) => unknown;

/** A state with what happens when a machine comes into it, stays and leaves. */
export class StateInfo {
  readonly transitionList: TransitionInfo[] = [];
  onEnter?: (previous: number, argument: unknown) => void;
  onUpdate?: () => void;
  onExit?: (next: number) => void;

  constructor(readonly identifier: number) {}

  AddOnEnter(enter: NonNullable<StateInfo['onEnter']>): this {
    this.onEnter = enter;
    return this;
  }

  AddOnUpdate(update: () => void): this {
    this.onUpdate = update;
    return this;
  }

  AddOnExit(exit: NonNullable<StateInfo['onExit']>): this {
    this.onExit = exit;
    return this;
  }
}

export class TransitionInfo {
  condition: Condition = () => {
    throw new Error(`no condition leads from ${this.selfState.identifier} to ${this.dstState.identifier}`);
  };
  /** Tried with every tick. */
  isAutoDetect = false;

  constructor(
    readonly selfState: StateInfo,
    readonly dstState: StateInfo,
  ) {}

  SetTransition(condition: Condition, isAutoDetect = false): this {
    this.condition = condition;
    this.isAutoDetect = isAutoDetect;
    return this;
  }
}

type Quest = readonly [transition: TransitionInfo, argument: unknown];

/** Before the machine is started. */
const NOWHERE = -1;

/**
 * A machine of states, for figures that decide anew with every step of their logic:
 *
 *     fsm.configStateInfo(Idle).AddOnUpdate(() => this.lookAround());
 *     fsm.configTransitionInfo(Idle, Move).SetTransition(() => this.sees(somebody), true);
 *     fsm.start(Idle);
 *     …
 *     fsm.tick(true);
 */
export class Fsm {
  private readonly stateList: StateInfo[] = [];
  private currentState: StateInfo | null = null;
  private transitionQuest: Quest | null = null;
  /** What was asked for during a tick, which it works off at its end. */
  private readonly nestedTransitionQueue: Quest[] = [];
  private nestedLock = false;

  /** The state of that name; there is one from now on. */
  configStateInfo(identifier: number): StateInfo {
    const known = this.stateList.find((state) => state.identifier === identifier);
    if (known) return known;
    const state = new StateInfo(identifier);
    this.stateList.push(state);
    return state;
  }

  configTransitionInfo(from: number, to: number): TransitionInfo {
    const [source, destination] = [this.configStateInfo(from), this.configStateInfo(to)];
    const known = source.transitionList.find(({ dstState }) => dstState === destination);
    if (known) return known;
    const transition = new TransitionInfo(source, destination);
    source.transitionList.push(transition);
    return transition;
  }

  start(identifier: number): boolean {
    const state = this.stateList.find((one) => one.identifier === identifier);
    if (!state) return false;
    this.currentState = state;
    state.onEnter?.(NOWHERE, null);
    return true;
  }

  getCurrentStateIdentifier(): number {
    return this.currentState?.identifier ?? NOWHERE;
  }

  /** Goes on to a state if there is a way, at once or with the next tick. Callbacks of the machine can't do it at once. */
  transition(to: number, argument: unknown = null, isImmediate = true): void {
    const way = this.currentState?.transitionList.find(({ dstState }) => dstState.identifier === to);
    if (!way) return;
    this.request([way, argument]);
    if (isImmediate) this.tick(false);
  }

  /** One step; only with `updates` the state itself goes on. */
  tick(updates: boolean): void {
    if (this.nestedLock) throw new Error('Does not support nested update fsm!');
    this.nestedLock = true;
    try {
      this.move();
      if (updates) this.currentState?.onUpdate?.();
    } finally {
      this.nestedLock = false;
    }
    const next = this.nestedTransitionQueue.shift();
    if (!next) return;
    this.transitionQuest = next;
    this.tick(false);
  }

  private request(quest: Quest): void {
    if (this.nestedLock) this.nestedTransitionQueue.push(quest);
    else this.transitionQuest = quest;
  }

  /** Takes the way that was asked for; without one all ways that open by themselves are tried after the update. */
  private move(): void {
    const quest = this.transitionQuest;
    if (!quest) {
      for (const way of this.currentState?.transitionList ?? []) if (way.isAutoDetect) this.request([way, null]);
      return;
    }
    this.transitionQuest = null;
    const [{ condition, selfState, dstState }, argument] = quest;
    if (!condition(argument)) return;
    selfState.onExit?.(dstState.identifier);
    dstState.onEnter?.(selfState.identifier, argument);
    this.currentState = dstState;
  }
}
