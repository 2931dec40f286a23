import { attempt } from './attempt';

/*
 * What features add to a login, each beside its own code, in the order of the run:
 *
 *     onLoginStart(() => ReminderManager.getInstance().registerReminder());
 *     onLogin('GUILD', 2, (done) => guildHelper.getMyGuildMsg({}, done));    // the player waits for it, up to 5 s
 *     onLoginEnd(() => UnlockManager.getInstance().init());                   // before any screen hears of the login
 *     afterLogin(6, () => buildHelper.getMsg());                              // in the sixth 300 ms from then on
 *     afterLogin(7, (isBack) => isBack || greet());                           // but not after a lost connection
 */

type Act = () => void;
/** `isBack` says that the player was in the game already. */
type Fetch = (isBack: boolean) => void;

export interface LoginStep {
  /** Announced when the step begins, and with "_SUCC" when the login goes on. */
  name: string;
  order: number;
  /** `done` comes with any answer. Without one it runs again later. */
  run(done: Act): void;
}

const starts: Act[] = [];
const steps: LoginStep[] = [];
const ends: Act[] = [];
const fetches: Fetch[][] = [];

export const onLoginStart = (act: Act): void => void starts.push(act);
export const onLoginEnd = (act: Act): void => void ends.push(act);

export function onLogin(name: string, order: number, run: LoginStep['run']): void {
  steps.push({ name, order, run });
  steps.sort((a, b) => a.order - b.order);
}

export function afterLogin(slot: number, fetch: Fetch): void {
  fetches[slot] = [...(fetches[slot] ?? []), fetch];
}

export const loginSteps: readonly LoginStep[] = steps;
export const startLogin = (): void => runAll(starts);
export const endLogin = (): void => runAll(ends);

/** Starts the fetches of one slot; false after the last. */
export function fetchSlot(slot: number, isBack: boolean): boolean {
  runAll((fetches[slot] ?? []).map((fetch) => () => fetch(isBack)));
  return slot + 1 < fetches.length;
}

function runAll(acts: readonly Act[]): void {
  for (const act of acts) attempt('login', act);
}
