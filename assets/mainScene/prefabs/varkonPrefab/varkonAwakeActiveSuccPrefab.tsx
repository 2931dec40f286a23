/*
 * Result popup with a single attribute line, `_attr`, for `varkonAwakeActiveSuccPrefab` to fill.
 */
import { AttrLine, Result } from '@kit';
import { varkonAwakeActiveSuccPrefab } from '@/units/awake/varkonAwakeActiveSuccPrefab';

export default (
  <Result title="6_varkon_10096" height={160} is={varkonAwakeActiveSuccPrefab}>
    <AttrLine name="_attr" width={480} height={48} grows />
  </Result>
);
