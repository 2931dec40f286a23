import { Refusal } from './feature';

/** For what others do after some seconds; what can't be done any more by then just doesn't happen. */
export function later(seconds: number, then: () => void): void {
  const timer = setTimeout(() => {
    try {
      then();
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
    }
  }, seconds * 1_000);
  timer.unref?.();
}
