/*
 * Previews the rules dialog with one name and text key passed in as its data.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ name: 'treasure_rules', key: 'fb_ownboss_rules' }));
