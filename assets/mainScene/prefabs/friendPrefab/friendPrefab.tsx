/*
 * Builds the friends screen with five tabs on the left and one list that serves several of them. A
 * row holds the buttons of all kinds of lists at once, and the controls along the foot overlap in
 * the same way, so the component has to show just the set that belongs to the open tab. The empty
 * _help node covers the area of the list and has the size of the friendHelpPrefab panel.
 */
import { color, Frame, font, Head, HomeButton, Image, Input, List, Screen, Tab, Text, TextButton } from '@kit';
import { Button, part, ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { friendItem } from '@/social/friends/friendItem';
import { friendPrefab } from '@/social/friends/friendPrefab';

/**
 * Shared by the rows, the list and _help, so that all three cover the same columns of the screen.
 */
const WIDTH = 970;
/**
 * The position in this array decides the node's name: the first text goes to _toggle1, the fifth
 * to _toggle5. Reordering therefore changes which text a given toggle shows.
 */
const TABS = ['1_friend_2', '1_friend_7', '1_friend_6', '1_friend_5', '9_friendhelp_1'];

/**
 * Buttons of 104 stand at 92, 202, 312 and 422, so 6 stays free between them. Six nodes share the
 * slot at 422 and two share the one at 312, so a row may show only one per slot.
 */
const small = { size: font.small, width: 104, height: 44 };

/** The buttons of a row; each list shows its own. */
const Buttons = (
  <>
    <TextButton name="_btn_pk" lan="friend_fight" {...small} x={92} />
    <TextButton name="_btn_privateChat" lan="friend_talk" {...small} x={202} />
    <TextButton name="_btn_delect" lan="friend_remove" kind="danger" {...small} x={312} />
    <TextButton name="_btn_getRw" lan="friend_claim" kind="main" {...small} x={422} />
    <TextButton name="_btn_sendRw" lan="friend_give" {...small} x={422} />
    <Text name="_btn_noGetRw" lan="friend_given" size={font.small} tint={color.soft} x={422} width={104} />
    <TextButton name="_btn_sq_delect" lan="friend_refuse" {...small} x={312} />
    <TextButton name="_btn_sq_agree" lan="friend_accept" kind="main" {...small} x={422} />
    <TextButton name="_btn_add_agree" lan="friend_ask" kind="main" {...small} x={422} />
    <TextButton name="_btn_remove_list" lan="friend_unblock" {...small} x={422} />
  </>
);

/**
 * The texts end at x -30 and the first button begins at 92 - 52 = 40, so texts and buttons stay
 * apart. The last slot ends at 474, inside the row's edge at 485.
 */
const Row = (
  <Frame name="friendItem" look="row" width={WIDTH} height={92} is={friendItem}>
    <Head x={-430} scaleX={0.74} scaleY={0.74} />
    <Text name="_txt_name_lb" bold align="left" x={-378} y={18} width={190} />
    <Text name="_txt_level" size={font.small} tint={color.gold} align="left" x={-186} y={18} width={70} />
    <Text name="_txt_gameId" lan="" size={font.tiny} tint={color.soft} align="left" x={-378} y={-8} width={190} />
    <Text name="_txt_state_lb" lan="" size={font.tiny} tint={color.good} align="left" x={-378} y={-28} width={190} />
    <Image path="kit/iconPower" tint={color.gold} width={20} height={20} x={-176} y={-12} />
    <Text name="_txt_power_value" size={font.small} align="left" x={-160} y={-12} width={130} />
    {Buttons}
  </Frame>
);

/**
 * Stands at the foot, where it overlaps the number of friends: it runs from x -290 to 130, the
 * other text from -376 to -76. The two are meant for different moments and need switching.
 */
const Search = (
  <node name="_serchKuang1" width={420} height={50} x={-80} y={-296}>
    <Input name="_editbox" hint="friend_id" width={270} height={46} x={-70} />
    <TextButton name="_btn_serch2" lan="friend_search" size={font.small} width={120} height={46} x={140} />
  </node>
);

/**
 * The tabs sit 68 apart and are 60 high, from y 160 down to -112 inside their node. With the node
 * at y 80 that leaves a margin of 12 to the panel at the top and at the bottom. Buttons at the
 * foot overlap too: the one for all gifts covers 359 to 589, the pair for refusing and accepting
 * 210 to 588. _btn_onKeyRefresh is itself a button, with its face drawn in the left half and the
 * separate _btnAskAll in the right half.
 */
export default (
  <Screen title="1_friend_2" background="public/img/bg/deck" bar={<HomeButton />} is={friendPrefab}>
    <Frame look="panel" width={216} height={356} x={-520} y={104} />
    <node name="tabs" width={200} height={400} x={-520} y={80}>
      <ToggleGroup />
      {TABS.map((lan, i) => (
        <Tab name={`_toggle${i + 1}`} lan={lan} side size={font.body} width={196} height={60} y={160 - i * 68}>
          {part(Reminder)}
        </Tab>
      ))}
    </node>
    <Text name="_txt_title" lan="" size={font.head} bold align="left" x={-384} y={262} width={400} />
    <Text lan="friend_ownId" size={font.small} tint={color.soft} align="right" x={470} y={262} width={160} />
    <Text name="_txt_tip2" size={font.small} bold align="left" x={480} y={262} width={120} />
    <List name="_scrollview" width={WIDTH} height={500} space={100} x={104} y={-8} cell={Row} />
    <Text name="_img_noBag" lan="friend_nobody" tint={color.soft} x={104} width={500} />
    <node name="_help" width={WIDTH} height={560} x={104} y={-30} />
    <Text name="_txt_friNum_lb" lan="" tint={color.gold} align="left" x={-376} y={-296} width={300} />
    <TextButton name="_btn_onKeySS" lan="friend_allGifts" kind="main" width={230} x={474} y={-296} />
    <TextButton name="_btn_onKeyRefuse" lan="friend_refuseAll" width={180} x={300} y={-296} />
    <TextButton name="_btn_onKeyAgree" lan="friend_acceptAll" kind="main" width={180} x={498} y={-296} />
    <node name="_btn_onKeyRefresh" width={420} height={56} x={380} y={-296}>
      {part(Button)}
      <Frame look="buttonPlain" border={16} width={200} height={52} x={-104} />
      <Text name="_txt_onKey" lan="" size={font.small} x={-104} width={190} />
      <TextButton name="_btnAskAll" lan="friend_askAll" kind="main" size={font.small} width={200} height={52} x={110} />
    </node>
    {Search}
  </Screen>
);
