import { ChipHead, Dialog, TextButton } from '@kit';
import { chipPreview } from '@/units/chips/chipPreview';

export default (
  <Dialog is={chipPreview} width={500} height={380} mask="_btn_close" closable={false}>
    <ChipHead y={40} />
    <TextButton name="_btnJumpPaths" lan="itemInfo_ways" width={200} height={50} y={-134} />
  </Dialog>
);
