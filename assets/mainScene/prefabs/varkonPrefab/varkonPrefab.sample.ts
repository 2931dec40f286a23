import { sample } from '../../../../tools/preview/sample';
import { become } from '../../../../tools/preview/units';

/** A unit for which there is everything to do, so that all buttons stand there. */
export default sample(() => {}, { mode: 'TopFullScreen', settle: 1, prepare: () => become('h_1', { star: 11 }) });
