/** Something that goes on with every step of the logic until it is switched off. */
interface Step {
  enable: boolean;
  updateLogic(): void;
}

/** Steps through its entries; those that are switched off go at the end of the step. */
class StepList<T extends Step> {
  protected list: T[] = [];

  /** Entries that are added meanwhile are part of the same step. */
  updateLogic(): void {
    for (let i = 0; i < this.list.length; i++) if (this.list[i].enable) this.list[i].updateLogic();
    this.list = this.list.filter(({ enable }) => enable);
  }
}

/** A behaviour that takes several steps, of one unit. */
export abstract class BaseAction implements Step {
  enable = true;
  /** By these it can be stopped. */
  label = '';
  name = '';

  abstract updateLogic(): void;
}

/** What one unit is doing. */
export class ActionManager extends StepList<BaseAction> implements Step {
  enable = true;

  addAction(action: BaseAction): void {
    this.list.push(action);
  }

  stopAllAction(): void {
    this.list.length = 0;
  }

  /** Stops the newest action with that label. */
  stopAction(label: string): void {
    this.stopLast((action) => action.label === label);
  }

  stopActionByName(name: string): void {
    this.stopLast((action) => action.name === name);
  }

  private stopLast(matches: (action: BaseAction) => boolean): void {
    const action = this.list.findLast((one) => one.enable && matches(one));
    if (action) action.enable = false;
  }
}

/** What all units are doing. */
export class ActionMainManager extends StepList<ActionManager> {
  addActionManager(actions: ActionManager): void {
    this.list.push(actions);
  }

  release(): void {
    this.list.length = 0;
  }
}
