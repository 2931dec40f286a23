/*
 * Puts itemUseSelect on the shared UsePanel, with its default text keys.
 */
import { itemUseSelect } from '@/bag/itemUseSelect';
import { UsePanel } from './itemUse';

export default <UsePanel is={itemUseSelect} />;
