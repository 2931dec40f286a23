import { masterDriver } from '../../../../tools/preview/drivers';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ id: 7001 }), { prepare: masterDriver });
