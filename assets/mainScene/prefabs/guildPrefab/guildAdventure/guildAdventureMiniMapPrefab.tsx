/*
 * A dialog around an empty square node that the component fills with the map.
 */
import { Dialog } from '@kit';
import { guildAdventureMiniMapPrefab } from '@/guild/adventure/guildAdventureMiniMapPrefab';

export default (
  <Dialog title="adventure_map" width={620} height={620} is={guildAdventureMiniMapPrefab}>
    <node name="_map" width={500} height={500} y={-34} />
  </Dialog>
);
