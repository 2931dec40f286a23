/**
 * Everything by which the player develops units: the requests, what they take, and whether they are worth a hint.
 *
 *     if (cardHelper.isEnableHeroLevelUp(idAlias)) cardHelper.heroUpLevel(idAlias, 1, () => this.redraw());
 */
export * as cardHelper from '@/units/growth';
