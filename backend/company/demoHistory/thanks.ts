import { hannah, kanya, lin } from '../demoEmails';
import type { Language } from '../roster';

type Reasons = Record<Language, string[]>;

/** Reasons for thanks, by the company value that they show. Each continues the sentence "… got +2 coins from … for". */
export const thanks: Record<string, Reasons> = {
  value1: {
    en: [
      'finding the bug that had been hiding for two weeks',
      'getting the contract signed one day before the deadline',
      'telling me on Monday that Friday would not work, when we could still do something about it',
      'staying until the last box of the move was unpacked',
      'checking the invoice numbers a third time, and catching the wrong one',
      'writing down what we had agreed before anybody could forget it',
      'closing forty old tickets that the rest of us had learned not to see',
      'saying “that was my mistake” and having the fix ready an hour later',
      'turning my messy notes into slides I was proud of',
      'taking the call at seven in the morning so that the delivery left on time',
      'sitting with me through the whole release night, because you noticed that I was the only one who knew the old system, and writing it all down so that I will never be the only one again',
    ],
    th: [
      'อยู่ช่วยเช็กสต็อกจนเสร็จ ทั้งที่เลิกงานแล้ว',
      'เตรียมเอกสารให้ครบก่อนถึงวันนัด',
      'ตรวจตัวเลขให้อีกรอบ ทำให้ไม่พลาด',
      'บอกตั้งแต่ต้นสัปดาห์ว่างานจะไม่ทัน เลยแก้แผนได้ก่อนสาย',
      'ตามเรื่องใบเสนอราคาจนลูกค้าเซ็นในวันเดียว',
      'รับสายตอนเจ็ดโมงเช้า ของเลยออกทันรถเที่ยวแรก',
      'เคลียร์งานค้างของทั้งทีมโดยไม่ต้องรอให้ใครขอ',
      'จดสรุปประชุมให้ครบ ทุกคนเลยรู้ว่าต้องทำอะไรต่อ',
      'อยู่เป็นเพื่อนจนระบบกลับมาใช้ได้ตอนตีสอง แล้วเช้าวันรุ่งขึ้นยังเขียนสรุปไว้ให้ทุกคนอ่าน เพราะไม่อยากให้ใครต้องเจอปัญหาเดิมอีก ทีมเราเลยนอนหลับสนิทมาทั้งเดือน',
    ],
    ms: [
      'membantu saya menyiapkan laporan pada saat akhir',
      'menyemak semula inventori walaupun waktu kerja sudah tamat',
      'memaklumkan awal tentang kelewatan supaya kami sempat merancang',
    ],
    'pt-br': [
      'achar o erro na planilha antes de todo mundo',
      'avisar na segunda que o prazo de sexta não ia dar',
      'ficar até a última caixa da mudança',
    ],
  },
  value2: {
    en: [
      'covering the late shift so that I could see my daughter on stage',
      'looking after the plants while half the office was away',
      'reading my proposal on the train home',
      'sitting down next to me when the spreadsheet had won',
      'noticing that I was quiet in the meeting, and asking afterwards',
      'lending us two of your people in the busiest week of the year',
      'bringing soup on the day when everybody had a cold',
      'taking my on-call night when the flight was late',
      'taking a whole afternoon to show me how the forecast works, because I was afraid to ask for the third time; this month I made my first one alone, and it was right',
    ],
    th: [
      'ช่วยรับสายลูกค้าแทนตอนที่ติดประชุมยาว',
      'คอยถามไถ่ตอนที่งานหนักมากๆ',
      'จัดงานวันเกิดเล็กๆ ให้ทีมได้ยิ้มกัน',
      'สลับเวรให้ในวันที่ลูกไม่สบาย',
      'ซื้อข้าวเที่ยงมาเผื่อตอนที่ทุกคนลุกจากโต๊ะไม่ได้',
      'แบ่งคนมาช่วยในสัปดาห์ที่ยุ่งที่สุดของปี',
      'นั่งทำไฟล์เป็นเพื่อนจนเสร็จ ไม่ปล่อยให้ทำคนเดียว',
    ],
    ms: ['menggantikan saya ketika anak saya demam', 'menemani saya menyiapkan kerja hingga selesai'],
    'pt-br': ['segurar as pontas enquanto eu estava no médico', 'ouvir com calma quando tudo deu errado'],
  },
  value3: {
    en: [
      'a brilliant idea in the Tuesday workshop',
      'asking the question that nobody dared to ask',
      'telling me honestly what was missing in my pitch',
      'learning enough Thai to order lunch for the whole team',
      'trying the new tool first, and writing down every trap',
      'bringing the data I needed before I knew I needed it',
      'showing us how the warehouse really works, boots and all',
      'building a small test over the weekend that settled a long debate',
      'sharing what went wrong in the pilot, so that we can skip that part',
      'the lunch talk about bees that turned out to be about planning',
      'saying in the big meeting that the new plan would cost our night shift their weekends, and coming back with a better one two days later, because nobody else had counted the hours',
    ],
    th: [
      'ไอเดียแคมเปญที่ทำให้ยอดจองเพิ่มขึ้นจริง',
      'สอนใช้ระบบใหม่แบบใจเย็นมาก',
      'กล้าถามคำถามที่ทุกคนสงสัยแต่ไม่มีใครถาม',
      'ลองเครื่องมือใหม่ก่อนใคร แล้วจดวิธีใช้ไว้ให้ทุกคน',
      'เล่าให้ฟังตรงๆ ว่ารอบที่แล้วพลาดตรงไหน รอบนี้เลยผ่านฉลุย',
      'หาวิธีทำรายงานจากครึ่งวันเหลือสิบนาที',
      'ชวนไปดูงานที่คลังสินค้า ทำให้เข้าใจปัญหาจริงๆ',
      'สอนทำรายงานตั้งแต่ต้นจนจบโดยไม่หงุดหงิดเลยสักครั้ง เพราะเชื่อว่าเราทำได้ เดือนนี้ทำเองคนเดียวเป็นครั้งแรก และลูกค้าชมว่าอ่านเข้าใจง่ายที่สุดเท่าที่เคยได้รับ',
    ],
    ms: [
      'idea bernas semasa mesyuarat pasukan',
      'menerangkan sistem baharu dengan sabar',
      'mencuba cara baharu dan berkongsi hasilnya dengan semua',
    ],
    'pt-br': [
      'a pergunta que ninguém tinha coragem de fazer',
      'testar a ferramenta nova e anotar cada tropeço',
      'a ideia que resolveu em dez minutos uma discussão de duas semanas',
    ],
  },
  value4: {
    en: [
      'staying on the line until our customer was smiling again',
      'explaining the new price list three times without a sigh',
      'keeping calm when the booking system went down',
      'driving the forgotten parcel to the customer on your way home',
      'reading two hundred reviews and telling us the three things that matter',
      'calling the customer before the customer had to call us',
      'the help page that halved our calls about passwords',
      'remembering that the bakery on the corner needs its invoice before the weekend',
      'turning an angry letter into a thank-you card',
      'calling every one of the forty customers whose parcels were late, before they could call us, and then drawing the chart that showed the warehouse which shelf had caused it all along',
    ],
    th: [
      'ช่วยแปลเอกสารด่วนให้ทันส่งลูกค้า',
      'คุยกับลูกค้าที่กำลังโมโหจนเขาหัวเราะได้',
      'โทรหาลูกค้าก่อนที่เขาจะต้องโทรมาตาม',
      'แวะเอาของไปส่งลูกค้าให้ระหว่างทางกลับบ้าน',
      'อ่านรีวิวทั้งหมดแล้วสรุปให้เหลือสามเรื่องที่ต้องแก้',
      'จำได้ว่าลูกค้าเจ้าประจำต้องการใบเสร็จก่อนวันศุกร์',
      'ทำคู่มือภาพที่ลูกค้าใช้ได้โดยไม่ต้องโทรถาม',
    ],
    ms: [
      'melayan pelanggan yang marah dengan senyuman',
      'menghubungi pelanggan sebelum mereka sempat bertanya',
      'menghantar sendiri bungkusan yang tertinggal',
    ],
    'pt-br': [
      'me ajudar a preparar a reunião com o cliente',
      'ligar para o cliente antes que ele precisasse ligar',
      'transformar uma reclamação em elogio',
    ],
  },
};

/** Reasons for gems from managers, all of whom write English or Thai. */
export const gems: Partial<Reasons> = {
  en: [
    'leading the relaunch with a steady hand',
    'turning customer complaints into our three best improvements this quarter',
    'growing into the role that the whole team relies on',
    'cutting the waiting time for answers from a day to an hour',
    'making the weekly plan something that people look forward to',
    'bringing two teams to one table, and one list',
  ],
  th: [
    'ดูแลโปรเจกต์ใหญ่ตั้งแต่ต้นจนจบได้อย่างยอดเยี่ยม',
    'ช่วยให้ทีมทำงานเร็วขึ้นด้วยขั้นตอนใหม่ที่คิดเอง',
    'ลดเวลารอคำตอบของลูกค้าจากหนึ่งวันเหลือหนึ่งชั่วโมง',
  ],
};

/** Weekly thanks for a new colleague. `day` counts from the Monday of their second week. */
export const newcomerThanks = [
  {
    day: 1,
    time: '10:40:20',
    giver: hannah,
    value: 'value3',
    reason: 'asking the simple questions that the rest of us had stopped asking',
  },
  {
    day: 10,
    time: '13:15:40',
    giver: lin,
    value: 'value2',
    reason: 'making our lunch table one chair longer, and a lot funnier',
  },
  {
    day: 16,
    time: '09:20:10',
    giver: kanya,
    value: 'value2',
    reason: 'ทักทายทุกคนด้วยรอยยิ้ม จนตอนเช้าของชั้นเราสดใสขึ้นเยอะ',
  },
];
