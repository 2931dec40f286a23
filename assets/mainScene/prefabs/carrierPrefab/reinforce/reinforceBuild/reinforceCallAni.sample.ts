/*
 * Previews the call animation with the drawn robots, in full-screen mode.
 */
import { drawnRobots } from '../../../../../../tools/preview/drawn';
import { giving, sample } from '../../../../../../tools/preview/sample';

export default sample(giving(drawnRobots), { mode: 'TopFullScreen' });
