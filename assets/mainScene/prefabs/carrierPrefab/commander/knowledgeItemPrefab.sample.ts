/*
 * Previews a knowledge card with the list for type 0, read after the fetch.
 */
import { commanderHelper } from '@/fleet/commander/commanderHelper';
import { sample } from '../../../../../tools/preview/sample';
import { studied } from './studied';

export default sample((node) =>
  studied(node, () => node.$knowledgeItemPrefab.setData(commanderHelper.getKnowledgeListDataByType(0))),
);
