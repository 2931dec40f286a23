/*
 * Lays out the dialog for naming a captain: an input, a note, the price and a save button. A
 * vertical layout stacks these 18 apart, which is why none of them sets a y.
 */
import { color, Dialog, Frame, font, Input, ItemNum, Text, TextButton } from '@kit';
import { Layout, Sprite } from '@/engine';
import { meritoriousCaptainTitlePrefab } from '@/fleet/merit/captain/meritoriousCaptainTitlePrefab';

/**
 * The save button's text has a name of its own, `_saveLabel`, so it can be reached apart from the
 * button.
 */
export default (
  <Dialog title="merit_name" width={560} height={380} close="_btn_back" is={meritoriousCaptainTitlePrefab}>
    <ItemNum x={-186} y={150} />
    <node width={420} height={220} y={-30}>
      <Layout type="vertical" spacingY={18} />
      <node name="_inputLayer" width={380} height={56}>
        <Input name="_editbox" hint="merit_nameHint" width={380} height={56} />
      </node>
      <Text name="_upLevelDesc" lan="merit_nameFree" size={font.small} tint={color.good} width={380} />
      <Frame name="_oneBg" look="row" width={180} height={44}>
        <node name="_sp" width={36} height={36} x={-40}>
          <Sprite />
        </node>
        <Text name="_money" bold align="left" x={-10} width={80} />
      </Frame>
      <TextButton name="_btn_save" label="_saveLabel" lan="merit_save" kind="main" width={220} />
    </node>
  </Dialog>
);
