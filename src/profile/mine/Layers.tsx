import {
  helperMsg,
  setMessageOption,
  setModalAddMyDirect,
  setModalContactUs,
  setModalDirectMgr,
  setModalEditMyDirect,
  setModalFilter,
  setModalHolidays,
  setModalLanguage,
  setModalStats,
  setModalTeamFeedback,
  setUpdateModalFilter,
} from '#/shared/actions';
import { AddMember } from '../dialogs/AddMember';
import { ContactUs } from '../dialogs/ContactUs';
import { ConversationStats } from '../dialogs/ConversationStats';
import { DirectManager } from '../dialogs/DirectManager';
import { DirectReport } from '../dialogs/DirectReport';
import { ActivityFilter } from '../dialogs/filters/ActivityFilter';
import { MessageFilter } from '../dialogs/filters/MessageFilter';
import { HolidayDates } from '../dialogs/HolidayDates';
import { ReplyRateHelp } from '../dialogs/ReplyRateHelp';
import { TeamFeedback } from '../dialogs/TeamFeedback';
import { EmojiReply } from '../thread/EmojiReply';
import { threadKinds } from '../thread/kinds';
import { MessageOptions } from '../thread/MessageOptions';
import { ThreadSheet } from '../thread/ThreadSheet';
import { ActivityCard } from './ActivityCard';
import { Flagged } from './Flagged';
import { LanguagePicker } from './LanguagePicker';

/**
 * Everything that opens over the profile; a later layer lies over an earlier one. A new dialog is one more line here:
 * a component with HostedProps, beside the field of the store that opens it. All of them are here for the scene's whole
 * life, and draw nothing before they first open.
 */
export const Layers = () => (
  <>
    {threadKinds.map(({ kind }) => (
      <ThreadSheet key={kind} kind={kind} />
    ))}
    <Flagged flag={setMessageOption} as={MessageOptions} />
    <ActivityCard />
    <Flagged flag={helperMsg} as={ReplyRateHelp} />
    <Flagged flag={setModalContactUs} as={ContactUs} />
    <Flagged flag={setModalFilter} as={MessageFilter} />
    <Flagged flag={setUpdateModalFilter} as={ActivityFilter} />
    <EmojiReply />
    <Flagged flag={setModalLanguage} as={LanguagePicker} />
    <Flagged flag={setModalTeamFeedback} as={TeamFeedback} />
    <Flagged flag={setModalDirectMgr} as={DirectManager} />
    <Flagged flag={setModalEditMyDirect} as={DirectReport} />
    <Flagged flag={setModalAddMyDirect} as={AddMember} />
    <Flagged flag={setModalHolidays} as={HolidayDates} />
    <Flagged flag={setModalStats} as={ConversationStats} />
  </>
);
