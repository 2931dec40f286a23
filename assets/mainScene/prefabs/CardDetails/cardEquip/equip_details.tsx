/*
 * Builds the pop-up about a worn piece: head with stars and level, attribute pairs, blessing
 * skills, suit skills and a row of buttons. Most sections come from the shared parts, and the root
 * component works on them by node name. The box takes its height from `TALL`, which the
 * component's module exports, so layout and code use one number.
 */
import { Backdrop, color, Fill, Frame, font, Line, Row, Text, TextButton } from '@kit';
import { BlockInput } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { PaidOnce } from '@/ui/screens/PaidOnce';
import { equip_details, TALL } from '@/units/gear/promote/equip_details';
import { AttrPairs, BlessSkillRow, ItemHead, RefineStars, SuitList } from './parts';

/**
 * Spread into all three buttons; with two gaps of 18 they take 516 of the box's 620.
 */
const button = { width: 160, height: 54 };

/**
 * The box has a `BlockInput` of its own besides the backdrop's, so a touch on the window stops
 * there instead of passing to the backdrop behind. `_labHint` stands at the height of `_bless3`,
 * so the two must not show together. The skill rows are 66 high and 72 apart, which leaves 6
 * between them.
 */
export default (
  <node width={1280} height={720} is={equip_details}>
    <Fill />
    <PaidOnce />
    <Backdrop name="_img_mask">
      <BlockInput />
    </Backdrop>
    <Frame name="_box" look="window" width={620} height={TALL}>
      <BlockInput />
      <node name="_content">
        <ItemHead y={262}>
          <node name="_stars" x={-94} y={-16}>
            <RefineStars />
          </node>
          <Frame
            name="_strong"
            look="plate"
            border={8}
            tint={{ ...color.deep, a: 215 }}
            width={56}
            height={28}
            x={244}
            y={32}
          >
            <Text name="_labStrong" size={font.small} bold tint={color.gold} width={52} height={26} />
          </Frame>
        </ItemHead>
        <AttrPairs y={174} />
        <node name="_secondInfo" y={-60}>
          <Text lan="equipPromote_skills" size={font.small} tint={color.soft} align="left" x={-276} y={154} />
          <Line width={552} y={138} />
          <node name="_bgProperty" />
          <node name="_bless3" y={98}>
            <BlessSkillRow icon="_blessIcon3" title="_blessName3" text="_blessText3" />
          </node>
          <node name="_bless4" y={26}>
            <BlessSkillRow icon="_blessIcon4" title="_blessName4" text="_blessText4" />
          </node>
          <Text name="_labHint" lan="" size={font.small} tint={color.accent} y={98} />
          <SuitList y={-96} />
        </node>
        <node name="_btnnode" y={-288}>
          <Row gap={18}>
            <TextButton name="_btn_unwear" is={Reminder} lan="varkon_takeOff" {...button} />
            <TextButton name="_btn_wear" is={Reminder} lan="equipPromote_change" {...button} />
            <TextButton name="_btn_up" is={Reminder} label="_labUp" lan="" kind="main" {...button} />
          </Row>
        </node>
      </node>
    </Frame>
  </node>
);
