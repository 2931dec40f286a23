import type { NodeData } from '@/engine/prefab/data';
import { assemblyModel, assemblyStand } from './assembly';
import { mapModel } from './map';
import { mechaModel } from './mecha';
import { shipModel } from './ship';

/** Models by words of their path; what fits none is a unit. */
export function drawModel(path: string): string {
  const name = path.slice(path.lastIndexOf('/') + 1);
  if (/prefabsAssemble\//.test(path)) return assemblyModel(name);
  if (/map/i.test(name)) return mapModel(name);
  if (/ship/i.test(name)) return shipModel(name);
  return mechaModel(name);
}

/** Units, maps and ships that tables name by number come as prefabs that only show the model of the same path. */
export function modelPrefab(bundle: string, path: string): NodeData | null {
  if (/_2dpos_part/.test(path)) return assemblyStand(path.slice(path.lastIndexOf('/') + 1));
  if (/prefabsAssemble\//.test(path)) {
    const props = { path: `$${bundle}/${path}` };
    return { space: true, name: path.slice(path.lastIndexOf('/') + 1), components: [{ type: 'Model', props }] };
  }
  if (!/prefabsHero3d\/|battle3dMap\/|battle3dShip\//.test(path)) return null;
  const props = { path: `$${bundle}/${path}`, loop: true, animation: /map/i.test(path) ? '' : 'idle' };
  return { space: true, components: [{ type: 'Model', props }] };
}
