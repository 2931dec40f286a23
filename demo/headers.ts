/** What a page of the game needs; everything else is refused. The README tells deployers what to add. */
const POLICY = [
  "default-src 'self'",
  // The script that stands in the page itself.
  "script-src 'self' 'sha256-oqde3oBjrsgxEFW6gQ3HdRol2LujLP+BiKINNc/0+j0='",
  "connect-src 'self' blob: data:",
  "font-src 'self' data:",
  "img-src 'self' blob: data:",
  "frame-src 'self' https:",
  "object-src 'none'",
  "base-uri 'none'",
];

/** The headers that a deployer sets, so that the game is played and tested under them. */
export const PAGE_HEADERS = {
  'content-security-policy': POLICY.join('; '),
  'referrer-policy': 'no-referrer',
  'x-content-type-options': 'nosniff',
};
