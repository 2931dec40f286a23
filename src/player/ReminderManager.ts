import { attempt } from '@/net/attempt';
import { onLoginStart } from '@/net/loginSteps';

type Register = () => void;

/**
 * Has all features register their red dots anew at the start of every login. Each adds itself, beside its counters:
 *
 *     ReminderManager.getInstance().add(() => Invoke.syncData.registerReminder());
 *
 * A counter that can stand for the whole run needs no more than `ReminderProxy.registerCommand` beside its store.
 */
export class ReminderManager {
  private static instance: ReminderManager | undefined;
  private readonly features: Register[] = [];

  static getInstance(): ReminderManager {
    ReminderManager.instance ??= new ReminderManager();
    return ReminderManager.instance;
  }

  add(register: Register): void {
    this.features.push(register);
  }

  registerReminder(): void {
    for (const register of this.features) attempt('ReminderManager', register);
  }
}

onLoginStart(() => ReminderManager.getInstance().registerReminder());
