import type { QuestionPageProps } from '#/questions/page/questionPageProps';
import { Congratulation } from '#/shared/congratulation/Congratulation';
import { coin, gem, type Kind } from '#/shared/congratulation/kinds';
import { closeQuestion } from '#/shared/questions/closeQuestion';
import { leaveQuestion } from '#/shared/questions/leaveQuestion';

/** An award as a page of the check-in. The back end has already paid it, so the balance does not change. */
const awardPage = (kind: Kind) =>
  function AwardPage({ item }: QuestionPageProps) {
    return (
      <Congratulation
        kind={kind}
        card={{ point: item.points, type: 'powerup' }}
        onTake={() => void closeQuestion(item)}
        onDone={() => leaveQuestion(item)}
      />
    );
  };

export const GemPage = awardPage(gem);
export const CoinPage = awardPage(coin);
