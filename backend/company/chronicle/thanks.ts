import type { Language } from '../roster';

/** What people thank each other for. Reads on from "Ploy got +2 coins from Emma for". */
export const thanks: Record<Language, string[]> = {
  en: [
    'covering the late shift so that I could see my daughter on stage',
    'finding the bug that had been hiding for two weeks',
    'explaining the new price list three times without a sigh',
    'staying on the line until our customer was smiling again',
    'a brilliant idea in the Tuesday workshop',
    'turning my messy notes into slides I was proud of',
    'looking after the plants while half the office was away',
    'telling me honestly what was missing in my pitch',
    'getting the contract signed one day before the deadline',
    'welcoming our new colleagues as if they had always been here',
    'bringing the data I needed before I knew I needed it',
    'keeping calm when the booking system went down',
    'reading my proposal on the train home',
    'the best onboarding checklist we have ever had',
  ],
  th: [
    'ช่วยรับสายลูกค้าแทนตอนที่ติดประชุมยาว',
    'อยู่ช่วยเช็กสต็อกจนเสร็จ ทั้งที่เลิกงานแล้ว',
    'สอนใช้ระบบใหม่แบบใจเย็นมาก',
    'เตรียมเอกสารให้ครบก่อนถึงวันนัด',
    'ไอเดียแคมเปญที่ทำให้ยอดจองเพิ่มขึ้นจริง',
    'คอยถามไถ่ตอนที่งานหนักมากๆ',
    'ช่วยแปลเอกสารด่วนให้ทันส่งลูกค้า',
    'จัดงานวันเกิดเล็กๆ ให้ทีมได้ยิ้มกัน',
    'ตรวจตัวเลขให้อีกรอบ ทำให้ไม่พลาด',
    'พาน้องใหม่เดินแนะนำทุกแผนก',
  ],
  ms: [
    'membantu saya menyiapkan laporan pada saat akhir',
    'menerangkan sistem baharu dengan sabar',
    'menggantikan saya ketika anak saya demam',
    'idea bernas semasa mesyuarat pasukan',
    'melayan pelanggan yang marah dengan senyuman',
  ],
  'pt-br': [
    'segurar as pontas enquanto eu estava no médico',
    'me ajudar a preparar a reunião com o cliente',
    'achar o erro na planilha antes de todo mundo',
    'receber a equipe nova com um café de verdade',
    'ouvir com calma quando tudo deu errado',
  ],
};

/** What managers give gems for. */
export const gems: Record<Language, string[]> = {
  en: [
    'leading the relaunch with a steady hand',
    'turning customer complaints into our three best improvements this quarter',
    'growing into the role that the whole team relies on',
  ],
  th: ['ดูแลโปรเจกต์ใหญ่ตั้งแต่ต้นจนจบได้อย่างยอดเยี่ยม', 'ช่วยให้ทีมทำงานเร็วขึ้นด้วยขั้นตอนใหม่ที่คิดเอง'],
  ms: ['memimpin projek pelanggan dengan cemerlang'],
  'pt-br': ['conduzir a mudança de escritório sem parar a operação'],
};
