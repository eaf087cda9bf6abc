import { useState } from 'react';
import type { ViewStyle } from 'react-native';
import { type HtmlLook, htmlPage } from './htmlPage';
import { useTextLanguage } from './Text';

export interface WebPageProps {
  url: string;
  onLoad?: () => void;
  /** Name for screen readers. */
  label?: string;
  style?: Pick<ViewStyle, 'height' | 'flex'>;
}

const frame = { border: 0, width: '100%', display: 'block' } as const;

/** Shows a web page inside a scene. */
export const WebPage = ({ url, onLoad, label, style }: WebPageProps) =>
  /^https?:/.test(url) && (
    <iframe
      src={url}
      title={label}
      onLoad={onLoad}
      sandbox="allow-scripts allow-same-origin allow-forms allow-popups"
      style={{ ...frame, ...(style as object) }}
    />
  );

export interface HtmlTextProps extends HtmlLook {
  /** Name for screen readers. */
  label?: string;
  /** HTML text from a record. */
  children: string;
}

/** The app's `@font-face` rules, because an iframe doesn't inherit them. */
const appFonts = () =>
  Array.from(document.querySelectorAll('style'), ({ textContent }) => textContent)
    .filter((rules) => rules.startsWith('@font-face'))
    .join('');

/** Renders an HTML text at its full height. It can't be touched. */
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
