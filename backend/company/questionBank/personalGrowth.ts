import { agreement, frequency, recency } from './answers';
import type { Category } from './question';

export const personalGrowth: Category = {
  key: 'personal-growth',
  name: 'Personal Growth',
  colors: ['#2F8428', '#0C5A4D'],
  picture: 'PersonalGrowth',
  daily: {
    learned: {
      ask: [
        'When did you last learn something new at work?',
        'ครั้งล่าสุดที่คุณได้เรียนรู้อะไรใหม่ๆ จากงานคือเมื่อไหร่',
        'Bilakah kali terakhir anda belajar sesuatu yang baharu di tempat kerja?',
        'Quando foi a última vez que você aprendeu algo novo no trabalho?',
      ],
      answers: recency,
      low: 'learn',
    },
    time: {
      ask: [
        'How often do you find time to learn?',
        'คุณหาเวลาเรียนรู้ได้บ่อยแค่ไหน',
        'Berapa kerapkah anda mempunyai masa untuk belajar?',
        'Com que frequência você encontra tempo para aprender?',
      ],
      answers: frequency,
      low: 'learn',
    },
    howLearn: {
      ask: [
        'How do you learn best?',
        'คุณเรียนรู้ได้ดีที่สุดด้วยวิธีไหน',
        'Dengan cara apakah anda paling mudah belajar?',
        'Como você aprende melhor?',
      ],
      answers: [
        ['By doing', 'ลงมือทำ', 'Dengan membuat sendiri', 'Fazendo'],
        ['By watching', 'ดูคนอื่นทำ', 'Dengan memerhati', 'Observando'],
        ['By reading', 'อ่าน', 'Dengan membaca', 'Lendo'],
        ['By teaching others', 'สอนคนอื่น', 'Dengan mengajar orang lain', 'Ensinando os outros'],
      ],
      weights: [1, 1, 1, 1],
    },
    stretch: {
      ask: [
        'Are you working on something that stretches you?',
        'ตอนนี้คุณมีงานที่ท้าทายความสามารถอยู่ไหม',
        'Adakah anda sedang membuat sesuatu yang mencabar kebolehan anda?',
        'Você está trabalhando em algo que te desafia?',
      ],
      answers: [
        ['Yes', 'มีอยู่', 'Ada', 'Estou'],
        ['Not at the moment', 'ตอนนี้ยังไม่มี', 'Tiada buat masa ini', 'No momento não'],
      ],
      low: 'learn',
    },
    path: {
      ask: [
        'How clear is your next step here to you?',
        'คุณเห็นก้าวต่อไปของตัวเองที่นี่ชัดแค่ไหน',
        'Sejelas manakah langkah anda yang seterusnya di sini?',
        'O quanto seu próximo passo aqui está claro para você?',
      ],
      ends: [
        ['No idea yet', 'ยังมองไม่เห็น', 'Belum ada gambaran', 'Ainda não faço ideia'],
        ['Very clear', 'ชัดมาก', 'Sangat jelas', 'Muito claro'],
      ],
      low: 'path',
    },
    skill: {
      ask: [
        'Which skill do you want to have in six months, and what is your first step?',
        'อีกหกเดือนคุณอยากเก่งเรื่องอะไร แล้วก้าวแรกของคุณคืออะไร',
        'Kemahiran apakah yang anda ingin miliki dalam enam bulan, dan apakah langkah pertama anda?',
        'Que habilidade você quer ter em seis meses, e qual é o seu primeiro passo?',
      ],
      skill: 'ps_initiative_making',
    },
    setback: {
      ask: [
        'What has not gone to plan lately, and what good came out of it?',
        'ช่วงนี้มีเรื่องไหนไม่เป็นไปตามแผน แล้วมีเรื่องดีอะไรตามมาบ้าง',
        'Apakah yang tidak berjalan seperti dirancang kebelakangan ini, dan apakah kebaikannya?',
        'O que saiu diferente do planejado ultimamente, e o que isso trouxe de bom?',
      ],
      skill: 'ps_optimism',
    },
    support: {
      ask: [
        'Do you get the support you need to grow?',
        'คุณได้รับการสนับสนุนให้เติบโตอย่างที่ต้องการไหม',
        'Adakah anda mendapat sokongan untuk berkembang?',
        'Você recebe o apoio de que precisa para crescer?',
      ],
      answers: agreement,
      low: 'path',
    },
  },
  followUps: {
    learn: {
      ask: [
        'What would you love to learn next, and what stands in the way?',
        'คุณอยากเรียนรู้อะไรต่อไป แล้วติดขัดตรงไหน',
        'Apakah yang anda ingin pelajari seterusnya, dan apakah halangannya?',
        'O que você adoraria aprender agora, e o que atrapalha?',
      ],
    },
    path: {
      ask: [
        'What would help you see your way forward here?',
        'อะไรจะช่วยให้คุณเห็นเส้นทางของตัวเองที่นี่ชัดขึ้น',
        'Apakah yang boleh membantu anda melihat hala tuju anda di sini?',
        'O que te ajudaria a enxergar seu caminho aqui?',
      ],
    },
  },
};
