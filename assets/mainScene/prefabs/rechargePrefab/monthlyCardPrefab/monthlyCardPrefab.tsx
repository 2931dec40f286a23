/*
 * Gives the two-tab page its monthly card labels and hands control to monthlyCardPrefab.
 */
import { monthlyCardPrefab } from '@/economy/privileges/monthlyCardPrefab';
import { TwoCardsPage } from './twoCards';

export default <TwoCardsPage tabs={['monthlyCard_1', 'monthlyCard_2']} is={monthlyCardPrefab} />;
