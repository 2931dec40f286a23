import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ id: 9701, idAlias: 'js_9701', num: 1, heroIdAlias: '', level: 1, star: 0 }));
