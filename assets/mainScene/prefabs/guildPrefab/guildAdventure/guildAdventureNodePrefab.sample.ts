/*
 * Opens the dialog on the first open place of the map.
 */
import { guildAdventureData } from '@/guild/adventure/guildAdventureData';
import { guildAdventureNodePrefab } from '@/guild/adventure/guildAdventureNodePrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const { mapData, stageInfo } = guildAdventureData.getMapData();
  // Needs loaded stage info and at least one open place.
  node.getComponent(guildAdventureNodePrefab)!.setData(mapData.find(({ isOpen }) => isOpen)!, stageInfo!);
});
