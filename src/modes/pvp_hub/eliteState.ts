/** What the hub shows of the elite championship. */
export interface EliteState {
  /** Whether there is one on the player's server, and from which day on. */
  isOpen: boolean;
  openDay: number;
  /** Its next start today, if it hasn't begun. */
  startTime?: number;
  isRunning: boolean;
  isCross: boolean;
}

/** The championship answers for itself, beside its store: `eliteState.get = () => …`. */
export const eliteState = {
  get: (): EliteState => ({ isOpen: false, openDay: 0, isRunning: false, isCross: false }),
};
