/** A short text ("spark"), with something to try on the same day. */
export interface SparkText {
  name: string;
  text: string;
  nudge: string;
}

export interface SparkSet {
  key: string;
  name: { en: string; th: string };
  /** File name of the icon next to its sparks. */
  sign: string;
  sparks: readonly { key: string; en: SparkText; th: SparkText }[];
}

/** Texts that users read after the check-in, in this order. */
export const sparkSets: readonly SparkSet[] = [
  {
    key: 'mornings',
    name: { en: 'Good mornings', th: 'เช้าที่ดี' },
    sign: 'sunrise',
    sparks: [
      {
        key: 'one-thing',
        en: {
          name: 'One thing first',
          text: 'A list of ten things makes you choose all day long. One thing, picked before you open the first message, has already been chosen.',
          nudge: 'What would make today a good day? Write it down, and do it before lunch.',
        },
        th: {
          name: 'เริ่มจากเรื่องเดียว',
          text: 'รายการสิบข้อทำให้ต้องเลือกทั้งวัน แต่เรื่องเดียวที่เลือกไว้ก่อนเปิดข้อความแรก คือเรื่องที่ตัดสินใจไปแล้ว',
          nudge: 'อะไรจะทำให้วันนี้เป็นวันที่ดี เขียนลงไป แล้วทำให้เสร็จก่อนมื้อเที่ยง',
        },
      },
      {
        key: 'where-you-stopped',
        en: {
          name: 'Stop in the middle',
          text: 'Beginning is the hardest part of most work. Whoever stops in the middle of a thought, and not at the end of it, knows the next morning how to go on.',
          nudge: 'Before you leave today, write yourself a note that begins with “Next, I …”.',
        },
        th: {
          name: 'หยุดตรงกลางทาง',
          text: 'ส่วนที่ยากที่สุดของงานคือการเริ่ม คนที่หยุดพักกลางความคิด ไม่ใช่ตอนจบ จะรู้ทันทีในเช้าวันถัดไปว่าต้องทำอะไรต่อ',
          nudge: 'ก่อนเลิกงานวันนี้ เขียนโน้ตถึงตัวเองที่ขึ้นต้นว่า “ต่อไป ฉันจะ…”',
        },
      },
      {
        key: 'quiet-half-hour',
        en: {
          name: 'Half an hour of your own',
          text: 'Messages are other people’s plans for your day. They are still there half an hour later, and hardly anybody notices that you were late.',
          nudge: 'Keep the first half hour of tomorrow free of messages. See what you get done.',
        },
        th: {
          name: 'ครึ่งชั่วโมงของตัวเอง',
          text: 'ข้อความคือแผนที่คนอื่นวางไว้ให้วันของคุณ อีกครึ่งชั่วโมงมันก็ยังอยู่ที่เดิม และแทบไม่มีใครรู้ว่าคุณตอบช้า',
          nudge: 'พรุ่งนี้ลองไม่เปิดข้อความในครึ่งชั่วโมงแรก แล้วดูว่าทำอะไรเสร็จบ้าง',
        },
      },
    ],
  },
  {
    key: 'colleagues',
    name: { en: 'Closer colleagues', th: 'เพื่อนร่วมงานที่รู้ใจ' },
    sign: 'handshake',
    sparks: [
      {
        key: 'thanks-with-reason',
        en: {
          name: 'Thanks with a reason',
          text: '“Great job” is forgotten by the evening. “You called the customer before they had to call us” tells somebody what was good about it, and what to do again.',
          nudge: 'Thank one colleague today, and say exactly what for.',
        },
        th: {
          name: 'ขอบคุณพร้อมเหตุผล',
          text: 'คำว่า “เยี่ยมมาก” ตกเย็นก็ลืมแล้ว แต่ “คุณโทรหาลูกค้าก่อนที่เขาจะต้องโทรมา” บอกให้รู้ว่าดีตรงไหน และควรทำอะไรอีกครั้ง',
          nudge: 'วันนี้ขอบคุณเพื่อนร่วมงานหนึ่งคน และบอกให้ชัดว่าขอบคุณเรื่องอะไร',
        },
      },
      {
        key: 'what-else',
        en: {
          name: 'And what else?',
          text: 'Most of us listen until we know what to answer. One more question often shows that the problem is a different one from the one that we were about to solve.',
          nudge: 'In your next talk, ask “And what else?” before you give any advice.',
        },
        th: {
          name: 'แล้วมีอะไรอีกไหม',
          text: 'พวกเราส่วนใหญ่ฟังแค่จนรู้ว่าจะตอบอะไร แต่คำถามเพิ่มอีกข้อเดียวมักทำให้เห็นว่า ปัญหาจริงๆ ไม่ใช่เรื่องที่เรากำลังจะแก้',
          nudge: 'ในการคุยครั้งหน้า ลองถามว่า “แล้วมีอะไรอีกไหม” ก่อนให้คำแนะนำ',
        },
      },
      {
        key: 'say-it-early',
        en: {
          name: 'Say it early',
          text: 'Bad news does not get better with age. A delay that you mention on Monday is a question to solve together; on Friday it is somebody’s problem.',
          nudge: 'Do you know of a small delay that nobody else knows of yet? Tell them today.',
        },
        th: {
          name: 'บอกให้เร็ว',
          text: 'ข่าวไม่ดีเก็บไว้นานก็ไม่ดีขึ้น งานที่ล่าช้าถ้าบอกตั้งแต่วันจันทร์คือเรื่องที่ช่วยกันคิดได้ ถ้าบอกวันศุกร์มันคือปัญหาของใครสักคน',
          nudge: 'มีเรื่องล่าช้าเล็กๆ ที่ยังไม่มีใครรู้ไหม บอกเขาวันนี้เลย',
        },
      },
    ],
  },
  {
    key: 'calm',
    name: { en: 'Calm and clear', th: 'นิ่งและชัดเจน' },
    sign: 'herb',
    sparks: [
      {
        key: 'walk',
        en: {
          name: 'A walk is work, too',
          text: 'When a thought is stuck, looking at it for longer seldom helps. Ten minutes on your feet give it room to move, and your back will be glad as well.',
          nudge: 'Take your next phone call while you walk.',
        },
        th: {
          name: 'เดินเล่นก็คืองาน',
          text: 'เวลาคิดไม่ออก การจ้องหน้าจอนานขึ้นไม่ค่อยช่วย ลุกเดินสักสิบนาที ความคิดจะมีที่ให้ขยับ และหลังของคุณก็จะขอบคุณด้วย',
          nudge: 'โทรศัพท์สายต่อไป ลองเดินไปคุยไป',
        },
      },
      {
        key: 'half-the-words',
        en: {
          name: 'Half the words',
          text: 'Whoever reads your message has thirty others to read. Your first sentence decides whether they know what you need, or put it off until later.',
          nudge: 'Write what you need into the first line. Then take one sentence out.',
        },
        th: {
          name: 'ใช้คำแค่ครึ่งเดียว',
          text: 'คนที่อ่านข้อความของคุณยังมีอีกสามสิบข้อความรออยู่ ประโยคแรกเป็นตัวตัดสินว่าเขาจะรู้ว่าคุณต้องการอะไร หรือจะเก็บไว้อ่านทีหลัง',
          nudge: 'เขียนสิ่งที่ต้องการไว้บรรทัดแรก แล้วตัดออกหนึ่งประโยค',
        },
      },
      {
        key: 'close-the-day',
        en: {
          name: 'Close the day',
          text: 'Work without an end comes home with you. The same small thing at the end of each day tells your head that it may stop now.',
          nudge: 'Write down three things for tomorrow, close every window, and go.',
        },
        th: {
          name: 'ปิดวันให้เรียบร้อย',
          text: 'งานที่ไม่มีจุดจบจะตามคุณกลับบ้าน การทำสิ่งเล็กๆ แบบเดิมทุกสิ้นวัน เป็นการบอกสมองว่าตอนนี้หยุดได้แล้ว',
          nudge: 'จดสามเรื่องสำหรับพรุ่งนี้ ปิดทุกหน้าต่าง แล้วกลับบ้าน',
        },
      },
    ],
  },
];
