export interface HtmlLook {
  /** URL of a style sheet with Lato and Kanit for phones. Browsers use the app's own fonts. */
  fontSheet?: string;
  size?: number;
  color?: string;
}

const attribute = (text: string) => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;');

const latin = "'Lato-Regular',Lato";
const thai = "'Kanit-Regular',Kanit";
/** The app has separate fonts for bold text, which browsers must not make bolder. */
const bold = "b,strong{font-family:'Lato-Bold','Kanit-Medium',sans-serif;font-synthesis:none}";

interface Fonts {
  language: string;
  /** `@font-face` rules of the app's own fonts. */
  faces?: string;
}

/**
 * Wraps an HTML text from a record in a page. Its Content Security Policy blocks scripts, and all requests except for
 * images, styles and fonts.
 */
export const htmlPage = (
  text: string,
  { fontSheet, size = 14, color = '#000000' }: HtmlLook,
  { language, faces = '' }: Fonts,
): string =>
  `<!doctype html><html><head><meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; img-src * data:; style-src * 'unsafe-inline'; font-src * data:">
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
${fontSheet ? `<link rel="stylesheet" href="${attribute(fontSheet)}">` : ''}
<style>${faces}html,body{margin:0;overflow:hidden}body{display:flow-root;font:${size}px ${language === 'th' ? thai : `${latin},${thai}`},sans-serif;color:${color};overflow-wrap:break-word}img{max-width:100%}p:first-child{margin-top:0}p:last-child{margin-bottom:0}${faces && bold}</style>
</head><body>${text}</body></html>`;
