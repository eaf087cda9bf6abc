import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { PeopleField, type PersonChoice } from '#/shared/people';
import { darker, gold, palette } from '#/shared/style/palette';
import * as common from '..';

const row = { flexDirection: 'row', alignItems: 'center', gap: 16 } as const;

const colleagues = ['Nina Keller', 'Nop Srisai', 'Anong Chaiyo'].map((title) => ({ email: title, title, image: '' }));

const openers = { Dialog: true, Sheet: true, 'Hold to confirm': true };
type Opener = keyof typeof openers;

function Overlays() {
  const [open, setOpen] = useState<Opener>();
  const close = () => setOpen(undefined);
  const [confirmed, tell] = common.useToast<string>();
  return (
    <View style={{ gap: 8 }}>
      {(Object.keys(openers) as Opener[]).map((name) => (
        <common.SubmitView
          key={name}
          backgroundColor={palette.teal}
          borderColor={darker(palette.teal)}
          onPress={() => setOpen(name)}
        >
          {name}
        </common.SubmitView>
      ))}
      {open === 'Hold to confirm' && (
        <common.HoldToConfirm
          onConfirm={() => {
            close();
            tell('Confirmed');
          }}
          onGiveUp={close}
        />
      )}
      {confirmed && <common.Toast>{confirmed}</common.Toast>}
      {open === 'Sheet' && (
        <common.Sheet onClose={close}>
          <View style={{ height: 240, padding: 24 }}>
            <common.Text size={16}>Swipe down, tap beside it or go back.</common.Text>
          </View>
        </common.Sheet>
      )}
      <common.Dialog
        visible={open === 'Dialog'}
        title="Question Frequency"
        onClose={close}
        choices={[
          { label: 'CANCEL', onPress: close, quiet: true },
          { label: 'GOT IT!', onPress: close },
        ]}
      >
        Some questions come every day, others once a week or once a month.
      </common.Dialog>
    </View>
  );
}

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
        <common.ProfilePic key={engagement} picture="" engagement={engagement} color={gold.main} />
      ))}
      <common.ProfilePic picture="" size={76} thickness={4} engagement={0.6} color={palette.leaf} />
      <common.Avatar picture="" size={24} />
    </View>
  ),
  PeopleField: <People />,
  'Dialog, Sheet, HoldToConfirm': <Overlays />,
  TabView: (
    <View style={{ height: 90 }}>
      <common.TabView
        first={1}
        tabs={['ACTIVITY', 'MESSAGES', 'SETTINGS'].map((label) => ({
          label,
          content: <common.Text color={palette.white}>{label.toLowerCase()}</common.Text>,
        }))}
      />
    </View>
  ),
};
