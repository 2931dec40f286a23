/*
 * Previews the piece panel with item 3003, looked up in the property data.
 */
import { itemPiece } from '@/bag/itemPiece';
import { Invoke } from '@/core/services';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemPiece)!.setData(Invoke.propertyData.getDataByIdAlias(3003)));
