import { logger } from '@/core/Logger';

/** Runs one feature's part of a common flow; its failure is logged and doesn't stop the others. */
export function attempt(what: string, act: () => void): void {
  try {
    act();
  } catch (error) {
    logger.error(what, error);
  }
}
