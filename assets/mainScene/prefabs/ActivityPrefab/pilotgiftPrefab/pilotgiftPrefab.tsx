/*
 * Lays out the fund as a horizontal list of milestones crossed by two bands, free above and bought
 * below. The bands belong to the page and the rewards to the columns, so both take their heights
 * from the same constants. A translucent cover with a lock lies over the bought band, and the
 * purchase controls stand at the bottom.
 */
import { ActivityPage, color, Frame, font, Image, List, Text, TextButton, TickedItem } from '@kit';
import { pilotgiftItem } from '@/activities/open_server/fund/pilotgiftItem';
import { pilotgiftPrefab } from '@/activities/open_server/fund/pilotgiftPrefab';

const COLUMN = { width: 123, height: 400 };
/**
 * Height of a band. The two band centres are 174 apart, which leaves a gap of 12.
 */
const LINE = 162;
/** Where the lines stand in a column. */
const [FREE, BOUGHT] = [84, -90];
/**
 * Six columns, 738 in all, are visible at once; the rest scroll.
 */
const WIDTH = COLUMN.width * 6;

/**
 * One reward with its claim button. line ends up in the node names, as in _item1 and _btnGet1, and
 * y is the line's place in the column. The content reaches from y + 62 down to y - 72, inside a
 * band of 81 each way.
 */
const side = (line: 1 | 2, y: number) => (
  <>
    <TickedItem name={`_item${line}`} size={84} y={y + 20} />
    <TextButton
      name={`_btnGet${line}`}
      lan="activity_claim"
      kind="main"
      size={font.small}
      width={104}
      height={40}
      y={y - 52}
    />
  </>
);

const milestone = (
  <node name="pilotgiftItem" {...COLUMN} is={pilotgiftItem}>
    <Text name="_level" lan="" size={font.small} bold tint={color.gold} y={184} width={112} />
    {side(1, FREE)}
    {side(2, BOUGHT)}
  </node>
);

/**
 * The list is raised by 36, so the bands and the cover add 36 to FREE and BOUGHT to match the
 * rewards. _cover follows the list to be drawn over it; it starts at the same left edge, -273, and
 * ends 12 further right.
 */
export default (
  <ActivityPage title="" text="pilotgift_text" time="_level" is={pilotgiftPrefab}>
    {[FREE, BOUGHT].map((y, i) => (
      <Frame look="row" tint={i ? color.gold : color.white} width={956} height={LINE} y={y + 36}>
        <Text lan={i ? 'pilotgift_bought' : 'pilotgift_free'} size={font.body} bold align="left" x={-458} width={190} />
      </Frame>
    ))}
    <List
      name="_scrollview"
      horizontal
      width={WIDTH}
      height={COLUMN.height}
      x={96}
      y={36}
      space={COLUMN.width}
      cell={milestone}
    />
    <Frame
      name="_cover"
      look="row"
      tint={{ ...color.deep, a: 190 }}
      width={WIDTH + 12}
      height={LINE}
      x={102}
      y={BOUGHT + 36}
    >
      <Image path="kit/iconLock" width={56} height={56} />
    </Frame>
    <Image path="$bundleRes/public/itemIcon/diamond" width={56} height={56} x={-120} y={-214} />
    <Text name="_zs" size={font.title} bold tint={color.gold} align="left" x={-82} y={-214} width={170} />
    <TextButton name="_btnBuy" label="_price" lan="" kind="main" width={230} height={62} x={230} y={-214} />
    <Text name="_bought" lan="weekCard_bought" size={font.head} bold tint={color.good} x={230} y={-214} width={230} />
  </ActivityPage>
);
