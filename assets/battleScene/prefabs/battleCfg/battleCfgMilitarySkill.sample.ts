import { lineUpSample } from '../../../../tools/preview/lineUp';

export default lineUpSample();
