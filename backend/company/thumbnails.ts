import { PDFiumLibrary } from '@hyzyla/pdfium';
import sharp from 'sharp';

const SMALL = 540;
const PAGE = 1080;

/** Scales an image down to a JPEG, and applies its EXIF orientation. */
export const thumbnailOf = (picture: Buffer): Promise<Buffer> =>
  sharp(picture)
    .autoOrient()
    .resize(SMALL, SMALL, { fit: 'inside', withoutEnlargement: true })
    .flatten({ background: '#FFFFFF' })
    .jpeg()
    .toBuffer();

/** Renders the first page of a PDF document as a JPEG. */
export async function pdfThumbnail(document: Buffer): Promise<Buffer> {
  const library = await PDFiumLibrary.init();
  try {
    const page = (await library.loadDocument(document)).getPage(0);
    const { data } = await page.render({
      scale: PAGE / page.getOriginalSize().originalWidth,
      render: ({ data: raw, width, height }) =>
        sharp(raw, { raw: { width, height, channels: 4 } })
          .flatten({ background: '#FFFFFF' })
          .jpeg()
          .toBuffer(),
    });
    return Buffer.from(data);
  } finally {
    library.destroy();
  }
}
