import { itemInfoRight } from '@/bag/itemInfoRight';
import { picture, Sprite } from '@/engine';
import { ItemInfo } from './itemInfo';

const ROOTS = ['_rootPilot', '_rootEquip', '_rootChip', '_rootPibro'];

export default (
  <node name="itemInfoRight" width={560} height={560} is={itemInfoRight}>
    {ROOTS.map((name) => (
      <node name={name} width={560} height={560} active={false} />
    ))}
    <ItemInfo foot={20}>
      <Sprite spriteFrame={picture('kit/panel')} type="sliced" border={20} />
    </ItemInfo>
  </node>
);
