/*
 * Lists the gains of the collection in a dialog, with plain AttrLine cells that have no component
 * attached here and a text for an empty list.
 */
import { AttrLine, color, Dialog, font, List, Text } from '@kit';
import { collectAddAttr } from '@/units/collections/collectAddAttr';

export default (
  <Dialog title="collect_gains" width={560} height={520} is={collectAddAttr}>
    <List name="_list" width={480} height={390} y={-30} space={46} cell={<AttrLine name="attrLine" width={480} />} />
    <Text name="_labEmpty" lan="collect_noGains" size={font.head} tint={color.soft} width={460} />
  </Dialog>
);
