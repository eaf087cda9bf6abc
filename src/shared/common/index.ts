export { Button, ButtonPicker } from './Button';
export { Card, CardSection } from './Card';
export { Input } from './Input';
export { InputView } from './InputView';
export { Spinner } from './Spinner';
export { BackButton } from './BackButton';
export {
  CardQuiz,
  CardSendGift,
  SkipButton,
  SubmitButton,
  SubmitButton2,
  SubmitButtonTH,
  WhiteButton,
} from './RaisedButton';
export { CardCongrate, QuizView, QuizViewTH, SubmitButtonColor, SubmitView } from './StripButton';
export { CommonViewPage, PageDots, SelectedViewPage } from './PageDots';
export {
  AllCardReward,
  CardReward,
  CompanyCardReward,
  GiftShopCard,
  LocalFavsCardReward,
} from './rewards/CatalogueCard';
export { RedeemedCardReward } from './rewards/RedeemedCardReward';
export { GiftedCoin, GifNotSupportedToast, Toast, useToast } from './Toast';
export { AskDialog, type DialogTexts } from './AskDialog';
export { Avatar } from './Avatar';
export { Dialog, Over, Paragraph } from './Dialog';
export { Film, type FilmControls } from './Film';
export { HoldToConfirm } from './HoldToConfirm';
export { Notice } from './Notice';
export { Picture } from './Picture';
export { ProfilePic } from './ProfilePic';
export { Sheet } from './Sheet';
export { TabView } from './TabView';
export { Text } from './Text';
export { Touch } from './Touch';
