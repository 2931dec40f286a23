/*
 * Builds the notice dialog, with a list of tabs on the left and an empty frame for the text on the
 * right. The page of noticeConcent.tsx is not placed in that frame; its root node goes to
 * `noticePrefab` as `pfbConcent`.
 */
import { Dialog, Frame, Image, List, Text } from '@kit';
import { noticePrefab } from '@/app/login/noticePrefab';
import { noticePrefabTab } from '@/app/login/noticePrefabTab';
import { nodesOf, part, Sprite } from '@/engine';
import page from './noticeConcent';

const TAB = { width: 236, height: 64 };

const Tab = (
  <node {...TAB} is={noticePrefabTab}>
    <node name="_btn" {...TAB}>
      <node name="_img0" {...TAB}>
        <Sprite />
      </node>
      <node name="_img1" {...TAB}>
        <Sprite />
      </node>
      <Text name="_title" bold align="left" x={-70} width={172} />
      <Image name="_new" path="kit/dot" width={18} height={18} x={108} y={22} />
    </node>
  </node>
);

/**
 * `space` is the step from tab to tab: 76 for tabs 64 high leaves 12 between them.
 */
export default (
  <Dialog title="3_login22" width={980} height={580} is={part(noticePrefab, { pfbConcent: nodesOf(page)[0] })}>
    <List name="_scrollview" {...TAB} height={450} x={-345} y={-34} space={76} cell={Tab} />
    <Frame name="_nodeConcent" look="row" width={670} height={450} x={128} y={-34} />
  </Dialog>
);
