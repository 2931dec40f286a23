/** What a dialogue of the story belongs to. */
export enum plotTipsType {
  MAIN = 1,
  pveMEMORYCORRIDOR = 2,
}
