import { Dialog, Frame, font, Image, List, Text } from '@kit';
import { setLanguage } from '@/ui/overlays/setLanguage';
import { setLanguageItem } from '@/ui/overlays/setLanguageItem';

const Row = (
  <Frame look="row" width={420} height={72} is={setLanguageItem}>
    <Text name="_labLanName" size={font.head} align="left" width={300} x={-180} />
    <Image name="_imgCur" path="kit/iconCheck" width={36} height={36} x={170} />
  </Frame>
);

export default (
  <Dialog title="语言 / Language" width={520} height={320} is={setLanguage}>
    <List name="_list" width={420} height={170} y={-30} space={84} cell={Row} />
  </Dialog>
);
