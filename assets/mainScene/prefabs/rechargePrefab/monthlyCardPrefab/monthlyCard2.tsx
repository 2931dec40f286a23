/*
 * Binds the shared card layout to monthlyCard2, with card 2 and list 4.
 */
import { monthlyCard2 } from '@/economy/privileges/monthlyCard2';
import { Card } from './card';

export default <Card card={2} list={4} is={monthlyCard2} />;
