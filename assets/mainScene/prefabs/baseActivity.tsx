/*
 * Builds the scrolling grid of activity buttons that basePrefab places at the left of the city.
 * Some buttons are written out here and the others come from activityEntries, where one name
 * serves as both the icon and the city_ text key. The grid places them in the order in which they
 * are declared.
 */
import { color, Fill, font, Image, Text } from '@kit';
import { Button, Layout, Mask, type NodeProps, type Piece, part, ref, ScrollView, Sprite, Widget } from '@/engine';
import { activityEntries } from '@/mainline/city/activityEntries';
import { baseActivity } from '@/mainline/city/baseActivity';
import { Reminder } from '@/player/Reminder';
import { LatePicture } from '@/ui/effects/LatePicture';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

interface EntryProps extends NodeProps {
  name: string;
  lan: string;
  icon: string;
  /** The names of the picture and of the caption. */
  picture?: string;
  label?: string;
}

/**
 * The entry is hidden unless the caller says otherwise: active={false} stands before the spread
 * props, so a plain active, as on _btn_chongzhi, wins. Swapping the two would hide those entries
 * as well. The sprite starts without a frame, and LatePicture gets the path of its picture.
 */
const Entry = ({ lan, icon, picture = 'sp', label = 'Label', ...props }: EntryProps): Piece => (
  <node width={74} height={84} active={false} {...props}>
    {part(Button)}
    {part(ButtonScaler)}
    {part(Reminder)}
    <Image path="mainScene/img/city/halo" tint={{ ...color.accent, a: 70 }} width={86} height={86} y={10} />
    <node name={picture} width={50} height={50} y={13}>
      <Sprite />
      {part(LatePicture, { path: `mainScene/img/activity/entry/${icon}` })}
    </node>
    <Text name={label} lan={lan} size={font.tiny} bold outline={color.deep} y={-26} width={76} />
  </node>
);

/** The limited activities change their looks with the seasons. */
const LIMITED = { picture: '_btn_shanggongneng_xianshihuodong', label: '_lab_xianshihuodong' };

/**
 * Three entries of 74 and two gaps of 7 fill the 236 of the grid. The view reaches 14 above the
 * root and 10 below it, which makes 304 out of 280; the offset of 3 and the padding of 14 then put
 * the first row 3 below the root's top. The name entries must match the ref of the ScrollView.
 */
export default (
  <node name="baseActivity" width={236} height={280} is={part(baseActivity, { _type: 1 })}>
    <Fill />
    <ScrollView vertical content={ref('entries')} />
    <node name="view" width={256} height={304} anchorY={1}>
      <Widget top={-14} bottom={-10} />
      <Mask />
      <node name="entries" width={236} anchorX={0} anchorY={1} x={-118} y={-3}>
        <Layout type="grid" columns={3} spacingX={7} spacingY={6} paddingTop={14} />
        <Entry name="_btn_chongzhi" lan="city_recharge" icon="recharge" active />
        {activityEntries.map(({ node, name }) => (
          <Entry name={node} lan={`city_${name}`} icon={name} {...(name === 'limited' ? LIMITED : {})} />
        ))}
        <Entry name="_btn_accumulatedRecharge" lan="" icon="accumulated" label="_rechargeLab" />
        <Entry name="_btn_shanggongneng_shiyongjiti" lan="city_trial" icon="trial" />
        <Entry name="_btnPvpColstar" lan="city_starMap" icon="starMap" active />
        <Entry name="_btnDownloadApp" lan="city_download" icon="download" />
        <Entry name="_btn_gotoApp" lan="city_gotoApp" icon="gotoApp" />
      </node>
    </node>
  </node>
);
