import { pieceCom } from '@/player/bag/pieceCom';
import { UseAllPanel } from './itemUseBatch';

export default <UseAllPanel is={pieceCom} name="pieceCom" />;
