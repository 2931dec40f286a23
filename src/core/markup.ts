/** A rich text without its tags. */
export const plainText = (text: string): string => text.replace(/<[^>]*>/g, '');
