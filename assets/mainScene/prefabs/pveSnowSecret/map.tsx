/*
 * Builds the map of floors as a view that scrolls sideways. The floor and the connecting line are
 * not placed here but handed to pveSnowSecretMap as templates, and the content has empty layers
 * for them. The scroll view finds its view and content by node name.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { Button, type NodeProps, nodesOf, type Piece, part, ref, ScrollView } from '@/engine';
import { pveSnowSecretMap, pveSnowSecretMapItem, pveSnowSecretMapLine } from '@/modes/pve/snow_secret/pveSnowSecretMap';

const VIEW = { width: 1280, height: 430 } as const;
const FLOOR = { width: 104, height: 104 } as const;

/**
 * Holds the looks of all states at once, with nothing hidden, so the state has to be applied after
 * a floor is made. Both gift boxes use the same picture and differ only in the tint.
 */
const Floor = (
  <node {...FLOOR} is={pveSnowSecretMapItem}>
    <node name="_btn" {...FLOOR}>
      {part(Button)}
      <Frame name="_bg_normal" look="panel" {...FLOOR} />
      <Frame name="_bg_finish" look="button" border={16} {...FLOOR} />
      <Image name="_imgRewardBox_normal" path="$bundleRes/public/itemIcon/gift_new" width={62} height={62} y={8} />
      <Image
        name="_imgRewardBox_got"
        path="$bundleRes/public/itemIcon/gift_new"
        tint={color.soft}
        width={62}
        height={62}
        y={8}
      />
      <Image name="_imgNoBattle" path="kit/ring" tint={color.soft} width={44} height={44} y={8} />
      <Image name="_imgGou" path="kit/iconCheck" width={36} height={36} />
      <Image name="_lock" path="kit/iconLock" width={26} height={26} x={38} y={38} />
      <Image name="_red" path="kit/dot" width={22} height={22} x={46} y={46} />
      <Text name="_txtFloor" size={font.small} bold outline={color.deep} y={-38} width={90} />
    </node>
  </node>
);

/**
 * Anchored at its left end, so the start stays put when the line is lengthened or turned. It has a
 * height but no width here, as the length depends on the floors it joins.
 */
const Line = (
  <Image path="kit/white" tint={{ ...color.accent, a: 130 }} height={6} anchorX={0} is={pveSnowSecretMapLine} />
);

/**
 * Takes the single root node of each template; the keys are the property names that the component
 * receives.
 */
const prefabs = { itemPrefab: nodesOf(Floor)[0], linePrefab: nodesOf(Line)[0] };

/** The map of the snow secret, to be dragged sideways. */
export const SecretMap = (props: NodeProps): Piece => (
  <node {...props} {...VIEW} is={part(pveSnowSecretMap, prefabs)}>
    <node name="_scrollview" {...VIEW}>
      <ScrollView horizontal view={ref('_scrollview')} content={ref('_content')} />
      <node name="_content" {...VIEW} anchorX={0} x={-VIEW.width / 2}>
        <node name="_nodeLines" width={0} height={0} />
        <node name="_currentFloorTag" width={0} height={0}>
          <Frame look="select" tint={color.gold} scaleX={-1} width={116} height={116} />
          <Image path="kit/iconDown" tint={color.gold} width={34} height={34} y={78} />
        </node>
        <node name="_itemLayer" width={0} height={0} />
      </node>
    </node>
  </node>
);
