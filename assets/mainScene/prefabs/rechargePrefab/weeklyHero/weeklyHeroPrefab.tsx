/*
 * Opens the shared weekly page with type 1, the packs for units.
 */
import { WeeklyPage } from './page';

export default <WeeklyPage type={1} />;
