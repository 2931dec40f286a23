const FOLDER = '../../../assets/mainScene/img/city';
const signs = import.meta.glob<string>('../../../assets/mainScene/img/city/*.svg', {
  eager: true,
  query: '?raw',
  import: 'default',
});

/** What the game's "go" buttons show: the sign under which the city has the place. */
export const placeSign = (name: string): string | undefined => signs[`${FOLDER}/${name}.svg`];
