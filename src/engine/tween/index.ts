export { type Easing, type EasingName, easingByNumber, easingNames, easings } from './easing';
export type { Goals, MoveOptions, Progress } from './goals';
export { Tween, tween } from './tween';
export { pauseTweens, resumeTweens, stopTweens, tweens } from './tweens';
