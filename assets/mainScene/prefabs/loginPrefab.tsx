/*
 * Builds the login screen at 1280 by 720. Key art and logo lie at the back, then the server, the
 * login buttons, the agreement and the loading steps go down the middle. A column of icon buttons
 * hangs at the top right, and a panel for test accounts stands at the left. The parts that depend
 * on state overlap or start inactive, and `loginPrefab` on the root is the component that works
 * with them.
 */
import {
  Background,
  color,
  Fill,
  Frame,
  font,
  IconButton,
  Image,
  Input,
  LoadingBar,
  Tag,
  Text,
  TextButton,
} from '@kit';
import { loginPrefab } from '@/app/login/loginPrefab';
import { BlockInput, Button, Layout, type NodeProps, part, ref, Toggle, Widget } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';

/**
 * The panel is anchored at its left edge and is 232 wide, so x 116 is its middle; a field of 200
 * leaves 16 on either side.
 */
const field = { width: 200, height: 44, x: 116, size: font.small };
/**
 * The three load tags share this spot and start inactive, so no load is claimed before one is
 * switched on.
 */
const tag = { x: -152, width: 74, active: false };

/**
 * The whole frame is the button that leads to the servers, not just the arrow. A tag spans -189 to
 * -115 and the name -115 to 115, so widening either makes them overlap.
 */
const Server = () => (
  <Frame name="_recommendServer" look="row" width={400} height={52} y={-124}>
    {[part(Button), part(ButtonScaler)]}
    <Tag name="_imgServerTagFull" lan="3_login18" tint={color.bad} {...tag} />
    <Tag name="_imgServerTagFluent" lan="3_login17" tint={color.good} {...tag} />
    <Tag name="_imgServerTagMaintain" lan="3_login19" tint={color.soft} {...tag} />
    <Text name="_labServerName" bold width={230} />
    <Image path="kit/iconDown" width={22} height={22} x={172} />
  </Frame>
);

/**
 * A line height of 44 equals the height of the toggle beside the links, more than the small text
 * itself needs.
 */
const link = { size: font.small, tint: color.accent, outline: color.deep, lineHeight: 44 };

/**
 * The first caption lies inside the toggle node together with the box, so it belongs to the area
 * that toggles. The two policy links are siblings of that node, so a touch on them does not flip
 * the check mark.
 */
const Agreement = () => (
  <node y={-248} height={40}>
    <Layout spacingX={8} />
    <node name="_toggleAgree" height={44}>
      <Layout spacingX={8} />
      <Toggle checkMark={ref('_toggleAgree_on')} />
      <node width={44} height={44}>
        <Image path="kit/box" width={36} height={36} />
        <Image name="_toggleAgree_on" path="kit/iconCheck" width={26} height={26} />
      </node>
      <Text lan="3_login12" size={font.small} outline={color.deep} />
    </node>
    <Text name="_labUserPolicy" lan="3_login13" {...link} />
    <Text lan="3_login15" size={font.small} outline={color.deep} />
    <Text name="_labPrivacyPolicy" lan="3_login14" {...link} />
  </node>
);

/**
 * The caption is a child of the icon and adds nothing to the height the column lays out. Its
 * centre is 11 below the icon's lower edge (37 - 26), so the spacing of 36 in `_side` has to leave
 * room for it.
 */
const Side = ({ name, icon, lan }: NodeProps & { icon: string; lan: string }) => (
  <IconButton name={name} icon={icon} width={52} height={52}>
    <Text lan={lan} size={font.tiny} outline={color.deep} y={-37} width={84} />
  </IconButton>
);

/** For test builds: any account on any server. */
const TestAccount = () => (
  <Frame name="_nodeTestAccount" width={232} anchorX={0} active={false}>
    <Layout type="vertical" spacingY={10} paddingTop={14} paddingBottom={18} />
    <Widget left={24} />
    {part(ClearOfNotch)}
    <Text lan="3_login37" size={font.small} tint={color.soft} x={116} />
    <Input name="_editbox" hint="3_login38" {...field} />
    <Input name="_editboxGameId" hint="3_login39" {...field} active={false} />
    <TextButton name="_btnGetServerList" lan="3_login10" {...field} />
  </Frame>
);

/**
 * `_btnLogin`, `_btnLoginSdk` and `_labNobody` stand on the same spot, so at most one of them
 * should be active. The key art is 1760 wide, beyond the 1280 of the design, so wider screens stay
 * covered. `BlockInput` keeps touches from reaching what lies under the screen.
 */
export default (
  <node width={1280} height={720} is={loginPrefab}>
    <Fill />
    <BlockInput />
    <Background path="boot/keyArt" width={1760} />
    <Image path="boot/logo" width={640} height={150} y={266} />
    <Text name="_txt_topTip" lan="" size={font.tiny} tint={color.soft} widget={{ top: 8 }} />

    <Server />
    <TextButton name="_btnLogin" lan="3_login10" kind="main" size={font.title} width={320} height={68} y={-192} />
    <TextButton name="_btnLoginSdk" lan="3_login11" kind="main" size={font.title} width={320} height={68} y={-192} />
    <Text name="_labNobody" lan="3_login41" outline={color.deep} y={-192} active={false} />
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 150 }} width={520} height={40} y={-248} />
    <Agreement />
    <node name="_nodeSteps" y={-310}>
      <LoadingBar width={420} />
      <Text name="_labStep" size={font.small} align="left" x={-210} y={22} width={330} />
    </node>

    <node name="_side" width={84} anchorY={1}>
      <Layout type="vertical" spacingY={36} />
      <Widget right={14} top={44} />
      {part(ClearOfNotch)}
      <Side name="_btnNotice" icon="iconNews" lan="3_login22" />
      <Side name="_btnAgeTip" icon="iconAge" lan="3_login27" />
      <Side name="_btnHelp" icon="iconHelp" lan="3_login29" />
      <Side name="_btnReset" icon="iconReset" lan="3_login32" />
      <Side name="_btnDownload" icon="iconDownload" lan="3_login33" />
    </node>
    <TestAccount />

    <Text name="_txt_banhao" lan="3_login34" size={font.tiny} tint={color.soft} widget={{ bottom: 8 }} />
    <Text name="_labVersion" size={font.tiny} tint={color.soft} align="left" widget={{ left: 24, bottom: 32 }} />
    <Text
      name="_txt_bq"
      lan="3_login40"
      size={font.tiny}
      tint={color.soft}
      align="right"
      widget={{ right: 24, bottom: 32 }}
    />
  </node>
);
