import {
  BlockInput,
  type Border,
  type Color,
  Cover,
  Mask,
  type NodeProps,
  type Piece,
  part,
  picture,
  ref,
  Sprite,
  Widget,
} from '@/engine';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import { PaidOnce } from '@/ui/screens/PaidOnce';
import { popupDlgBg } from '@/ui/screens/popupDlgBg';
import { IconButton } from './buttons';
import { Text } from './text';
import { color, font } from './theme';

interface FrameProps extends NodeProps {
  /** A picture of this kit, or a path. */
  look?: string;
  border?: Border;
  tint?: Color;
}

const BORDERS: Record<string, Border> = {
  panel: 20,
  select: 20,
  window: 40,
  row: 14,
  field: 12,
  button: 16,
  buttonPlain: 16,
};

/** A stretched frame with whatever stands in it. */
export const Frame = ({ look = 'panel', border, tint = color.white, children, ...props }: FrameProps): Piece => (
  <node {...props}>
    <Sprite
      spriteFrame={picture(look.includes('/') ? look : `kit/${look}`)}
      type="sliced"
      border={border ?? BORDERS[look] ?? 0}
      color={tint}
    />
    {children}
  </node>
);

interface ViewProps extends NodeProps {
  path: string;
  tint?: Color;
  width: number;
  height: number;
}

/** A picture in its node's size. */
export const Image = ({
  path,
  tint = color.white,
  children,
  ...props
}: NodeProps & { path: string; tint?: Color }): Piece => (
  <node {...props}>
    <Sprite spriteFrame={picture(path)} color={tint} />
    {children}
  </node>
);

/** The middle of a background, as it was drawn. */
export const View = ({ path, tint, width, height, ...props }: ViewProps): Piece => {
  const scale = Math.max(width / 1560, height / 720);
  return (
    <node {...props} width={width} height={height}>
      <Mask />
      <Image path={path} tint={tint} width={1560 * scale} height={720 * scale} />
    </node>
  );
};

/** What a screen stands on, whatever the shape of the window. */
export const Background = ({ children, ...props }: NodeProps & { path: string; tint?: Color }): Piece => (
  <Image width={1560} height={720} {...props}>
    <Cover />
    {children}
  </Image>
);

/** The same for a picture that the screen chooses. */
export const ChosenBackground = ({ name = '_bg' }: { name?: string }): Piece => (
  <node name={name} width={1560} height={720}>
    <Sprite />
    <Cover />
  </node>
);

export const Fill = ({ all = 0 }: { all?: number }): Piece => <Widget left={all} right={all} top={all} bottom={all} />;

/** As large as what it lies in. */
export const Layer = ({ name, active, children }: { name: string; active?: false; children?: Piece }): Piece => (
  <node name={name} active={active}>
    <Fill />
    {children}
  </node>
);

/** Darkens what lies beneath. */
export const Backdrop = ({ children, ...props }: NodeProps): Piece => (
  <node width={1280} height={720} {...props}>
    <Sprite spriteFrame={picture('kit/white')} color={{ r: 4, g: 9, b: 15, a: 190 }} />
    <Fill />
    {children}
  </node>
);

interface DialogProps extends NodeProps {
  title?: string;
  width?: number;
  height?: number;
  /** The name of the node that opening and closing animations move. */
  box?: string;
  closable?: boolean;
  /** It stays open when something was bought or chosen in it. */
  stays?: boolean;
  /** The names of the close button and of what lies around the window: `_onMaskTouchEnd` hears a tap beside it. */
  close?: string;
  mask?: string;
}

/**
 * A dialog over a darkened screen; children count from the middle of its window.
 *
 *     <Dialog title="3_login20" width={760} height={480} is={noticePrefab}>…</Dialog>
 */
export const Dialog = ({
  title,
  width = 720,
  height = 440,
  box = '_box',
  closable = true,
  stays = false,
  close = '_btnClose',
  mask = '_mask',
  children,
  ...props
}: DialogProps): Piece => (
  <node width={1280} height={720} {...props}>
    <Fill />
    <PaidOnce stays={stays} />
    <Backdrop name={mask}>
      <BlockInput />
    </Backdrop>
    <Frame name={box} look="window" width={width} height={height}>
      <BlockInput />
      {title !== undefined && (
        <Text name="_lblTitle" lan={title} size={font.title} bold y={height / 2 - 40} width={width - 180} />
      )}
      {children}
      {closable && <IconButton name={close} icon="iconClose" x={width / 2 - 38} y={height / 2 - 40} />}
    </Frame>
  </node>
);

/** For dialogs that come by themselves: `is={[firstPay, unfolding]}` lets the title drop in and the window unfold. */
export const unfolding = part(popupDlgBg, { titleBg: ref('_lblTitle'), contentBg: ref('_box') });

interface ScreenProps extends NodeProps {
  title?: string;
  background?: string;
  /** What stands at the right of the title bar, such as resource counters. */
  bar?: Piece;
  /** The name of the back button. */
  back?: string;
}

/** Along the window's upper edge, for the title to be read on any background. */
export const TitleShade = (): Piece => (
  <Image name="shade" path="kit/shade" tint={{ ...color.deep, a: 235 }} width={1280} height={96} anchorY={1}>
    <Widget left={0} right={0} top={0} />
  </Image>
);

/** Across the top of a screen: the way back, the title, and `bar` at the right. */
export const TitleBar = ({ title, bar, back = '_btnBack' }: Pick<ScreenProps, 'title' | 'bar' | 'back'>): Piece => (
  <node name="titleBar" width={1280} height={72} anchorY={1} y={360}>
    <Widget left={0} right={0} top={0} />
    <TitleShade />
    <node name="tools" width={1280} height={72} anchorY={1}>
      <Widget left={0} right={0} top={0} />
      {part(ClearOfNotch, { isTitleBar: true })}
      <IconButton name={back} icon="iconBack" widget={{ left: 20, top: 8 }} />
      {title !== undefined && (
        <Text name="_lblTitle" lan={title} size={font.title} bold align="left" widget={{ left: 92, top: 14 }} />
      )}
      {bar}
    </node>
  </node>
);

/**
 * A screen that covers the window, with a title bar whose back button is `_btnBack`; children count from the centre.
 *
 *     <Screen title="bag_title" is={bagPrefab}>…</Screen>
 */
export const Screen = ({
  title,
  background = 'public/img/bg/hangar',
  bar,
  back,
  children,
  ...props
}: ScreenProps): Piece => (
  <node width={1280} height={720} {...props}>
    <Fill />
    <BlockInput />
    <Background name="bg" path={background} />
    {children}
    <TitleBar title={title} bar={bar} back={back} />
  </node>
);
