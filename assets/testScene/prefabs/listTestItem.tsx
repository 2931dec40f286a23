/*
 * The small labelled cell that the list tests share.
 */
import { Frame, Text } from '@kit';
import { listTestItem } from '@/devtools/testScene/listTestItem';

export default (
  <Frame look="row" width={110} height={70} is={listTestItem}>
    <Text name="_label" />
  </Frame>
);
