import { feature, table } from '../../feature';

/** Where the quick menu leads to the space port. */
export default feature({
  tables: {
    jump: table(
      ['id', 'unlock_id', 'prefabPath', 'parentType'],
      [[13, 0, 'mainScene/prefabs/spacePortPrefab/spacePortPrefab', 'TopFullScreen']],
    ),
  },
});
