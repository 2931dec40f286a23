/*
 * Uses the shared `UsePanel` with the texts for a choice.
 */
import { itemFragmentUseSelect } from '@/bag/itemFragmentUseSelect';
import { UsePanel } from './itemUse';

export default <UsePanel is={itemFragmentUseSelect} gives="itemPiece_choice" use="itemPiece_make" />;
