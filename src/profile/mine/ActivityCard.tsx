import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { store, useAppSelector } from '#/app/store';
import { clickNewReaction, clickUpdateCard } from '#/shared/actions';
import { type Card, cardOf } from '#/shared/cards/card';
import { useLatest } from '#/shared/cards/latest';
import { openProfileReaction } from '#/shared/cards/openProfileReaction';
import { PeoplePictures } from '#/shared/cards/PeoplePictures';
import { CardSheet } from '#/shared/cards/popup/CardSheet';
import { ReactButton } from '#/shared/cards/ReactButton';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { openPage } from '#/shared/device/links';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { activityText } from '../card/texts';

const place = 'ProfileUpdates';

function close(): void {
  store.dispatch(clickUpdateCard({}));
  store.dispatch(clickNewReaction({}));
}

/** The card that the activity tab puts into `congratscard`. */
export function ActivityCard() {
  const entry = useAppSelector((state) => state.main.congratscard);
  const card = useMemo(() => cardOf(entry), [entry]);
  return entry.email ? <Popup key={card.id ?? card.date} card={card} /> : null;
}

function Popup({ card }: { card: Card }) {
  const { congratulations } = useLatest(card);
  useEffect(() => {
    if (congratulations !== card.congratulations) store.dispatch(clickNewReaction({ id: card.id, congratulations }));
  }, [card, congratulations]);
  return (
    <CardSheet
      card={card}
      place={place}
      picture={<Pictures card={card} />}
      button={<Answer card={card} />}
      below={<SparkLink card={card} />}
      footer={card.type === 'spark noti' ? <Helper card={card} /> : undefined}
      onClose={close}
    >
      <Told card={card} />
    </CardSheet>
  );
}

function Told({ card }: { card: Card }) {
  const language = useAppSelector((state) => state.main.language);
  const { title, detail, values, status } = activityText(card, { email: useUser()?.email ?? '', language });
  return (
    <View style={{ gap: 3 }}>
      <Text font="bold" size={14} color={palette.ink}>
        {title}
      </Text>
      <Text size={13} color={palette.ink} style={{ lineHeight: 18 }}>
        {detail}
        {values ? (
          <Text font="bold" color={palette.lagoon}>
            {values}
          </Text>
        ) : null}
      </Text>
      {status ? (
        <Text font="bold" size={13} color={palette.ink} style={{ marginTop: 9 }}>
          {status}
        </Text>
      ) : null}
    </View>
  );
}

function Pictures({ card: { type, profileimage, image, send_to_email, send_to_img, send_to_name } }: { card: Card }) {
  if (type === 'powerup') return <PeoplePictures people={profileimage} />;
  if (type === 'spark noti') return image ? <Avatar picture={image} /> : null;
  return (
    <Touch
      label={send_to_name}
      disabled={!send_to_email}
      onPress={() => openProfileReaction(send_to_email, place)}
      style={styles.person}
    >
      <Avatar picture={send_to_img} />
    </Touch>
  );
}

/** Not everything can be reacted to: requests and some other entries have no card on the feed. */
function Answer({ card }: { card: Card }) {
  const email = useUser()?.email;
  const reacted = useLatest(card).congratulations?.some((reaction) => reaction.email === email);
  if (card.type === 'classroom gift')
    return <Picture source={require('#/images/profile_activity/coin.png')} width={28} height={28} />;
  if (!card.id || card.approval_reward || (card.type === 'spark noti' && !reacted)) return null;
  return <ReactButton card={card} place={place} popup />;
}

function SparkLink({ card: { type, link, link_en, button_label, button_label_th } }: { card: Card }) {
  const thai = useAppSelector((state) => state.main.language === 'th');
  const address = thai ? link || link_en : link_en || link;
  if (type !== 'spark noti' || !address) return null;
  return (
    <Touch onPress={() => openPage(address)} style={styles.link}>
      <Picture source={require('#/images/new_peer_feedback/ic_open_new.png')} width={18} height={18} />
      <Text font="medium" size={13} color={palette.violet}>
        {thai ? button_label_th || 'เปิดที่นี่' : button_label || 'Open here'}
      </Text>
    </Touch>
  );
}

const Helper = ({ card: { character_name, category_name } }: { card: Card }) => (
  <View style={styles.helper}>
    <Text size={12} color={palette.slate}>
      {`${character_name} is here to help you make `}
      <Text font="bold">{category_name}</Text>
      {' better'}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  person: { height: 32 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  helper: { padding: 16, backgroundColor: palette.mist },
});
