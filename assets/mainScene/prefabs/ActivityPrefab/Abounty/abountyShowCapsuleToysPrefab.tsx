/*
 * Shows the capsules of a draw over whatever lies behind: ten places in the middle, a button to
 * open all, and confirm and draw again buttons below. Siblings are drawn in order, so `_blockMask`
 * comes last to cover everything else once it is active.
 */
import { Backdrop, color, Fill, Image, ItemIcon, Text, TextButton } from '@kit';
import { abountyItemPrefab } from '@/activities/capsules/abountyItemPrefab';
import { abountyShowCapsuleToysPrefab } from '@/activities/capsules/abountyShowCapsuleToysPrefab';
import { BlockInput, Sprite } from '@/engine';

/**
 * Distance between capsule centres: index 0 gets x (0 - 2) * 200 = -400 and index 7 gets x 0 in
 * the second line. Capsules 130 wide keep gaps of 70.
 */
const SPACE = 200;

/** Two lines of five; a single capsule stands in the first place. */
const places = Array.from({ length: 10 }, (_, i) => ({ x: ((i % 5) - 2) * SPACE, y: i < 5 ? 130 : -80 }));

/**
 * `_blockBtn` is inactive on its own as well as through `_blockMask`, so showing the mask does not
 * yet show its button; each must be activated.
 */
export default (
  <node width={1280} height={720} is={abountyShowCapsuleToysPrefab}>
    <Fill />
    {/* Through a single one the machine's own texts and prices can be read. */}
    <Backdrop />
    <Backdrop>
      <BlockInput />
    </Backdrop>
    <Text name="_tip" lan="capsules_tip" tint={color.soft} y={270} width={600} />
    <node name="_capsules">
      {places.map((place) => (
        <node name="abountyItemPrefab" width={130} height={130} {...place} is={abountyItemPrefab}>
          <Image name="_closed" path="$bundleRes/public/itemIcon/box_damage" width={120} height={120} />
          <ItemIcon size={112} />
        </node>
      ))}
    </node>
    <TextButton name="_oneKeyBtn" lan="capsules_openAll" width={230} height={60} y={270} />
    <node name="_buttons" width={600} height={120} y={-270}>
      <TextButton name="_qure" lan="3_common2" width={210} height={60} x={-130} />
      <TextButton name="_again" label="_labAgain" lan="" kind="main" width={210} height={60} x={130}>
        <node name="_sp" width={34} height={34} x={-26} y={50}>
          <Sprite />
        </node>
        <Text name="_money" bold align="left" x={-4} y={50} />
      </TextButton>
    </node>
    <node name="_blockMask" width={1760} height={960} active={false}>
      <Backdrop name="_blockBack">
        <BlockInput />
      </Backdrop>
      <node name="_block" />
      <TextButton name="_blockBtn" lan="3_common2" kind="main" width={210} height={60} y={-270} active={false} />
    </node>
  </node>
);
