/*
 * Binds the shared card layout to monthlyCard1, with card 1 and list 2.
 */
import { monthlyCard1 } from '@/economy/privileges/monthlyCard1';
import { Card } from './card';

export default <Card card={1} list={2} is={monthlyCard1} />;
