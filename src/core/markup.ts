/** A rich text without its tags. */
export const plainText = (text: string): string => text.replace(/<[^>]*>/g, '');

/** Makes what players write harmless in rich texts: their tags and text keys stand as they are. */
export const asPlain = (text: string): string => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
