import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.$skillPrefab.setData({ heroID: 23401, index: 1, hero_level: 120, hero_star: 9, showName: true }),
);
