import { itemUseSelect } from '@/player/bag/itemUseSelect';
import { UsePanel } from './itemUse';

export default <UsePanel is={itemUseSelect} gives="itemInfo_choice" />;
