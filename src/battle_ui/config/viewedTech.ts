/** The tech whose skills all panels show. It stays when they close. */
export const viewedTech = { id: 1 };
