/*
 * Defines the questions about goals, news, values and priorities as plain data, with no logic of
 * its own. The entries under `daily` come in three shapes: a choice with `answers`, a scale with
 * two `ends`, and an open question that carries a `skill` instead. Where an entry has a `low`, its
 * value is the key of a question under `followUps`, worded to pick up on a poor answer. Several
 * choices take their answers from the shared lists, so an edit there changes the options here too.
 * Each text holds English, Thai, Malay and Portuguese in that order.
 */
import type { Category } from '../question';
import { agreement, frequency, quality } from './answers';

/**
 * `answers` start with the best option but `ends` start with the worst: 'Absolutely' opens the
 * list for `goals`, while 'Not clearly' opens the scale for `link`. A new entry must keep the
 * direction of its shape, or good and poor swap places. `goals`, `link` and `priorities` all name
 * 'unclear', so its wording has to fit all three, while 'news' and 'need' serve one question each.
 * The name `news` occurs under both `daily` and `followUps`; a `low` of 'news' means the second.
 * `values` has no `low`, so it names no follow-up even for 'Hardly ever'.
 */
export const companyAlignment: Category = {
  key: 'company-alignment',
  name: 'Company Alignment',
  colors: ['#3F6FD8', '#1B2A63'],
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
        'How clearly do you see what your work adds to the whole?',
        'คุณเห็นชัดแค่ไหนว่างานของคุณช่วยภาพรวมของบริษัทยังไง',
        'Sejauh manakah anda nampak sumbangan kerja anda kepada keseluruhan syarikat?',
        'Com que clareza você vê o que seu trabalho acrescenta ao todo?',
      ],
      ends: [
        ['Not clearly', 'ไม่ชัดเลย', 'Tidak jelas', 'Nada claro'],
        ['Crystal clear', 'ชัดเจนมาก', 'Sangat jelas', 'Muito claro'],
      ],
      low: 'unclear',
    },
    news: {
      ask: [
        'How well do you learn about changes before they reach you?',
        'คุณได้รับข่าวการเปลี่ยนแปลงล่วงหน้าดีแค่ไหน',
        'Sejauh manakah anda dimaklumkan tentang perubahan lebih awal?',
        'Você fica sabendo das mudanças antes que elas cheguem até você?',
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
        ['Yes I do', 'รู้', 'Ya saya tahu', 'Sei sim'],
        ['I am not sure', 'ไม่แน่ใจ', 'Saya tidak pasti', 'Não tenho certeza'],
      ],
      low: 'unclear',
    },
    valueStory: {
      ask: [
        'Tell us about a colleague who lived one of our values. What happened?',
        'เล่าถึงเพื่อนร่วมงานที่แสดงค่านิยมของเราให้เห็นจริง ๆ หน่อย เกิดอะไรขึ้นบ้าง',
        'Ceritakan tentang rakan sekerja yang mengamalkan salah satu nilai kita. Apakah yang berlaku?',
        'Conte sobre um colega que viveu um dos nossos valores. O que aconteceu?',
      ],
      skill: 'ps_leadership',
    },
    stop: {
      ask: [
        'What are we spending time on that does not bring us closer to our goals?',
        'ตอนนี้เราใช้เวลาไปกับเรื่องอะไรที่ไม่ได้พาเราเข้าใกล้เป้าหมายบ้าง',
        'Kita menghabiskan masa untuk apa yang tidak mendekatkan kita kepada matlamat?',
        'Em que gastamos tempo sem chegar mais perto das nossas metas?',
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
        'What is missing, and what does it cost you each week?',
        'ยังขาดอะไรอยู่บ้าง แล้วมันทำให้คุณเสียอะไรไปในแต่ละสัปดาห์',
        'Apakah yang kurang, dan apakah kesannya kepada anda setiap minggu?',
        'O que está faltando, e quanto isso te custa por semana?',
      ],
    },
  },
};
