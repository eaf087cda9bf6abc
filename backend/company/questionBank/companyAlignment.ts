import { agreement, frequency, quality } from './answers';
import type { Category } from './question';

export const companyAlignment: Category = {
  key: 'company-alignment',
  name: 'Company Alignment',
  colors: ['#3565D6', '#1B2A63'],
  picture: 'CompanyAlignment',
  daily: {
    goals: {
      ask: [
        'Do you know what the company wants to achieve this quarter?',
        'คุณรู้ไหมว่าไตรมาสนี้บริษัทอยากไปถึงเป้าหมายอะไร',
        'Adakah anda tahu apa yang ingin dicapai oleh syarikat suku tahun ini?',
        'Você sabe o que a empresa quer alcançar neste trimestre?',
      ],
      answers: agreement,
      low: 'unclear',
    },
    link: {
      ask: [
        'How clearly do you see what your work adds to the company?',
        'คุณเห็นชัดแค่ไหนว่างานของคุณช่วยบริษัทยังไงบ้าง',
        'Sejelas manakah anda nampak sumbangan kerja anda kepada syarikat?',
        'Com que clareza você vê como seu trabalho contribui para a empresa?',
      ],
      ends: [
        ['Not clearly', 'ไม่ชัดเลย', 'Tidak jelas', 'Nada claro'],
        ['Crystal clear', 'ชัดเจนมาก', 'Sangat jelas', 'Muito claro'],
      ],
      low: 'unclear',
    },
    news: {
      ask: [
        'How well do we tell you about changes before they happen?',
        'เราแจ้งเรื่องที่จะเปลี่ยนแปลงให้คุณรู้ล่วงหน้าได้ดีแค่ไหน',
        'Adakah kami memaklumkan perubahan kepada anda lebih awal dengan baik?',
        'A empresa avisa bem e com antecedência sobre as mudanças?',
      ],
      answers: quality,
      low: 'news',
    },
    values: {
      ask: [
        'How often do you see our values in everyday decisions?',
        'คุณเห็นค่านิยมของบริษัทในการตัดสินใจประจำวันบ่อยแค่ไหน',
        'Berapa kerapkah anda melihat nilai kita dalam keputusan harian?',
        'Com que frequência você vê nossos valores nas decisões do dia a dia?',
      ],
      answers: frequency,
    },
    priorities: {
      ask: [
        'Do you know your most important task for this week?',
        'คุณรู้ไหมว่างานที่สำคัญที่สุดของสัปดาห์นี้คืออะไร',
        'Adakah anda tahu tugas terpenting anda minggu ini?',
        'Você sabe qual é sua tarefa mais importante desta semana?',
      ],
      answers: [
        ['Yes', 'รู้', 'Tahu', 'Sei'],
        ["I'm not sure", 'ไม่แน่ใจ', 'Tidak pasti', 'Não tenho certeza'],
      ],
      low: 'unclear',
    },
    valueStory: {
      ask: [
        'Tell us about a colleague who lived one of our values. What happened?',
        'เล่าถึงเพื่อนร่วมงานที่ทำตามค่านิยมของเราได้น่าชื่นชมให้ฟังหน่อย เรื่องเป็นยังไงบ้าง',
        'Ceritakan tentang rakan sekerja yang mengamalkan salah satu nilai kita. Apakah yang berlaku?',
        'Conte sobre um colega que colocou em prática um dos nossos valores. O que aconteceu?',
      ],
      skill: 'ps_leadership',
    },
    stop: {
      ask: [
        'What are we spending time on that does not bring us closer to our goals?',
        'ตอนนี้เราใช้เวลาไปกับเรื่องอะไรที่ไม่ได้พาเราเข้าใกล้เป้าหมายบ้าง',
        'Kita menghabiskan masa untuk apa yang tidak mendekatkan kita kepada matlamat?',
        'Em que gastamos tempo que não nos aproxima das nossas metas?',
      ],
      skill: 'ps_critical_thinking',
    },
    tools: {
      ask: [
        'Do you have what you need to reach your goals?',
        'คุณมีสิ่งที่จำเป็นครบสำหรับทำงานให้ถึงเป้าหมายไหม',
        'Adakah anda mempunyai apa yang diperlukan untuk mencapai matlamat anda?',
        'Você tem o que precisa para alcançar suas metas?',
      ],
      answers: agreement,
      low: 'need',
    },
  },
  followUps: {
    unclear: {
      ask: [
        'What would you like us to explain better?',
        'มีเรื่องไหนที่อยากให้เราอธิบายให้ชัดกว่านี้',
        'Apakah yang anda mahu kami terangkan dengan lebih baik?',
        'O que você gostaria que explicássemos melhor?',
      ],
    },
    news: {
      ask: [
        'Which news reached you too late, and how would you have liked to hear it?',
        'ข่าวไหนที่มาถึงคุณช้าไป แล้วคุณอยากรู้ผ่านทางไหน',
        'Berita manakah yang lambat sampai kepada anda, dan bagaimana anda ingin mengetahuinya?',
        'Que notícia chegou tarde demais, e como você gostaria de ter ficado sabendo?',
      ],
    },
    need: {
      ask: [
        'What is missing, and how does that slow you down?',
        'ยังขาดอะไรอยู่บ้าง แล้วทำให้งานของคุณติดขัดยังไง',
        'Apakah yang kurang, dan bagaimanakah ia melambatkan kerja anda?',
        'O que está faltando, e como isso atrapalha seu trabalho?',
      ],
    },
  },
};
