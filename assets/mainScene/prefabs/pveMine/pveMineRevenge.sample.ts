/*
 * Previews the revenge dialog against one of the demo players.
 */
import { OTHERS } from '@demo/others';
import { sample } from '../../../../tools/preview/sample';

/**
 * The fourth player from the end; a list of fewer than four would throw here.
 */
export default sample((node) => node.$pveMineRevenge.setRevengeUserId(OTHERS.at(-4)!.userId));
