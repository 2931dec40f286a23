import type { InstructorRow } from './academyTables';

export const FOLDER = 'mainScene/prefabs/militaryCollege/';
export const PICTURES = 'mainScene/img/militaryCollege/';

export const headPicture = ({ icon2 }: InstructorRow): string => `${PICTURES}instructorHead/${icon2}`;
export const halfPicture = ({ icon1 }: InstructorRow): string => `${PICTURES}instructorHalf/${icon1}`;
