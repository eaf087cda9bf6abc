import { Text, TextLanguage } from '#/shared/common/Text';

/** By talent type, as the records spell it: one has a trailing space. */
const captions: Readonly<Record<string, string>> = {
  'Up-and-coming': "YOU'RE UP-AND-COMING",
  Supported: "YOU'RE IMPRESSIVE",
  Underutilized: "YOU'RE A STANDOUT",
  'Rising Star': "YOU'RE A RISING STAR",
  Contributor: "YOU'RE A CONTRIBUTOR",
  'High Contributor': "YOU'RE A HIGH CONTRIBUTOR",
  'Activated ': "YOU'RE A SUPER CONTRIBUTOR",
  'High Performer': "YOU'RE A HIGH PERFORMER",
  'Core Player': "YOU'RE A CORE PLAYER",
  Developing: "YOU'RE GROWING",
  'Crowd Favorite': "YOU'RE A CROWD FAVORITE",
  'High Potential': "YOU'RE ACCELERATING",
  'Hidden Talent': "YOU'RE A HIDDEN GEM",
  'Solid Performer': "YOU'RE A SOLID PERFORMER",
  Superstar: "YOU'RE A SUPERSTAR",
};

interface Props {
  talent_type: string;
  talent_color: string;
}

/** Caption for the user's talent type. */
export const TalentTypeCaption = ({ talent_type, talent_color }: Props) => (
  <TextLanguage.Provider value="en">
    <Text font="bold" size={14} color={talent_color} numberOfLines={1}>
      {captions[talent_type]}
    </Text>
  </TextLanguage.Provider>
);
