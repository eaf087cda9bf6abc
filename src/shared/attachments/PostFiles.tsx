import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { AutoSizeImage } from '#/shared/common/AutoSizeImage';
import { Picture } from '#/shared/common/Picture';
import { PictureViewer } from '#/shared/common/PictureViewer';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { Video } from '#/shared/common/Video';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import type { PostMedia } from './attachment';
import { FileBox } from './FileBox';
import { openAttachment } from './openAttachment';

/** Left and right margin of a post together, in points. */
const MARGINS = 24;

/** A single picture is as wide as the post, several scroll sideways. A tap opens them in the `PictureViewer`. */
function Pictures({ urls, width }: { urls: readonly string[]; width: number }) {
  const say = useSay();
  const [shown, setShown] = useState<number>();
  const pictures = urls.map((url, index) => (
    <Touch
      key={url}
      label={say(`Picture ${index + 1} of ${urls.length}`, `รูปที่ ${index + 1} จาก ${urls.length}`)}
      onPress={() => setShown(index)}
    >
      {urls.length === 1 ? (
        <AutoSizeImage uri={url} width={width} />
      ) : (
        <Picture source={url} width={268} height={378} />
      )}
    </Touch>
  ));
  return (
    <>
      {urls.length === 1 ? (
        pictures
      ) : (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          style={styles.strip}
          contentContainerStyle={styles.pictures}
        >
          {pictures}
        </ScrollView>
      )}
      {shown !== undefined && <PictureViewer pictures={urls} first={shown} onClose={() => setShown(undefined)} />}
    </>
  );
}

const Document = ({ name, url }: { name: string; url: string }) => (
  <Touch
    label={useSay()(`Open ${name}`, `เปิด ${name}`)}
    onPress={() => openAttachment(url, name)}
    style={styles.document}
  >
    <FileBox name={name} />
    <Text size={14} color={palette.ink} numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    <Picture source={require('#/images/ic_expand.png')} width={20} height={20} style={styles.onwards} />
  </Touch>
);

/** The files of a post for its readers: pictures and rendered document pages, links to documents, a video. */
export function PostFiles({ post: { images = [], pdfimages = [], files = [], video } }: { post: PostMedia }) {
  const width = useWindowDimensions().width - MARGINS;
  const urls = [...images, ...pdfimages].map(({ url }) => url as string);
  // Some file pickers don't report the size of a video.
  const aspectRatio = video?.width && video.height ? video.width / video.height : 16 / 9;
  return (
    <>
      {urls.length > 0 && <Pictures urls={urls} width={width} />}
      {files.map(({ name, url }) => (
        <Document key={name} name={name} url={url} />
      ))}
      {video?.name && <Video url={video.url} thumbnail={video.image} width={width} height={width / aspectRatio} />}
    </>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, height: 378 },
  pictures: { gap: 8 },
  document: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
  onwards: { transform: [{ rotate: '-90deg' }] },
});
