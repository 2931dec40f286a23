/*
 * Opens the card for the sample podium's first player.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ userId: 930_001 }));
