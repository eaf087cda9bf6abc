import { useState } from 'react';
import type { ViewStyle } from 'react-native';
import { type HtmlLook, htmlPage } from './htmlPage';
import { useTextLanguage } from './Text';

export interface WebPageProps {
  url: string;
  onLoad?: () => void;
  /** What it shows, for those who cannot see it. */
  label?: string;
  style?: Pick<ViewStyle, 'height' | 'flex'>;
}

const frame = { border: 0, width: '100%', display: 'block' } as const;

/** A page of the web inside a screen. */
export const WebPage = ({ url: address, onLoad, label, style }: WebPageProps) =>
  /^https?:/.test(address) && (
    <iframe
      src={address}
      title={label}
      onLoad={onLoad}
      sandbox="allow-scripts allow-same-origin allow-forms allow-popups"
      style={{ ...frame, ...(style as object) }}
    />
  );

export interface HtmlTextProps extends HtmlLook {
  /** What it is about. */
  label?: string;
  /** A text with markup, from a record. */
  children: string;
}

/** A frame knows none of the app's fonts by itself. */
const appFonts = () =>
  Array.from(document.querySelectorAll('style'), ({ textContent }) => textContent)
    .filter((rules) => rules.startsWith('@font-face'))
    .join('');

/** A text with markup, as high as it gets. It takes no touches. */
export function HtmlText({ label, children, ...look }: HtmlTextProps) {
  const language = useTextLanguage();
  const [height, setHeight] = useState(0);
  return (
    <iframe
      srcDoc={htmlPage(children, look, { language, faces: appFonts() })}
      title={label}
      // Without "allow-scripts" nothing in it runs; the same origin lets its height be read.
      sandbox="allow-same-origin"
      onLoad={({ currentTarget }) => {
        const body = currentTarget.contentDocument?.body;
        if (body) new ResizeObserver(() => setHeight(body.offsetHeight)).observe(body);
      }}
      style={{ ...frame, height, pointerEvents: 'none' }}
    />
  );
}
