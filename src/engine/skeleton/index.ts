export type { SkeletonFile } from './data';
export type { Bone, Pose, Slot } from './pose';
export { Skeleton } from './Skeleton';
export { type Attachment, SkeletonData, type SkeletonEvent } from './skeleton-data';
export type { TrackEntry } from './tracks';
