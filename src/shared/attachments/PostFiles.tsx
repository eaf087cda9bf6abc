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

/** The room that a post leaves at both sides together. */
const MARGINS = 24;

/** One as wide as the post, several in a strip; a tap shows them over the whole window. */
function Pictures({ addresses, width }: { addresses: readonly string[]; width: number }) {
  const say = useSay();
  const [shown, setShown] = useState<number>();
  const pictures = addresses.map((address, place) => (
    <Touch
      key={address}
      label={say(`Picture ${place + 1} of ${addresses.length}`, `รูปที่ ${place + 1} จาก ${addresses.length}`)}
      onPress={() => setShown(place)}
    >
      {addresses.length === 1 ? (
        <AutoSizeImage uri={address} width={width} />
      ) : (
        <Picture source={address} width={268} height={378} />
      )}
    </Touch>
  ));
  return (
    <>
      {addresses.length === 1 ? (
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
      {shown !== undefined && <PictureViewer pictures={addresses} first={shown} onClose={() => setShown(undefined)} />}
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

/** The files of a post as its readers see them: pictures with the pages of documents, documents, a video. */
export function PostFiles({ post: { images = [], pdfimages = [], files = [], video } }: { post: PostMedia }) {
  const width = useWindowDimensions().width - MARGINS;
  const addresses = [...images, ...pdfimages].map(({ url }) => url as string);
  // Some pickers do not tell the size of a video.
  const shape = video?.width && video.height ? video.width / video.height : 16 / 9;
  return (
    <>
      {addresses.length > 0 && <Pictures addresses={addresses} width={width} />}
      {files.map(({ name, url }) => (
        <Document key={name} name={name} url={url} />
      ))}
      {video?.name && <Video url={video.url} thumbnail={video.image} width={width} height={width / shape} />}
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
