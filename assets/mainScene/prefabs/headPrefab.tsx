/*
 * Turns the kit's Head into a prefab named headPrefab.
 */
import { Head } from '@kit';

export default <Head name="headPrefab" />;
