import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { ProfilePic } from '#/shared/common/ProfilePic';
import { TalentTypeCaption } from '#/shared/congratulation/TalentTypeCaption';
import { levelBadge } from '#/shared/houses/levelBadge';
import { PeopleField, type PersonChoice } from '#/shared/people';
import { BadgedFace, RankedPerson } from '#/shared/people/RankedPerson';
import { gold, palette, signal } from '#/shared/style/palette';

const row = { flexDirection: 'row', alignItems: 'center', gap: 16 } as const;

const colleagues = ['Nina Keller', 'Nop Srisai', 'Anong Chaiyo'].map((title) => ({ email: title, title, image: '' }));

function People() {
  const [value, setValue] = useState<PersonChoice>({ text: 'n' });
  return (
    <View style={{ height: 150 }}>
      <PeopleField
        people={colleagues}
        search={{ few: 'everybody' }}
        details={() => ({ note: 'Design' })}
        value={value}
        onChange={setValue}
        placeholder="Select Recipient"
      />
    </View>
  );
}

export const people: Record<string, ReactNode> = {
  'ProfilePic, Avatar': (
    <View style={row}>
      {[0, 0.25, 0.5, 0.75, 1].map((engagement) => (
        <ProfilePic key={engagement} picture="" engagement={engagement} color={gold.main} />
      ))}
      <ProfilePic picture="" size={76} thickness={4} engagement={0.6} color={palette.leaf} />
      <Avatar picture="" size={24} />
    </View>
  ),
  TalentTypeCaption: (
    <View style={{ alignSelf: 'center', padding: 8, borderRadius: 16, backgroundColor: signal.yellow }}>
      <TalentTypeCaption talent_type="Superstar" talent_color="#671D88" />
    </View>
  ),
  PeopleField: <People />,
  RankedPerson: (
    <View style={{ backgroundColor: palette.white }}>
      <RankedPerson
        rank={1}
        face={<BadgedFace picture="" badge={levelBadge('', 2, true)} />}
        name="Nina Keller"
        note="Runs twice as fast"
        figure="12.4 km"
        onPress={() => undefined}
      />
      <RankedPerson
        striking
        rank={1204}
        face={<BadgedFace picture="" />}
        name="You"
        figure="0.0 km"
        style={{ backgroundColor: palette.night }}
      />
    </View>
  ),
};
