import { darken, mix } from '../draw/color';
import { Ink } from '../draw/ink';
import { ellipse, line, picture, polygon, rect, shape } from '../draw/svg';
import { type Figure, figure, stand } from '../mecha/figure';

/** A window on the figure: its middle above the ground, and its width, in the figure's own units. */
interface View {
  x: number;
  y: number;
  width: number;
}

const box = ({ x, y, width }: View, aspect: number) =>
  `${x - width / 2} ${-y - (width * aspect) / 2} ${width} ${width * aspect}`;

/** Light and lines behind a unit, in its own colours. */
function backdrop(f: Figure, ink: Ink, view: View, aspect: number): string {
  const { x, width } = view;
  const top = -view.y - (width * aspect) / 2;
  const height = width * aspect;
  const deep = mix('#0d1826', darken(f.light, 0.5), 0.3);
  const beam = (at: number, wide: number, opacity: number) =>
    shape(
      [
        x + width * at,
        top,
        x + width * (at + wide),
        top,
        x + width * (at + wide - 0.45),
        top + height,
        x + width * (at - 0.45),
        top + height,
      ],
      f.light,
      `opacity="${opacity}"`,
    );
  return (
    rect(
      x - width / 2,
      top,
      width,
      height,
      ink.blend(
        [
          [0, mix(deep, f.light, 0.3)],
          [0.55, deep],
          [1, '#070d16'],
        ],
        [0.3, 1],
      ),
    ) +
    ellipse(x, top + height * 0.36, width * 0.62, height * 0.42, ink.glow(f.light, 0.42)) +
    beam(0.1, 0.16, 0.09) +
    beam(0.34, 0.05, 0.12) +
    line(
      polygon(x + width * 0.06, top + height * 0.36, width * 0.36, 6, 0).concat(
        polygon(x + width * 0.06, top + height * 0.36, width * 0.36, 1, 0),
      ),
      f.light,
      width * 0.006,
      'opacity=".35"',
    )
  );
}

/** A square of the unit's face, for lists and item slots. */
export function unitHead(id: string): string {
  const f = figure(id);
  const ink = new Ink();
  const view = { x: 2, y: f.height - 18, width: 84 };
  return picture(100, 100, backdrop(f, ink, view, 1) + stand(f, { chest: 4 }), f.defs + ink.defs, box(view, 1));
}

/** The picture of a unit's card, with its own background. */
export function unitCard(id: string): string {
  const f = figure(id);
  const ink = new Ink();
  const view = { x: 4, y: f.height - 58, width: 134 };
  const fade = rect(
    -200,
    -view.y + 30,
    400,
    60,
    ink.blend(
      [
        [0, '#070d16', 0],
        [1, '#070d16', 0.85],
      ],
      [0, 1],
    ),
  );
  return picture(200, 260, backdrop(f, ink, view, 1.3) + stand(f) + fade, f.defs + ink.defs, box(view, 1.3));
}

/** The upper body on nothing, for dialogs and banners. */
export function unitBust(id: string): string {
  const f = figure(id);
  return picture(600, 600, stand(f, { chest: 3 }), f.defs, box({ x: 8, y: f.height - 62, width: 190 }, 1));
}

/** The whole unit on nothing, as large as a screen is high. */
export function unitPicture(id: string): string {
  const f = figure(id);
  // Held out, the second blade would leave the picture.
  const pose = { shield: f.plan === 'striker' ? -50 : 0 };
  return picture(700, 700, stand(f, pose, true), f.defs, box({ x: 12, y: f.height / 2 + 14, width: 290 }, 1));
}
