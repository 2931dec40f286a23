/** App events of the player's data. */
export enum PlayerEvent {
  /** All stores have taken over what has changed; carries it, by the keys of the player's record or bag. */
  changed = 'player_changed',
  /**
   * The player has come back after a lost connection, or an answer came too late or not at all: what has changed is known
   * by now. Carries when the player asked for what was done, though its answer got lost.
   */
  missed = 'player_missed',
  /** Another day has begun, and what it brings has come. */
  dayTurned = 'player_dayTurned',
}
