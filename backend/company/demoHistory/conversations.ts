import {
  aiman,
  arthit,
  chloe,
  daniel,
  emma,
  grace,
  helena,
  malee,
  nattapong,
  oliver,
  ploy,
  siriporn,
} from '../demoEmails';
import type { Mood } from '../languageModel/replies';
import type { Text } from '../questionBank/question';

/** A text, and its translation for readers of the other language, English or Thai. */
export type TranslatedText = readonly [text: string, translated: string];

export interface SeedMessage {
  by: string;
  /** Hours since the start of the thread. */
  after: number;
  text: TranslatedText;
  /** Coins that a guest gave with feedback on a session. */
  coin?: number;
}

interface Begun {
  from: string;
  to: string;
  daysAgo: number;
  /** "HH:mm" in the time zone of `from`. */
  time: string;
  lines?: readonly SeedMessage[];
}

interface Rated {
  /** From 0 (needs improvement) to 3 (truly outstanding). */
  rating: number;
  detail: string;
  /** Skills: name in English and Thai, number of chosen behaviours, and a comment. */
  excels: readonly (readonly [name: string, thai: string, signs: number, detail: string])[];
  improves: Rated['excels'];
}

/** Threads that don't start with the answer to a daily question, by kind. */
export type Conversation = Begun &
  (
    | ({ kind: 'peerfeedback' } & Rated)
    | { kind: 'quickfeedback'; rating: number; great: string; improve: string; excels: readonly TranslatedText[] }
    | { kind: 'checkin'; asked: TranslatedText; answer: TranslatedText }
    | { kind: 'welcome'; paragraphs: readonly [string, string, string] }
    | { kind: 'session'; title: string }
    | {
        kind: 'review';
        goal: [number, string];
        culture: [number, string];
        notes: string;
        focus: string;
        /** Number of lessons read in the learning plan for `focus`, if there is one. */
        learned?: number;
      }
  );

const easier: TranslatedText = ['What would make your week easier?', 'มีอะไรที่จะช่วยให้สัปดาห์นี้ง่ายขึ้นบ้าง?'];
const feeling: TranslatedText = ['How are you feeling today?', 'วันนี้รู้สึกอย่างไรบ้าง?'];

/** Threads of the demo personas. */
export const conversations: readonly Conversation[] = [
  {
    kind: 'checkin',
    from: malee,
    to: emma,
    daysAgo: 2,
    time: '10:12:00',
    asked: easier,
    answer: [
      'ถ้ามีรูปขั้นตอนการคืนสินค้าเป็นภาษาอังกฤษด้วยจะดีมากเลย ลูกค้าต่างชาติโทรมาถามทุกวัน',
      'It would help so much to have the pictures of how to return a parcel in English too. Customers from abroad call about it every day.',
    ],
  },
  {
    kind: 'peerfeedback',
    from: chloe,
    to: emma,
    daysAgo: 4,
    time: '11:40:00',
    rating: 2,
    detail:
      'Bring us in one step earlier. Your designs are already a joy to build; if we saw the first sketch, we could tell you which of them costs a day and which a month.',
    excels: [
      ['Communication', 'การสื่อสาร', 5, 'Your notes beside each screen answer my questions before I have them.'],
      [
        'Teamwork',
        'การทำงานเป็นทีม',
        4,
        'You gave the whole team the credit for the shared list, though it was your idea.',
      ],
    ],
    improves: [['Planning', 'การวางแผน', 2, 'Two of the last three handovers came on a Friday evening.']],
  },
  {
    kind: 'peerfeedback',
    from: arthit,
    to: daniel,
    daysAgo: 5,
    time: '15:05:00',
    rating: 1,
    detail: 'Tell us earlier when priorities change. We would gladly move things around, if we knew by Monday.',
    excels: [['Teamwork', 'การทำงานเป็นทีม', 5, 'You lent us two people in our busiest week without being asked twice.']],
    improves: [
      ['Communication', 'การสื่อสาร', 3, 'Decisions from the leads’ meeting reach engineering a few days late.'],
    ],
  },
  {
    kind: 'peerfeedback',
    from: malee,
    to: ploy,
    daysAgo: 6,
    time: '13:20:00',
    rating: 3,
    detail: 'ฟังลูกค้าเก่งมาก ภาพที่ทำออกมาเลยตรงกับสิ่งที่ลูกค้าสงสัยจริงๆ ไม่ใช่แค่สวยอย่างเดียว',
    excels: [
      ['Ownership', 'ความรับผิดชอบ', 6, 'แก้ภาพให้ภายในวันเดียวตอนที่กล่องพัสดุเปลี่ยนแบบ'],
      ['Communication', 'การสื่อสาร', 5, 'อธิบายให้ทีมเราฟังจนเอาไปตอบลูกค้าต่อได้เลย'],
    ],
    improves: [],
    lines: [
      {
        by: ploy,
        after: 2,
        text: [
          'ขอบคุณมากค่ะพี่มาลี ครั้งหน้าขอไปนั่งฟังสายลูกค้าด้วยนะคะ',
          'Thank you so much, Malee! Next time I would love to sit with you and listen to the calls.',
        ],
      },
    ],
  },
  {
    kind: 'checkin',
    from: siriporn,
    to: daniel,
    daysAgo: 8,
    time: '09:31:00',
    asked: feeling,
    answer: [
      'เหนื่อยนิดหน่อยเพราะช่วงรับคนใหม่ แต่ดีใจที่ทีมเราโตขึ้น ไว้ว่างๆ ชวนไปกินกาแฟด้วยนะ',
      'A little tired from all the interviews, but happy to see us grow. Take me along for a coffee when you have a moment.',
    ],
    lines: [
      {
        by: daniel,
        after: 1,
        text: [
          'Coffee tomorrow at ten? I am buying, and no interviews allowed.',
          'พรุ่งนี้สิบโมงไปกินกาแฟกันไหม เดี๋ยวเลี้ยงเอง ห้ามคุยเรื่องสัมภาษณ์',
        ],
      },
      { by: siriporn, after: 2, text: ['ตกลง! ☕️ เจอกันที่ร้านใต้ตึก', 'Deal! ☕️ See you in the café downstairs.'] },
    ],
  },
  {
    kind: 'session',
    from: oliver,
    to: emma,
    daysAgo: 13,
    time: '17:10:00',
    title: 'Icons that need no words',
    lines: [
      {
        by: oliver,
        after: 0,
        coin: 3,
        text: [
          'I threw away four of my own icons on the way home. Thank you, I think.',
          'ระหว่างทางกลับบ้านโยนไอคอนของตัวเองทิ้งไปสี่อัน ขอบคุณนะ (มั้ง)',
        ],
      },
      {
        by: nattapong,
        after: 1,
        coin: 1,
        text: ['สนุกมาก ชอบช่วงที่ให้ทายไอคอนของทีมอื่น', 'Great fun. I loved guessing the icons of the other teams.'],
      },
      {
        by: aiman,
        after: 3,
        coin: 5,
        text: [
          'The test with my grandmother works. She found the cancel button before I did.',
          'วิธีทดสอบกับคุณยายได้ผลจริง คุณยายหาปุ่มยกเลิกเจอก่อนเราอีก',
        ],
      },
      {
        by: chloe,
        after: 20,
        coin: 1,
        text: ['Could we do the same for error messages?', 'ทำแบบเดียวกันนี้กับข้อความแจ้งข้อผิดพลาดได้ไหม'],
      },
    ],
  },
  {
    kind: 'quickfeedback',
    from: grace,
    to: emma,
    daysAgo: 27,
    time: '14:45:00',
    rating: 2,
    great: 'You turned our dull welcome pack into something that people take home and show around.',
    improve: 'Say no to us now and then. We noticed that you finished it on a Sunday.',
    excels: [
      ['Creativity', 'ความคิดสร้างสรรค์'],
      ['Helpfulness', 'ความมีน้ำใจ'],
    ],
    lines: [
      {
        by: emma,
        after: 18,
        text: [
          'Thank you, Grace. You are right about the Sunday. Next time I will ask for two more days.',
          'ขอบคุณนะเกรซ เรื่องวันอาทิตย์นั้นพูดถูกเลย ครั้งหน้าจะขอเวลาเพิ่มสองวัน',
        ],
      },
      { by: grace, after: 19, text: ['And you will get them. 💜', 'แล้วจะได้แน่นอน 💜'] },
    ],
  },
  {
    kind: 'session',
    from: arthit,
    to: daniel,
    daysAgo: 30,
    time: '16:40:00',
    title: 'Feedback that lands',
    lines: [
      {
        by: arthit,
        after: 0,
        coin: 3,
        text: ['เอาไปใช้กับทีมวันรุ่งขึ้นเลย ได้ผลดีมาก', 'I used it with my team the very next day. It works.'],
      },
      {
        by: grace,
        after: 2,
        coin: 1,
        text: ['More role play, please. And fewer slides.', 'ขอแสดงบทบาทสมมติเยอะกว่านี้ แล้วก็ขอสไลด์น้อยลงหน่อย'],
      },
    ],
  },
  {
    kind: 'review',
    from: daniel,
    to: emma,
    daysAgo: 38,
    time: '10:00:00',
    goal: [
      4,
      'The new returns flow went live two weeks early, and calls about it fell by half. The shared list was not even among your goals.',
    ],
    culture: [4, 'You ask before you assume. Three teams now sit at one table because you drew the table.'],
    notes: 'Lead the redesign of the home screen from the first interview to the launch, with Aiman at your side.',
    focus: 'Practise giving dates that hold: ask engineering first, and add the day that you always need.',
    lines: [
      {
        by: emma,
        after: 5,
        text: [
          'Thank you for the trust. I would love to lead the home screen. May I begin with five customer interviews?',
          'ขอบคุณที่ไว้ใจ อยากเป็นคนนำงานหน้าโฮมมากเลย ขอเริ่มจากสัมภาษณ์ลูกค้าห้าคนก่อนได้ไหม',
        ],
      },
      { by: daniel, after: 7, text: ['Make it six, and take me along to one. 🎉', 'เอาหกคนเลย แล้วพาไปด้วยสักครั้งนะ 🎉'] },
    ],
  },
  {
    kind: 'review',
    from: daniel,
    to: ploy,
    daysAgo: 38,
    time: '11:30:00',
    goal: [3, 'คู่มือภาพเสร็จครบทั้งสิบสองเรื่อง และลูกค้าส่งต่อให้เพื่อนกันเอง'],
    culture: [4, 'ใส่ใจลูกค้าทุกคนเหมือนเป็นลูกค้าคนแรก'],
    notes: 'ลองเป็นพี่เลี้ยงให้น้องใหม่ของทีมในไตรมาสหน้า',
    focus: 'กล้าเสนอไอเดียในที่ประชุมใหญ่ ไอเดียของพลอยดีพอที่ทุกคนควรได้ยิน',
    lines: [
      {
        by: ploy,
        after: 3,
        text: [
          'ขอบคุณมากค่ะ จะลองพูดในประชุมเดือนหน้าหนึ่งเรื่องนะคะ',
          'Thank you so much. I will present one idea at the meeting next month.',
        ],
      },
    ],
  },
  {
    kind: 'review',
    from: helena,
    to: daniel,
    daysAgo: 44,
    time: '16:00:00',
    goal: [3, 'The relaunch arrived on time and within its budget, and nobody had to work at night for it.'],
    culture: [3, 'Every newcomer of the last year still talks about their first day in your team.'],
    notes: 'Take over the planning round of all product teams in spring.',
    focus:
      'Share decisions on the day they are made. Your team hears them first; the others should not hear them last.',
  },
  {
    kind: 'welcome',
    from: daniel,
    to: emma,
    daysAgo: 728,
    time: '09:05:00',
    paragraphs: [
      'Hello Emma, I am Daniel. I look after the design team and the coffee machine.',
      'We are so glad that you are here. Your portfolio has been hanging in our kitchen for a week.',
      'Ask me anything, at any time. And ask Ploy where to have lunch: she knows.',
    ],
    lines: [
      {
        by: emma,
        after: 1,
        text: [
          'What a welcome! Thank you. First question: where is the kitchen?',
          'ต้อนรับอบอุ่นมาก ขอบคุณค่ะ คำถามแรก: ห้องครัวอยู่ไหนคะ',
        ],
      },
    ],
  },
  {
    kind: 'welcome',
    from: grace,
    to: daniel,
    daysAgo: 1240,
    time: '09:30:00',
    paragraphs: [
      'Hi Daniel, I am Grace from People & Culture.',
      'Congratulations on your own team! You will do well: they already like your jokes.',
      'My door is open whenever leading people gets harder than drawing them.',
    ],
    lines: [{ by: daniel, after: 3, text: ['🙏', '🙏'] }],
  },
  {
    kind: 'review',
    from: daniel,
    to: aiman,
    daysAgo: 66,
    time: '14:30:00',
    goal: [
      3,
      'The prototype of the returns flow was ready for the customer tests in time, with three versions to compare.',
    ],
    culture: [3, 'Shared every dead end with the team, so that nobody had to walk into it twice.'],
    notes: 'Run the next round of customer tests alone, from the invitation to the summary.',
    focus: 'Presenting to customers',
    learned: 2,
  },
];

/** What the author of a thread writes after the first answer, in English and Thai. */
export const colleagueReplies: readonly TranslatedText[] = [
  [
    'Thank you, that helps! I will try it this week and tell you how it went.',
    'ขอบคุณนะ ช่วยได้มากเลย สัปดาห์นี้จะลองทำดู แล้วจะมาเล่าให้ฟังว่าเป็นยังไง',
  ],
  [
    'I had not seen it that way. Can we talk about it for ten minutes tomorrow?',
    'ไม่เคยมองมุมนี้มาก่อนเลย พรุ่งนี้ขอคุยเรื่องนี้สักสิบนาทีได้ไหม',
  ],
  ['Good to know that you read this. It means a lot to me.', 'ดีใจที่ได้อ่านข้อความนี้ มีความหมายกับเรามากเลย'],
  ['Deal. I will bring the first draft on Thursday.', 'ตกลงเลย เดี๋ยววันพฤหัสจะเอาร่างแรกมาให้ดู'],
];

/** What the reader of a thread replies to its first message, by the mood of that message. */
export const firstReplies: Record<Mood, readonly Text[]> = {
  worried: [
    [
      'Thank you for telling me, and not keeping it to yourself. I will see what I can change this week.',
      'ขอบคุณที่บอกกันตรงๆ ไม่เก็บไว้คนเดียวนะ สัปดาห์นี้จะดูว่าช่วยปรับอะไรได้บ้าง',
      'Terima kasih kerana memberitahu saya dan tidak memendamnya seorang diri. Minggu ini saya akan lihat apa yang boleh diubah.',
      'Que bom que você me contou, em vez de guardar para si. Nesta semana vou ver o que posso mudar.',
    ],
    [
      'I am glad that you wrote this. You do not have to solve it alone. What should we begin with?',
      'ดีใจที่เขียนมาบอกนะ เรื่องนี้ไม่ต้องแก้คนเดียว อยากให้เริ่มช่วยจากตรงไหนก่อน',
      'Saya lega anda menulis tentang hal ini. Anda tidak perlu menyelesaikannya seorang diri. Kita mulakan dari mana?',
      'Que bom que você escreveu. Você não precisa resolver isso sem ajuda. Por onde começamos?',
    ],
    [
      'I hear you, and it matters to me. Give me a day or two to see what I can do, and remind me if I go quiet.',
      'เข้าใจเลย เรื่องนี้สำคัญกับเราเหมือนกัน ขอเวลาวันสองวันไปดูว่าทำอะไรได้บ้าง ถ้าเงียบไปทวงได้เลยนะ',
      'Saya faham, dan perkara ini penting bagi saya. Beri saya sehari dua untuk melihat apa yang boleh dibuat, dan ingatkan saya jika saya senyap.',
      'Entendo, e isso é importante para mim. Me dê um ou dois dias para ver o que posso fazer, e pode me cobrar se eu sumir.',
    ],
  ],
  happy: [
    [
      'You have just made my day. Thank you for writing it down!',
      'อ่านแล้วยิ้มทั้งวันเลย ขอบคุณที่เขียนมาเล่านะ',
      'Mesej ini menceriakan hari saya. Terima kasih kerana menulisnya!',
      'Isso alegrou o meu dia. Que bom que você escreveu!',
    ],
    [
      'That is lovely to hear. Let us make sure that it stays this way.',
      'ได้ยินแบบนี้แล้วดีใจมาก มาช่วยกันรักษาไว้แบบนี้นะ',
      'Seronok mendengarnya. Mari kita pastikan ia kekal begini.',
      'Que notícia boa. Vamos cuidar para que continue assim.',
    ],
    [
      'Good news travels too slowly here. May I pass this on?',
      'ข่าวดีแบบนี้น่าให้คนอื่นได้ยินด้วย ขอเล่าต่อได้ไหม',
      'Berita baik begini patut didengar oleh orang lain juga. Boleh saya sampaikan?',
      'Uma notícia boa assim merece mais ouvintes. Posso passar adiante?',
    ],
  ],
  // The mood is only guessed from typical words, so these also have to suit bad news.
  plain: [
    [
      'Thank you for writing this. I would like to hear more. Shall we talk about it over a coffee?',
      'ขอบคุณที่เขียนมานะ อยากฟังเพิ่มอีกหน่อย ไว้ไปคุยกันต่อตอนกินกาแฟไหม',
      'Terima kasih kerana menulis tentang hal ini. Saya ingin tahu lebih lanjut. Apa kata kita berbual sambil minum kopi?',
      'Li com atenção e quero ouvir mais. Vamos conversar sobre isso tomando um café?',
    ],
    [
      'I read this twice, because it matters. Is there anything I can do?',
      'อ่านสองรอบเลย เพราะเป็นเรื่องสำคัญ มีอะไรให้ช่วยบอกได้เลยนะ',
      'Saya membacanya dua kali kerana ia penting. Ada apa-apa yang boleh saya bantu?',
      'Li duas vezes, porque é importante. Posso fazer alguma coisa?',
    ],
    [
      'Thank you for the honest answer. It helps me to see what matters to you.',
      'ขอบคุณที่ตอบตรงๆ นะ ช่วยให้เห็นชัดขึ้นว่าอะไรสำคัญกับคุณ',
      'Terima kasih atas jawapan yang jujur. Ia membantu saya melihat apa yang penting bagi anda.',
      'Agradeço a resposta sincera. Ela me ajuda a ver o que é importante para você.',
    ],
  ],
};
