/*
 * Puts pieceCom on the shared question dialog, with the texts pieceCom_title and pieceCom_text.
 */
import { pieceCom } from '@/bag/pieceCom';
import { UseAllPanel } from './itemUseBatch';

export default <UseAllPanel is={pieceCom} name="pieceCom" />;
