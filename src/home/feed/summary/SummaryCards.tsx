import { useState } from 'react';
import { VisuallyHiddenText } from '#/shared/common/VisuallyHiddenText';
import type { Company } from '#/shared/company';
import { useSay } from '#/shared/language';
import { Carousel } from './Carousel';
import { FiguresCard, IntroductionCard } from './FigureCards';
import { RecognitionClimate } from './RecognitionClimate';
import { isFirstDay } from './records';
import type { Summary } from './summary';
import { ValueCard } from './ValueCard';

interface Props {
  summary: Summary;
  company: Company;
  /** Names of the company values by which the feed is filtered. */
  chosen: readonly string[];
  onChoose: (value: string) => void;
}

/** The summary of recent recognition: the company's figures, then a card for each company value. */
export function SummaryCards({ summary, company, chosen, onChoose }: Props) {
  const say = useSay();
  const [introduces] = useState(isFirstDay);
  const [explains, setExplains] = useState(false);
  const values = (summary.hashtags ?? []).map((value) => (
    <ValueCard
      key={value.name}
      value={value}
      givers={Object.keys(summary.topgiver?.[value.name] ?? {}).reverse()}
      chosen={chosen.includes(value.name)}
      onChoose={company.hashtag.some(({ name }) => name === value.name) ? () => onChoose(value.name) : undefined}
    />
  ));
  const figures = <FiguresCard key=" figures" summary={summary} onPress={() => setExplains(true)} />;
  return (
    <>
      <VisuallyHiddenText role="heading">{say('Recognition Climate', 'บรรยากาศการชื่นชม')}</VisuallyHiddenText>
      <Carousel cards={[...(introduces ? [<IntroductionCard key=" introduction" />] : []), figures, ...values]} />
      {explains && <RecognitionClimate summary={summary} onClose={() => setExplains(false)} />}
    </>
  );
}
