/*
 * Shows an item of the preview as a plain `Amount`.
 */
import { Amount } from '@kit';

export default <Amount />;
