import { feature, table } from '../../feature';

/** The entries of the quick menu. */
export default feature({
  tables: {
    jump: table(
      ['id', 'unlock_id', 'prefabPath', 'parentType'],
      [[13, 0, 'mainScene/prefabs/spacePortPrefab/spacePortPrefab', 'TopFullScreen']],
    ),
  },
});
