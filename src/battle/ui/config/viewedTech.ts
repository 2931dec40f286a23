import { ofPlayer } from '@/net/loginData';

/** The tech whose skills all panels show. It stays when they close. */
export const viewedTech = ofPlayer({ id: 1 });
