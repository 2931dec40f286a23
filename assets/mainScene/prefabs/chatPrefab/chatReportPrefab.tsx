/*
 * Lays out a dialog with a list of chat lines to tick, six reason boxes below and a report button;
 * chatReportPrefab runs it.
 */
import { CheckBox, Dialog, Frame, font, List, Rich, Text, TextButton } from '@kit';
import { chatReportListItem, chatReportPrefab } from '@/social/chat/chatReportPrefab';

const WIDTH = 640;

/**
 * The 50-high rows sit in a list with a space of 58, which leaves 8 between them.
 */
const Line = (
  <Frame name="chatReportListItem" look="row" width={WIDTH} height={50} is={chatReportListItem}>
    <CheckBox name="_toggle" lan="" x={-290} />
    <Rich name="_text" size={font.small} align="left" x={-262} width={560} />
  </Frame>
);

/**
 * The boxes fill two rows of three: i = 5 gives x = -30 and y = -164.
 */
export default (
  <Dialog width={720} height={620} is={chatReportPrefab}>
    <Text name="_labTitle" lan="" size={font.head} bold y={266} width={500} />
    <List name="_scrollview" width={WIDTH} height={280} space={58} y={88} cell={Line} />
    <Text lan="chat_reportReasons" size={font.small} y={-76} width={400} />
    {[1, 2, 3, 4, 5, 6].map((i) => (
      <CheckBox
        name={`_toggle${i}`}
        lan={`chat_reason${i}`}
        x={-240 + ((i - 1) % 3) * 210}
        y={-116 - Math.floor((i - 1) / 3) * 48}
      />
    ))}
    <TextButton name="_btnSure" lan="chat_report" kind="main" width={220} y={-252} />
  </Dialog>
);
