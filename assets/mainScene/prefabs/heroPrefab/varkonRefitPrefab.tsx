/*
 * Lays out the refit screen: two tabs for the directions, an empty `_map` and the buttons for
 * preview and reset. The tree is not written here; its component receives a node and a line as
 * patterns instead.
 */
import { color, HomeButton, Image, RaceAndName, Screen, Tab, TextButton } from '@kit';
import { nodesOf, type Piece, part, ToggleGroup } from '@/engine';
import { varkonRefitPrefab } from '@/units/refit/varkonRefitPrefab';
import { RefitNode } from './varkonRefitItemPrefab';

const Line = (): Piece => (
  <Image path="kit/white" tint={color.line} width={100} height={4}>
    <Image name="flow" path="kit/glow" tint={color.accent} width={150} height={14} />
  </Image>
);

/**
 * Centres two tabs around the middle: type 1 lands at (1 - 1.5) * 200 = -100 and type 2 at 100.
 * With a width of 190 that leaves a gap of 10.
 */
const Direction = ({ type, lan }: { type: number; lan: string }): Piece => (
  <Tab name={`_toggle${type}`} lan={lan} width={190} x={(type - 1.5) * 200}>
    <Image name={`_red${type}`} path="kit/dot" width={20} height={20} x={84} y={18} active={false} />
  </Tab>
);

/**
 * `nodesOf` gives a list, and each pattern has a single root, hence the `[0]`.
 */
const prefabs = { itemPrefab: nodesOf(<RefitNode />)[0], linePrefab: nodesOf(<Line />)[0] };

export default (
  <Screen title="6_varkon_10120" bar={<HomeButton />} is={part(varkonRefitPrefab, prefabs)}>
    <Image path="kit/white" tint={{ ...color.deep, a: 150 }} width={1760} height={500} y={-40} />
    <node y={246}>
      <ToggleGroup />
      <Direction type={1} lan="6_varkon_10125" />
      <Direction type={2} lan="6_varkon_10126" />
    </node>
    <RaceAndName x={-450} y={236} />
    <node name="_map" width={1240} height={480} y={-40} />
    <TextButton name="_btn_preview" lan="varkonRefit_preview" width={180} x={-130} y={-316} />
    <TextButton name="_btn_reset" lan="varkonRefit_reset" width={180} x={130} y={-316} />
  </Screen>
);
