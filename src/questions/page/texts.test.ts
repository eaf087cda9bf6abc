import type { QuestionItem } from '#/app/store';
import { questionText } from './texts';

const item = (texts: object): QuestionItem => ({ key: 'k', page: 2, show: true, introduce: false, ...texts });
const both = { quest_name: 'ทำไม', quest_name_en: 'Why?' };

test.each([
  ['pt', { ...both, questions: { pt: 'Por quê?' } }, 'Por quê?'],
  ['th', both, 'ทำไม'],
  ['ms', both, 'Why?'],
  ['en', { quest_name: 'ทำไม' }, 'ทำไม'],
  ['th', { quest_name_en: 'Why?' }, 'Why?'],
  ['en', { questions: { en: '', th: 'ทำไม' } }, 'ทำไม'],
])('in %s: %j', (language, texts, shown) => expect(questionText(item(texts), language)).toBe(shown));
