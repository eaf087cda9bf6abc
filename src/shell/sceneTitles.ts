import type { SceneKey } from '#/app/router/scenes';
import type { Wording } from '#/shared/language';

/**
 * Titles of scenes whose first heading is missing or names only a section. Others are named after their first heading.
 */
export const sceneTitles: Partial<Record<SceneKey, Wording>> = {
  questions: ['Check-in', 'เช็กอิน'],
  quizend: ['Home', 'หน้าหลัก'],
  village: ['Brevola Village', 'เบรโวลาวิลเลจ'],
  giftshop: ['Gift Shop', 'ร้านของขวัญ'],
  university: ['University', 'มหาวิทยาลัย'],
  townHallMain: ['Town Hall', 'ทาวน์ฮอลล์'],
  runningtracknew: ['Running Track', 'รันนิ่งแทร็ก'],
  runningtrackbooster: ['Running Track', 'รันนิ่งแทร็ก'],
};
