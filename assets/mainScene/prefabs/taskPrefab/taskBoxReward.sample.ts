/*
 * Sample input for the box reward dialog, with taskId 191.
 */
import { giving } from '../../../../tools/preview/sample';

export default { give: giving({ taskId: 191 }) };
