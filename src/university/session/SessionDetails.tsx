import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { Huddles } from '#/shared/audience/Huddles';
import { useAmountInWords } from '#/shared/common/currencies';
import { LinkedText } from '#/shared/common/LinkedText';
import { Picture } from '#/shared/common/Picture';
import type { PictureSource } from '#/shared/common/pictureSource';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { PersonPicture } from '#/shared/people';
import { freePlaces, guestsOf, type ListedSession, minutesOf, organiserOf, startOf } from '#/shared/sessions/session';
import { palette } from '#/shared/style/palette';
import { dayjs } from '#/shared/time';
import { useUser } from '#/shared/user';
import { MemberPictures, SmallLink } from '../MemberPictures';

interface LineProps {
  icon: PictureSource;
  children: ReactNode;
}

const IconRow = ({ icon, children }: LineProps) => (
  <View style={styles.line}>
    <Picture source={icon} width={20} height={20} />
    {children}
  </View>
);

function Organiser({ session }: { session: ListedSession }) {
  const say = useSay();
  const { create_user: email } = session;
  const name = organiserOf(session);
  return (
    <View style={styles.line}>
      <Touch label={name} onPress={() => open('profileview', { email })}>
        <PersonPicture email={email} size={32} />
      </Touch>
      <Text size={15} color={palette.ink}>
        {say('Led by ', 'นำโดย ')}
        <Text font="bold">{name}</Text>
      </Text>
    </View>
  );
}

/** Largest number of places shown. */
const MOST = 50;

function Guests({ session }: { session: ListedSession }) {
  const guests = guestsOf(session);
  const shown = guests.slice(0, MOST).map(({ email }) => email);
  const free = freePlaces(session);
  return (
    <MemberPictures
      title={`SIGN UPS (${free} spots avaliable)`}
      emails={shown}
      freePlaces={Math.min(free, MOST - shown.length)}
      aside={
        guests.length > 0 && (
          <SmallLink onPress={() => open('viewallmembers', { title: 'Session Sign Ups', signup: guests })}>
            View All
          </SmallLink>
        )
      }
    />
  );
}

interface Props {
  session: ListedSession;
  /** Already translated, if the user has asked for that. */
  name: string;
  description: string;
  /** Shown below the name. */
  translation?: ReactNode;
  /** Buttons below the details. */
  children?: ReactNode;
}

/** Details of a session: description, time, place, price and guests. */
export function SessionDetails({ session, name, description, translation, children }: Props) {
  const timezone = useUser()?.timezone;
  const { class_datetime, class_location, class_price, huddles } = session;
  const price = useAmountInWords('coin', class_price ?? 0);
  return (
    <View style={styles.details}>
      <View style={styles.words}>
        {huddles && <Huddles huddles={huddles} />}
        <Text font="bold" size={20} color={palette.ink} role="heading">
          {name}
        </Text>
        {translation}
        <LinkedText size={15} color={palette.ink} style={styles.description}>
          {description}
        </LinkedText>
        <Organiser session={session} />
        <IconRow icon={require('#/images/university/calendar.png')}>
          <Text size={15} color={palette.ink}>
            {class_datetime ? dayjs(startOf(session, timezone)).format('MMMM D, YYYY h:mm A') : '-'}
          </Text>
        </IconRow>
        <IconRow icon={require('#/images/university/clock.png')}>
          <Text size={15} color={palette.ink}>
            {minutesOf(session)} min
          </Text>
        </IconRow>
        <IconRow icon={require('#/images/university/pin.png')}>
          <LinkedText size={15} color={palette.ink} style={styles.place}>
            {class_location}
          </LinkedText>
        </IconRow>
      </View>
      <Guests session={session} />
      <View accessible role="img" aria-label={`PRICE ${price}`} style={styles.price}>
        <Text font="bold" size={15} color={palette.ink}>
          PRICE
        </Text>
        <Picture source={require('#/images/icon_menu_item/ic_coin.png')} width={20} height={20} />
        <Text font="bold" size={15} color={palette.ink}>
          {class_price}
        </Text>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  details: { gap: 8, paddingVertical: 20 },
  words: { gap: 12, paddingHorizontal: 16 },
  description: { lineHeight: 22 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  place: { flexShrink: 1 },
  price: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingTop: 16 },
});
