import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { type TabBarProps, TabView } from '#/shared/common/TabView';
import { Toast, useToast } from '#/shared/common/Toast';
import { TextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useCompany } from '#/shared/company';
import { useSay } from '#/shared/language';
import { readTeamNames } from '#/shared/people/teams';
import { useRecord } from '#/shared/reading';
import { useTimers } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';
import { userDay } from '#/shared/time';
import { CheckInToast } from './checkin/CheckInToast';
import { CultureAdd } from './culture/CultureAdd';
import { Banner, HouseWord } from './head/Banner';
import { Names } from './head/Names';
import { tenure } from './head/tenure';
import { Medals } from './medals/Medals';
import { CloseButton } from './page/CloseButton';
import { Sight, SightOf } from './page/sight';
import { useNotch } from './page/useNotch';
import { pageKinds } from './pageKinds';
import { Leaderboards } from './ranks/Leaderboards';
import { readIsMeasured } from './records';
import { TopSkills } from './skills/TopSkills';
import { ProfileOrgTab } from './tabs/ProfileOrgTab';
import { ProfilePowersTab } from './tabs/ProfilePowersTab';
import { ProfileRelationshipsTab } from './tabs/ProfileRelationshipsTab';
import { ProfileTabsBar } from './tabs/ProfileTabsBar';
import { type Profile, useProfile } from './useProfile';

/** The rings have wound back by then. */
const REVEAL = 2500;

/** Once the rings are gone and all figures are here, the user's own engagement shows itself. */
function useReveal({ email, isOwn, isFresh }: Profile): boolean {
  const { record: isMeasured } = useRecord(readIsMeasured, isOwn ? email : undefined);
  const [isTime, setIsTime] = useState(false);
  const after = useTimers();
  useEffect(() => void after(REVEAL, () => setIsTime(true)), [after]);
  return isTime && isFresh && isMeasured === true;
}

/** Who it is shows first: to compare somebody with thousands of others takes a moment. */
function useIsPainted(): boolean {
  const [isPainted, setIsPainted] = useState(false);
  const after = useTimers();
  useEffect(() => void after(0, () => setIsPainted(true)), [after]);
  return isPainted;
}

/** Tells the back end of a visit, once. */
function useVisit({ isOwn, isFresh, person }: Profile): void {
  const { noteVisit } = pageKinds[isOwn ? 'own' : 'colleague'];
  const noted = useRef(false);
  useEffect(() => {
    if (!isFresh || noted.current) return;
    noted.current = true;
    noteVisit?.(person).catch((error: unknown) => console.warn('The visit was not noted', error));
  }, [noteVisit, isFresh, person]);
}

function Joined({ workdate, percent }: { workdate: string; percent: number }) {
  const { timezone } = useCompany();
  return (
    <TextLanguage.Provider value="en">
      <Toast>
        {tenure(workdate, userDay(timezone))} • {percent}% joined after
      </Toast>
    </TextLanguage.Provider>
  );
}

const FAR = 300;

const tabsBar = (props: TabBarProps) => <ProfileTabsBar {...props} />;

/** Everything about one person, from their picture down to whom they work with. */
export function ProfilePage({ email, onClose }: { email: string; onClose: () => void }) {
  const say = useSay();
  const profile = useProfile(email);
  const { person, isOwn } = profile;
  const { Portrait, UnderName, AboutMe, Badges } = pageKinds[isOwn ? 'own' : 'colleague'];
  const revealed = useReveal(profile);
  useVisit(profile);
  const isPainted = useIsPainted();
  const { record: teams } = useRecord(readTeamNames, person.company);
  const [joined, tellJoined] = useToast<true>();

  const notch = useNotch();
  const { height } = useWindowDimensions();
  const [sight] = useState(() => new Sight());
  const page = useRef<ScrollView>(null);
  const [isFar, setIsFar] = useState(false);
  const read = (offset: number) => {
    sight.reach(offset + height);
    setIsFar(offset > FAR);
  };
  const tabs = [
    { label: say('Powers', 'ทักษะ'), content: <ProfilePowersTab profile={profile} /> },
    { label: say('Org', 'แผนผังองค์กร'), content: <ProfileOrgTab profile={profile} /> },
    { label: say('Relationships', 'ความสัมพันธ์'), content: <ProfileRelationshipsTab profile={profile} /> },
  ];
  return (
    <SightOf sight={sight}>
      <View style={styles.page}>
        <ScrollView
          ref={page}
          onLayout={() => read(0)}
          onScroll={({ nativeEvent }) => read(nativeEvent.contentOffset.y)}
          scrollEventThrottle={16}
          keyboardShouldPersistTaps="handled"
          automaticallyAdjustKeyboardInsets
          contentContainerStyle={styles.content}
        >
          <Banner profile={profile} />
          <View style={[styles.head, { paddingTop: 30 + notch }]}>
            <HouseWord profile={profile} />
            <Portrait profile={profile} revealed={revealed} />
            <Names profile={profile} teamName={teams?.[person.team]} onJoined={() => tellJoined(true)} />
            <UnderName profile={profile} revealed={revealed} />
          </View>
          <AboutMe profile={profile} />
          <Medals profile={profile} />
          {isPainted && <Leaderboards profile={profile} />}
          {Badges && <Badges profile={profile} />}
          <TopSkills profile={profile} />
          <CultureAdd profile={profile} />
          <View style={styles.tabs}>
            <TabView locked tabs={tabs} bar={tabsBar} />
          </View>
        </ScrollView>
        <View style={[styles.close, { top: 28 + notch }]}>
          <CloseButton white={isFar} onPress={onClose} />
        </View>
        {isFar && (
          <Touch
            label={say('Back to top', 'กลับขึ้นด้านบน')}
            onPress={() => page.current?.scrollTo({ y: 0, animated: true })}
            style={[styles.top, { top: 28 + notch }]}
          >
            <Picture source={require('#/images/profile/go_top.png')} width={48} height={48} />
          </Touch>
        )}
        {joined && <Joined workdate={person.workdate} percent={person.workdate_percent ?? 0} />}
        <CheckInToast />
      </View>
    </SightOf>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.white },
  content: { paddingBottom: 48 },
  head: { alignItems: 'center', gap: 8 },
  tabs: { marginTop: 32 },
  close: { position: 'absolute', left: 26 },
  top: { position: 'absolute', alignSelf: 'center' },
});
