/** Screens that are opened by a class instead of a prefab: there are none. */
export enum ViewName {}

export const getViewClass = (_name: ViewName): undefined => undefined;

/** How one screen gives way to the next. */
export enum TransitionType {
  FACEIN,
  FACEOUT,
  BLINK,
  SCALE,
  NONE,
}

/** Which screens are drawn anew together. */
export enum RenderType {
  GLOBAL,
  RELEATION,
  CURRENT,
  NEVER,
}
