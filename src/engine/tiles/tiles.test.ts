/*
 * Loads small maps from data in memory and checks where their tiles are placed, in both
 * orientations, and that taking the map away removes the layers.
 */
import { expect, it } from 'vitest';
import { assets, Node, provideFiles, TiledMap, TileMapAsset, type TileMapData } from '@/engine';

const load = (path: string, change: Partial<TileMapData>): Promise<TileMapAsset> => {
  // With firstgid 1, the ids 0 and 1 become the numbers 1 for grass and 2 for the tower.
  const data: TileMapData = {
    orientation: 'orthogonal',
    width: 2,
    height: 2,
    tilewidth: 100,
    tileheight: 50,
    layers: [
      { name: 'ground', data: [1, 1, 0, 2] },
      { name: 'mark', data: [0, 2, 0, 0] },
    ],
    tilesets: [{ firstgid: 1, tiles: ['grass.png', 'tower.png'].map((image, id) => ({ id, image })) }],
    ...change,
  };
  provideFiles({
    json: async () => data,
    // The height of 80 is given just for a picture in the folder of the map, so it also proves how
    // the path was resolved.
    picture: async (url) => ({ width: 100, height: url.endsWith('/maps/tower.png') ? 80 : 50, source: null }),
  });
  return assets.load(TileMapAsset, path);
};

it.each([
  ['orthogonal', { width: 200, height: 100 }, ['50,50', '150,50', '150,0']],
  ['isometric', { width: 200, height: 100 }, ['100,50', '150,25', '100,0']],
] as const)('lays %s tiles from the top, each layer below a node of its name', async (orientation, size, feet) => {
  const map = new Node().addComponent(TiledMap);
  map.map = await load(`maps/${orientation}`, { orientation });
  expect(map.node).toMatchObject(size);
  const [ground, mark] = map.node.children;
  // Three tiles for four cells, as the third cell of the ground holds 0.
  expect(ground.children.map(({ x, y }) => `${x},${y}`)).toEqual(feet);
  expect([ground.name, mark.name, mark.children[0].height]).toEqual(['ground', 'mark', 80]);
  map.map = null;
  expect(map.node.children).toEqual([]);
});
