import { Condition } from './teamPanel';

export default <Condition />;
