import { feature, table } from '../../feature';

/** What the areas of the game are called where the player goes from one to another. */
export default feature({
  tables: {
    system_open: table(['id', 'condition', 'icon', 'text'], [[248, 'level=40', '', 'unlock_tip_level']]),
  },
});
