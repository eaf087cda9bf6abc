import { useLanguage } from '#/app/store/language';
import { useCompany } from '#/shared/company';
import type { Card } from './card';
import { Pieces } from './Pieces';
import { sentenceOf } from './sentence';

interface Props {
  card: Card;
  /** Told in the card's pop-up. */
  popup?: boolean;
}

const NewLevel = ({ card, popup }: Props) => {
  const { house_village: village } = useCompany();
  return <Pieces pieces={sentenceOf(card, { language: useLanguage(), village, popup })} />;
};

const News = ({ card, popup }: Props) => <Pieces pieces={sentenceOf(card, { language: useLanguage(), popup })} />;

/** What happened, in one sentence. Only news of a level has to ask what the company plays for. */
export const CardSentence = (props: Props) =>
  props.card.type === 'powerskill' ? <NewLevel {...props} /> : <News {...props} />;
