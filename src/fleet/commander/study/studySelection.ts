import { ofPlayer } from '@/net/loginData';
import { KNOWLEDGE } from '../studyRows';

const study = ofPlayer({ selected: KNOWLEDGE as number });

/** The entry that the study screen begins with: the one that the player looked at last. */
export const getSelectType = (): number => study.selected;

export const rememberSelectType = (entry: number): void => {
  study.selected = entry;
};
