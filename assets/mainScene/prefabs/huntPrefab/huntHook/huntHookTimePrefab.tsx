/*
 * Lays out the dialog for rewards gathered while idle, with the time and the items. It is not
 * closable, so its ways on are the cancel and receive buttons.
 */
import { color, Dialog, font, ItemList, Row, Text, TextButton } from '@kit';
import { huntHookTimePrefab } from '@/modes/challenge/hunt/huntHookTimePrefab';

export default (
  <Dialog title="hunt_btnHook" width={660} height={420} closable={false} is={huntHookTimePrefab}>
    <Text lan="hunt_idleTip" size={font.small} tint={color.soft} y={116} width={580} />
    <Text name="_time" lan="" size={font.title} bold tint={color.gold} y={70} width={580} />
    <ItemList lines={1} y={-20} />
    <Row gap={32} y={-146}>
      <TextButton name="_btnCancel" lan="hunt_cancel" width={200} />
      <TextButton name="_btnReceive" kind="main" lan="hunt_receive" width={200} />
    </Row>
  </Dialog>
);
