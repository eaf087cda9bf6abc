import type { Fields } from './feature';

/** Settings of the demo's companies, as an administrator would have set them. */
export const companies: Record<string, Fields> = {
  demo: {
    name: 'Demo Company',
    timezone: 7,
    country: 'TH',
    latitude: 13.7563,
    longitude: 100.5018,
    spark: 'N',
    highlight_powerskill: 'Y',
    follow_message: 'Y',
    huddles: 'Y',
    townhall: 'Y',
    house_village: 'Y',
    leadership: 'Y',
    recharge_powerup: 'Y',
    birthday: 'Y',
    hashtag_status: 'Y',
    hashtag: {
      value1: {
        order: 1,
        name: 'Own it',
        name_th: 'รับผิดชอบเต็มที่',
        names: { en: 'Own it', th: 'รับผิดชอบเต็มที่', ms: 'Bertanggungjawab', 'pt-br': 'Atitude de dono' },
        description: 'We finish what we start and say so early when we cannot.',
      },
      value2: {
        order: 2,
        name: 'Better together',
        name_th: 'ไปด้วยกัน ไปได้ไกล',
        names: {
          en: 'Better together',
          th: 'ไปด้วยกัน ไปได้ไกล',
          ms: 'Lebih baik bersama',
          'pt-br': 'Juntos somos melhores',
        },
        description: 'We ask for help, and we offer it before we are asked.',
      },
      value3: {
        order: 3,
        name: 'Stay curious',
        name_th: 'ใฝ่รู้อยู่เสมอ',
        names: { en: 'Stay curious', th: 'ใฝ่รู้อยู่เสมอ', ms: 'Sentiasa ingin tahu', 'pt-br': 'Curiosidade sempre' },
        description: 'We try things, and we learn in the open.',
      },
      value4: {
        order: 4,
        name: 'Customers first',
        name_th: 'ลูกค้ามาก่อน',
        names: {
          en: 'Customers first',
          th: 'ลูกค้ามาก่อน',
          ms: 'Pelanggan diutamakan',
          'pt-br': 'Cliente em primeiro lugar',
        },
        description: 'We look at our work through the eyes of those who use it.',
      },
    },
  },
  harbour: {
    name: 'Harbour Works',
    timezone: 0,
    country: 'GB',
    latitude: 51.5072,
    longitude: -0.1276,
    spark: 'N',
    highlight_powerskill: 'N',
    follow_message: 'N',
    sso_configuration: { enabled: true, options: [{ selected: true, spEntityId: 'harbour-works' }] },
  },
};
