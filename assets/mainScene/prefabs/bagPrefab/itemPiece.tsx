/*
 * Uses the shared `UsePanel` with the texts for a piece.
 */
import { itemPiece } from '@/bag/itemPiece';
import { UsePanel } from './itemUse';

export default <UsePanel is={itemPiece} gives="itemPiece_gives" use="itemPiece_make" />;
