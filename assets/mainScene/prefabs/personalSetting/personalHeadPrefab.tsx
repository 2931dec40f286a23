/*
 * Lays out the screen where players choose their looks: tabs at the left, the choices in the
 * middle, and a preview with the save button at the right. The five tabs share three lists, one
 * for small pictures, one for portraits and one for titles with their bonuses, and each list has
 * its own kind of cell. All three cells mark the choice with the same _select frame.
 */
import { color, Frame, font, Head, HomeButton, Image, List, Screen, Tab, Text, TextButton } from '@kit';
import { i18nSprite } from '@/core/i18nSprite';
import { part, Sprite, ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { personalHalfItem, personalHeadItem, personalHonorItem } from '@/social/profile/personalHeadItem';
import { personalHeadPrefab } from '@/social/profile/personalHeadPrefab';

/**
 * The order counts: the position gives the node its name, _toggle1 to _toggle5, and the entry
 * gives the caption key, such as looks_bust. Reordering changes which number belongs to which tab.
 */
const TABS = ['bust', 'mainPage', 'flag', 'headFrame', 'title'];

/**
 * A title is a picture rather than text, and i18nSprite sits beside the Sprite on the same node.
 * It serves both the row in the list and the preview.
 */
const Title = ({ name = '_title', x = 0, y = 0 }) => (
  <node name={name} width={200} height={50} x={x} y={y}>
    <Sprite />
    {part(i18nSprite)}
  </node>
);

/**
 * Takes its size from the cell, since the three cells differ in shape but need the mark under the
 * same name.
 */
const Selected = ({ width, height }: { width: number; height: number }) => (
  <Frame name="_select" look="select" tint={color.accent} width={width} height={height} />
);

/**
 * A square cell; _select comes after _frame and is 8 larger, so the mark stays visible around it.
 */
const Picture = (
  <node name="personalHeadItem" width={116} height={116} is={personalHeadItem}>
    <node name="_icon" width={96} height={96}>
      <Sprite />
    </node>
    <Frame name="_frame" look="select" tint={color.line} width={108} height={108} />
    <Selected width={116} height={116} />
    <Text name="_time" lan="" size={font.tiny} bold outline={color.deep} y={-42} />
  </node>
);

/**
 * The lock lies over the portrait and beneath the selection mark. At a height of 200 and a spacing
 * of 214, rows keep 14 between them.
 */
const Portrait = (
  <Frame name="personalHalfItem" look="row" width={150} height={200} is={personalHalfItem}>
    <node name="_icon" width={140} height={180}>
      <Sprite />
    </node>
    <Image name="_lock" path="kit/iconLock" width={44} height={44} />
    <Selected width={150} height={200} />
  </Frame>
);

/**
 * A full-width row for one title. The three bonus texts start at x -110, 8 and 126; each is 114
 * wide, so 4 stays free between them and the last ends at 240, short of the lock at 282. A fourth
 * bonus would run into the lock and the edge of the row.
 */
const Honour = (
  <Frame name="personalHonorItem" look="row" width={700} height={120} is={personalHonorItem}>
    <Title x={-230} y={16} />
    <Text name="_labName" lan="" size={font.small} x={-230} y={-34} width={220} />
    <Text name="_labDesc" lan="" size={font.small} tint={color.soft} align="left" x={-110} y={38} width={330} />
    {[0, 1, 2].map((i) => (
      <Text
        name={`_bonus${i}`}
        lan=""
        size={font.small}
        tint={color.good}
        align="left"
        x={-110 + i * 118}
        y={6}
        width={114}
      />
    ))}
    <Text name="_range" lan="" size={font.tiny} tint={color.soft} align="left" x={-110} y={-30} width={200} />
    <Text name="_time" lan="" size={font.tiny} tint={color.gold} align="right" x={330} y={-38} width={160} />
    <Text name="_worn" lan="looks_worn" size={font.small} tint={color.good} align="right" x={330} y={38} width={90} />
    <Text name="_new" lan="looks_new" size={font.small} bold tint={color.bad} align="left" x={-340} y={44} width={60} />
    <Image name="_lock" path="kit/iconLock" width={36} height={36} x={300} />
    <Selected width={700} height={120} />
  </Frame>
);

/**
 * The three lists lie in exactly the same place, so one at a time should be visible. Inside the
 * frame of 750 by 560 this leaves 20 at the sides and 30 above and below.
 */
const room = { width: 710, height: 500, x: 0, y: -20 };

/**
 * The panel behind the tabs grows with TABS while its top stays at y 278. With five tabs it is 76
 * + 68 * 4 = 348 high, centred at 240 - 34 * 4 = 104, and so ends at -70. The last tab lies at 80
 * + 160 - 4 * 68 = -32 and ends at -62, which keeps a margin of 8, the same as at the top.
 */
export default (
  <Screen title="profile_look" background="public/img/bg/deck" bar={<HomeButton />} is={personalHeadPrefab}>
    <Frame look="panel" width={216} height={76 + 68 * (TABS.length - 1)} x={-500} y={240 - 34 * (TABS.length - 1)} />
    <node name="tabs" width={200} height={400} x={-500} y={80}>
      <ToggleGroup />
      {TABS.map((name, i) => (
        <Tab
          name={`_toggle${i + 1}`}
          lan={`looks_${name}`}
          side
          size={font.body}
          width={196}
          height={60}
          y={160 - i * 68}
        >
          {part(Reminder)}
        </Tab>
      ))}
    </node>
    <Frame width={750} height={560} y={-20} />
    <List name="_pictures" {...room} columns={5} space={136} cell={Picture} />
    <List name="_portraits" {...room} columns={4} space={214} cell={Portrait} />
    <List name="_honours" {...room} space={130} cell={Honour} />
    <Frame name="preview" width={240} height={560} x={508} y={-20}>
      <node name="_bust" width={200} height={200} y={168}>
        <Sprite />
      </node>
      <Head y={6} scaleX={0.8} scaleY={0.8} />
      <Title y={-90} />
      <Text name="_labName" lan="" bold y={-136} width={220} />
      <Text name="_labDesc" lan="" size={font.small} tint={color.soft} y={-172} width={220} />
      <TextButton name="_btnSave" lan="profile_save" kind="main" width={200} y={-236} />
    </Frame>
  </Screen>
);
