export interface BrowserInfo {
  browser: string;
  /** The major version. */
  version: string;
  /** The kind of mobile device, if it is one. */
  mobile?: string;
}

/** What the user agent says of the browser. */
export function getBrowser(): BrowserInfo {
  const { userAgent, appName, appVersion } = navigator;
  const [, word = appName, digits = appVersion] =
    /(opera|chrome|safari|firefox|msie|trident(?=\/))\/?\s*(\d+)/i.exec(userAgent) ?? [];
  if (/^trident$/i.test(word)) return { browser: 'IE', version: numberAfter(/\brv[ :]+(\d+)/, userAgent) ?? '' };
  const opera = word === 'Chrome' && numberAfter(/\bOPR\/(\d+)/, userAgent);
  if (opera) return { browser: 'Opera', version: opera };
  return {
    browser: word === 'MSIE' ? 'IE' : word,
    version: numberAfter(/version\/(\d+)/i, userAgent) ?? digits,
    mobile: /Android|BlackBerry|iPhone|iPad|iPod|IEMobile/.exec(userAgent)?.[0],
  };
}

const numberAfter = (pattern: RegExp, text: string): string | undefined => pattern.exec(text)?.[1];
