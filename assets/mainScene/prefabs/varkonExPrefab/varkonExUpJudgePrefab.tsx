/*
 * Lists what raising an extra skill requires, with a line of text above the items and a button to
 * confirm below them.
 */
import { Dialog, font, ItemList, Text, TextButton } from '@kit';
import { varkonExUpJudgePrefab } from '@/units/ex/varkonExUpJudgePrefab';

export default (
  <Dialog title="varkonEx_need" width={680} height={460} is={varkonExUpJudgePrefab}>
    <Text name="_txt_need" lan="" size={font.body} y={122} width={620} />
    <ItemList y={10} columns={6} />
    <TextButton name="_btnOk" lan="3_common2" kind="main" width={200} y={-172} />
  </Dialog>
);
