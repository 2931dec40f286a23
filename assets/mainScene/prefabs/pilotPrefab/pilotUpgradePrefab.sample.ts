import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ id: 7001, idAlias: 'dr_7001', heroIdAlias: 'h_1' }));
