/*
 * Holds the star conditions without any frame, under the name `_currenStar`.
 */
import { StarConditions } from '@kit';
import { pveSTEndPrefab } from '@/modes/pve/hub/pveSTEndPrefab';

export default (
  <node width={420} height={102} is={pveSTEndPrefab}>
    <StarConditions name="_currenStar" />
  </node>
);
