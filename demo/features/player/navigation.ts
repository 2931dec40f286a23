import { feature, table } from '../../feature';

/** From when on the navigation bar leads to the academy. */
export default feature({
  tables: {
    system_open: table(['id', 'condition', 'icon', 'text'], [[248, 'level=40', '', 'unlock_tip_level']]),
  },
});
