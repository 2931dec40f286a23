/*
 * Reuses the two-tab page of the monthly cards with privilege labels, driven by
 * privilegeMainPrefab.
 */
import { privilegeMainPrefab } from '@/economy/privileges/privilegeMainPrefab';
import { TwoCardsPage } from './monthlyCardPrefab/twoCards';

export default <TwoCardsPage tabs={['privilege_list', 'privilege_grand']} is={privilegeMainPrefab} />;
