/*
 * Reuses the card screen's `StarSuccess` with another title and class.
 */
import { varkonAwakeSuccPrefab } from '@/units/awake/varkonAwakeSuccPrefab';
import { StarSuccess } from '../CardDetails/cardProperty/card_star_success';

export default <StarSuccess title="varkonAwake_awakened" is={varkonAwakeSuccPrefab} />;
