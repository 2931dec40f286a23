/*
 * Builds the palace screen: records on the left, pages with a large picture in the middle, and the
 * shown member's facts, gifts and button on the right. The page view starts empty; `Page` is built
 * into a node and handed to `pvpDuelPalacePrefab` as the template `pfbPage`. `Record` goes to its
 * list as the cell.
 */
import {
  color,
  Frame,
  font,
  HomeButton,
  IconButton,
  Image,
  ItemList,
  List,
  Pages,
  Rich,
  Screen,
  Text,
  TextButton,
} from '@kit';
import { nodesOf, type Piece, part, Sprite } from '@/engine';
import {
  pvpDuelPalaceItemPrefab,
  pvpDuelPalaceNoticetPrefab,
  pvpDuelPalacePrefab,
} from '@/modes/duel/pvpDuelPalacePrefab';

/**
 * Used by both the template and the page view, so that one page fills the view exactly.
 */
const PAGE = { width: 480, height: 560 };
const ROW = { width: 340, height: 72 };

/**
 * The picture is 20 shorter than the page and has no image until code sets one.
 */
const Page = (
  <node name="pvpDuelPalaceItemPrefab" {...PAGE} is={pvpDuelPalaceItemPrefab}>
    <node name="_picture" width={480} height={540}>
      <Sprite />
    </node>
  </node>
);

/**
 * The text sits above the middle, at y = 8, to leave the lower right corner to the time.
 */
const Record = (
  <Frame name="pvpDuelPalaceNoticetPrefab" look="row" {...ROW} is={pvpDuelPalaceNoticetPrefab}>
    <Rich name="_labText" size={font.tiny} align="left" width={310} x={-156} y={8} />
    <Text name="_labTime" lan="" size={font.tiny} tint={color.soft} align="right" x={158} y={-24} width={120} />
  </Frame>
);

const Records: Piece = (
  <Frame width={370} height={560} x={-440} y={-36}>
    <Text lan="duel_records" bold y={250} width={330} />
    <List name="_scrollviewRecord" width={ROW.width} height={490} y={-20} space={ROW.height + 6} cell={Record} />
  </Frame>
);

/**
 * Named texts wait for the data of a member, the others keep their fixed captions. `_red` is a
 * child of the button, at its upper right corner, so it moves and hides with it.
 */
const Member: Piece = (
  <Frame width={330} height={560} x={450} y={-36}>
    <Text name="_labRank" lan="" size={font.head} bold tint={color.gold} y={242} width={290} />
    <Text name="_labName" size={font.head} bold y={204} width={290} />
    <Text name="_labCombat" lan="" tint={color.soft} y={168} width={290} />
    <Text lan="duel_popularity" size={font.small} tint={color.soft} align="right" x={-6} y={134} width={130} />
    <Text name="_labPopularity" bold align="left" x={8} y={134} width={120} />
    <Text lan="duel_canGive" size={font.small} tint={color.soft} y={76} width={290} />
    <ItemList name="_scrollview" columns={3} lines={1} size={84} y={10} />
    <Text name="_labCount" lan="" size={font.small} y={-130} width={290} />
    <TextButton name="_reverre" label="_labReverre" lan="" kind="main" width={220} height={64} y={-186}>
      <Image name="_red" path="kit/dot" width={22} height={22} x={104} y={26} />
    </TextButton>
  </Frame>
);

/**
 * Centred on x = 14 like the page view: the arrows at -212 and 240 are each 226 away from it. If
 * the view moves, these three have to move along.
 */
const Turn: Piece = (
  <>
    <IconButton name="_btnLeft" icon="iconBack" width={48} height={48} x={-212} />
    <IconButton name="_btnRight" icon="iconNext" width={48} height={48} x={240} />
    <Text name="_labPage" size={font.small} tint={color.soft} x={14} y={-330} width={100} />
  </>
);

/**
 * `_nodeMember` holds everything except `_labNone`, so one switch hides the whole view when there
 * is nobody to show. `Turn` comes after the pages because its arrows overlap their edges.
 */
export default (
  <Screen title="duel_palace" bar={<HomeButton />} is={part(pvpDuelPalacePrefab, { pfbPage: nodesOf(Page)[0] })}>
    <node name="_nodeMember" width={1280} height={720}>
      <Pages name="_pageview" {...PAGE} x={14} y={-36} pages={[]} />
      {Records}
      {Member}
      {Turn}
    </node>
    <Text name="_labNone" lan="duel_noPalace" tint={color.soft} width={600} />
  </Screen>
);
