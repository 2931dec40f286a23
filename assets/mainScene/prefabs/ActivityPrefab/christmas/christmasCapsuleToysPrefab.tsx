/*
 * Adds seven prize slots to the kit's capsule page, staggered in rows of two, three and two.
 */
import { CapsuleToysPage, color, Frame, font, Prize, Text } from '@kit';
import {
  christmasCapsuleToysItemPrefab,
  christmasCapsuleToysPrefab,
} from '@/activities/capsules/christmasCapsuleToysPrefab';

/**
 * The numbers become the node names _slot0 to _slot6.
 */
const ROWS = [
  [0, 1],
  [2, 3, 4],
  [5, 6],
];
const CELL = 104;

/**
 * Each row is centred by its own length: two slots fall at -52 and 52, three at -104, 0 and 104.
 * The 1 in 1 - line puts the middle one of three rows at 0.
 */
export default (
  <CapsuleToysPage title="capsules_christmas" is={christmasCapsuleToysPrefab}>
    <node name="prizes" x={-332} y={-70}>
      {ROWS.flatMap((row, line) =>
        row.map((slot, i) => (
          <node
            name={`_slot${slot}`}
            width={96}
            height={96}
            x={(i - (row.length - 1) / 2) * CELL}
            y={(1 - line) * CELL}
            is={christmasCapsuleToysItemPrefab}
          >
            <Frame name="_bg" look="row" width={96} height={96} />
            <Frame name="_bg1" look="select" tint={color.gold} width={96} height={96} />
            <Prize name="_itemSp" size={76} />
            <Text name="_itemNum" size={font.tiny} bold outline={color.deep} align="right" x={42} y={-34} width={80} />
          </node>
        )),
      )}
    </node>
  </CapsuleToysPage>
);
