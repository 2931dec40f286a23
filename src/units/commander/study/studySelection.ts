import { onPlayerSwitch } from '@/net/loginData';
import { KNOWLEDGE } from '../studyRows';

let selected: number = KNOWLEDGE;

/** The entry that the study screen begins with: the one that the player looked at last. */
export const getSelectType = (): number => selected;

export const rememberSelectType = (entry: number): void => {
  selected = entry;
};

onPlayerSwitch(() => rememberSelectType(KNOWLEDGE));
