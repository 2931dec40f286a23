/** App events by which the player's stores ask others to reckon anew; the later one builds on the earlier one. */
export enum PlayerEvent {
  /** Something that the carrier's attributes build on has changed. */
  carrierBonus = 'player_carrier_bonus',
  /** The same for the attributes of all units. */
  unitBonus = 'player_unit_bonus',
}
