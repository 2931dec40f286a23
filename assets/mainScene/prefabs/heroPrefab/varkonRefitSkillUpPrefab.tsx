/*
 * Builds the dialog for raising one refit skill: its picture and name, the current and next level,
 * the description, up to three costs and the button.
 */
import { color, Dialog, font, Image, OwnedCost, Rich, Row, Text, TextButton } from '@kit';
import { Layout } from '@/engine';
import { varkonRefitSkillUpPrefab } from '@/units/refit/varkonRefitSkillUpPrefab';
import { RefitIcon } from './varkonRefitItemPrefab';

/**
 * Some children share a place and stand for different states. The arrow to the next level and the
 * check for the highest are both at (-56, 82), and the texts for the highest level and for a
 * shortage are both at -150. The component has to show one of each pair, or they overlap.
 */
export default (
  <Dialog title="varkonRefit_skill" width={640} height={480} stays is={varkonRefitSkillUpPrefab}>
    <RefitIcon x={-220} y={96} />
    <Text name="_txt_name" lan="" size={font.head} bold align="left" x={-146} y={124} width={260} />
    <Text name="_txt_lev" size={font.body} bold tint={color.gold} align="left" x={-146} y={82} />
    <Image name="_img_next" path="kit/iconNext" tint={color.good} width={24} height={24} x={-56} y={82} />
    <Text name="_txt_nextLev" size={font.body} bold tint={color.good} align="left" x={-30} y={82} />
    <Image name="_img_maxLev" path="kit/iconCheck" tint={color.gold} width={28} height={28} x={-56} y={82} />
    <Rich name="_txt_desc" size={font.body} width={560} y={0} />
    <Text name="_txt_levMax" lan="varkonRefit_max" size={font.head} bold tint={color.gold} y={-150} />
    <Text name="_txt_noEnough" lan="" size={font.small} tint={color.bad} y={-150} width={580} />
    <Row name="_node_bottom" gap={16} y={-94}>
      <Layout type="horizontal" spacingX={16} />
      {[1, 2, 3].map((place) => (
        <OwnedCost icon={`_node_costItem${place}`} count={`_txt_costItem${place}`} />
      ))}
    </Row>
    <TextButton name="_btnUpLv" lan="varkonRefit_raise" kind="main" width={210} y={-172} />
  </Dialog>
);
