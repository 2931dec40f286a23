/*
 * Shows what awakening a pilot would bring.
 */
import { Dialog, font, ItemIcon, MaxStars, RelicGains, Text } from '@kit';
import { remainsAwakenPreviewPrefab } from '@/fleet/relic/remainsAwakenPreviewPrefab';

/**
 * Icon, name and stars share x -250 to form a column, with the gains beside it.
 */
export default (
  <Dialog title="pilot_awakePreview" width={760} height={460} is={remainsAwakenPreviewPrefab}>
    <ItemIcon size={130} x={-250} y={40} />
    <Text name="_nickName" lan="" size={font.body} bold x={-250} y={-46} width={210} />
    <MaxStars size={22} x={-250} y={-80} />
    <RelicGains x={110} y={130} />
  </Dialog>
);
