import { type Action, type Deferred, type Main, type MyUser, type QuestionItem, types } from '#/app/store';
import { emptyComposer, writers } from '#/app/store/main';
import { setter } from './setter';

/** The creator that fills one field of the store's `main`. */
const fill = <F extends keyof Main>(field: F) => setter<Main[F]>(types[writers[field]]);

/** Shows a changed user. The store gets a copy, so that the next change is noticed too. */
export const updateMyuser = (user: MyUser): Action => ({ type: types.MYUSER, payload: { ...user } });

// Interface switches
export const languageChanged = fill('language');
export const soundChanged = fill('sound');
export const animateChanged = fill('animate');

// The company
export const setAllUsers = fill('all_users');

// Time on a screen
export const stDate = fill('startDate');

// The question list
export const setQuestionsChanged = fill('questions');
export const pageChanged = fill('page');
export const totalPageChanged = fill('totalPage');
export const congratulationsChanged = fill('congratulations');

// Inbox and profile
export const messageChanged = fill('message');
export const messageChangedTranslate = fill('message_translate');
export const messageReload = fill('messagereload');
export const loadingMessage = fill('loading_message');
export const messageNoti = fill('messagenotify');
export const clickUpdateCard = fill('congratscard');
export const clickNewReaction = fill('newreaction');
export const clickOpenModalProfile = fill('emailprofile');
export const helperMsg = fill('helper_msg');
export const setScrollHeader = fill('scroll_header');
export const totalreplyMsg = fill('total_reply_msg');
export const replyrateMsg = fill('reply_rate_msg');
export const updateReplyInsights = fill('reply_insights');
export const setMessageOption = fill('message_options');
export const copyMessage = fill('message_copy');
export const setModalEmoji = fill('modal_emoji');
export const setModalLanguage = fill('modal_language');
export const setModalStats = fill('modal_stats');
export const setModalTeamFeedback = fill('modal_teamfeedback');
export const setModalContactUs = fill('isModalContactUs');
export const setModalDirectMgr = fill('isModalDirectMgr');
export const setModalAddMyDirect = fill('isModalAddMyDirect');
export const setModalEditMyDirect = fill('isModalEditMyDirect');
export const setEditMyDirect = fill('editMyDirect');
export const setModalIntegrations = fill('isModalIntegrations');
export const integrationsChanged = fill('integrationChanged');
export const setDirecReport = fill('direct_report');
export const setDirecReportUnReplyQty = fill('direct_report_qty_unreply');
export const setModalHolidays = fill('isModalDateRankPicker');
export const setDateRangeHolidays = fill('dateRange');
export const setModalFilter = fill('isModalFilterVisible');
export const setUpdateModalFilter = fill('updateModalFilter');
export const setFilterUpdate = fill('filterupdate');
export const setFilter = fill('filter');
export const setMessageInput = fill('messageinput');
export const setConversation = fill('conversation');
export const setDefaultMessageInput = () => setMessageInput(emptyComposer);

// University
export const reloadClassRoomTopicList = fill('reload_classroom_topic');
export const universityReload = fill('universityreload');
export const classdetailReload = fill('classdetailreload');
export const signupClassRoom = fill('signup_classroom');
export const clickOpenModalClass = fill('dataclass');
export const clickOpenModalRequest = fill('datarequest');
export const reloadTagRequest = fill('datatag');
export const reloadeTopicPage = fill('reload_topic_page');

// Town hall and comment threads
export const townhallReload = fill('townhallreload');
export const giftCoinTownhall = fill('giftcointownhall');
export const showGiftToast = fill('show_gift_toast_townhall');
export const setCommentName = fill('comment_name');
export const setTranSlate = fill('translate');
export const showTranSlateLabel = fill('translate_label');
export const clickOpenModalProfile2 = fill('emailprofile2');

// Rewards
export const updateRewards = fill('rewards');
export const refreshReward = fill('refresh_reward');
export const setInitiateId = fill('initiate_id');
export const setInitiateId2 = fill('initiate_id2');

// Houses, village, achievements
export const clickToHouses = fill('houses');
export const selectAchievement = fill('select_achievement');
export const selectHouseDone = () => fill('select_house_done')(true);

// Running track
export const setUserRunning = fill('user_running');
export const backRunning = fill('back_running');

// Battle mode
export const initMissionHouses = fill('mission_houses');
export const fetchResolvedMission = fill('fetch_resolve_mission');

// Question header
export const setGuideProfile = fill('guide_profile');

/** Shows the page after the full-height one, and loads the page behind it. */
export const loadNextPageBefore =
  (pages: readonly QuestionItem[]): Deferred =>
  (dispatch) => {
    const current = pages.findIndex(({ height }) => height === '100%');
    const changes = [{ height: 0, load: false }, { height: '100%' }, { load: true }];
    const moved = pages.map((page, index) => (current < 0 ? page : { ...page, ...changes[index - current] }));
    dispatch(setQuestionsChanged([]));
    dispatch(setQuestionsChanged(moved));
  };
