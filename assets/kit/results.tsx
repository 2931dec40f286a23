import { type NodeProps, type Piece, picture, Skeleton, Sprite, UIOpacity } from '@/engine';
import { attrLine } from '@/player/attrLine';
import { Backdrop, Fill, Frame, Image } from './frames';
import { Text } from './text';
import { color, font } from './theme';

interface ResultProps extends NodeProps {
  /** The text key of what has happened. */
  title: string;
  /** The player goes on with a button, not with a tap beside the content. */
  hasButtons?: boolean;
}

/**
 * What an action has brought, on a band across the darkened screen; children count from the middle of the band.
 * `ResultView` is the base of its components.
 */
export const Result = ({ title, hasButtons = false, height = 300, children, ...props }: ResultProps): Piece => (
  <node width={1280} height={720} {...props}>
    <Fill />
    <Backdrop name="_mask" />
    <Frame name="_band" look="band" border={[0, 4, 0, 4]} width={1280} height={height} y={-10}>
      {children}
    </Frame>
    <node y={height / 2 + 36}>
      <Image path="kit/glow" width={620} height={110} />
      <Text name="_labTitle" lan={title} size={36} bold tint={color.gold} outline={color.deep} />
    </node>
    {!hasButtons && <Text lan="getItems_close" size={font.small} tint={color.soft} y={-height / 2 - 40} />}
  </node>
);

/**
 * The same in stages, for `UIHelper.showStarUpSuccAni`: a flash, the title, the band and then the content. `stars`
 * stands above the content.
 */
export const StagedResult = ({
  title,
  stars,
  height = 300,
  children,
  ...props
}: ResultProps & { stars?: Piece }): Piece => {
  const heading = <Text lan={title} size={36} bold tint={color.gold} outline={color.deep} />;
  return (
    <node width={1280} height={720} {...props}>
      <Fill />
      <Backdrop name="_mask" />
      <Frame name="_bgTop" look="band" border={[0, 4, 0, 4]} width={1280} height={height}>
        <UIOpacity />
      </Frame>
      <Image name="_bgBottom" path="kit/glow" tint={{ ...color.accent, a: 90 }} width={1100} height={height}>
        <UIOpacity />
      </Image>
      <node name="_spine" y={height / 2 + 40}>
        <Skeleton path="$bundleRes/public/spine/UI_success" />
      </node>
      <node name="_titleBg1" y={height / 2 + 40}>
        {heading}
      </node>
      <node name="_titleBg2" y={height / 2 + 40}>
        <Image path="kit/glow" width={620} height={110} />
        {heading}
      </node>
      <node name="_nodeStar" y={height / 2 - 30}>
        <UIOpacity />
        {stars}
      </node>
      <node name="_popupContent">
        <UIOpacity />
        {children}
        <Text lan="getItems_close" size={font.small} tint={color.soft} y={-height / 2 - 40} />
      </node>
    </node>
  );
};

/** One attribute, with `grows` also what becomes of it; fill it with `$attrLine.setData`. */
export const AttrLine = ({ grows = false, children, ...props }: NodeProps & { grows?: boolean }): Piece => {
  const { width = 320, height = 38 } = props;
  const value = { size: font.body, bold: true, align: 'right' } as const;
  return (
    <Frame look="row" {...props} width={width} height={height} is={attrLine}>
      {children}
      <node name="_carrier_proPic" width={26} height={26} x={-width / 2 + 24}>
        <Sprite />
      </node>
      <Text
        name="_carrier_proName"
        lan=""
        size={font.small}
        tint={color.soft}
        align="left"
        x={-width / 2 + 44}
        width={grows ? Math.min(width * 0.3, width * 0.62 - 110) : width * 0.7 - 66}
        height={height + 4}
      />
      <Text name="_carrier_proValue" {...value} x={grows ? width * 0.12 : width / 2 - 14} width={width * 0.3} />
      {grows && (
        <>
          <node name="_carrier_proArrow" width={18} height={18} x={width * 0.17}>
            <Sprite spriteFrame={picture('kit/iconNext')} color={color.good} />
          </node>
          <Text name="_carrier_proValueUp" {...value} tint={color.good} x={width / 2 - 14} width={width * 0.27} />
        </>
      )}
    </Frame>
  );
};
