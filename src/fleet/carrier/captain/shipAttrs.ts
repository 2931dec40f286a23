/** The attributes of the ship that players compare, in their order. */
export const SHIP_ATTRS = ['hp_max', 'atk', 'def', 'speed'] as const;
