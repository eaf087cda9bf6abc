import { Platform } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { openPage } from '#/shared/device/links';
import { useSay, type Wording } from '#/shared/language';
import { HealthDialog, Line } from './HealthDialog';
import { healthStoreName } from './healthStoreName';

interface Advice {
  text: Wording;
  picture: number;
  height: number;
  steps: readonly Wording[];
  open: Wording;
  address: string;
}

const advices: Record<'ios' | 'others', Advice> = {
  ios: {
    text: [
      'To effectively track your sleep, we recommend setting up a Sleep Schedule in your Apple Health app.',
      'โปรดตั้งค่า Sleep Schedule ในแอป Apple Health ของคุณ เพื่อให้เราติดตามการนอนหลับของคุณได้อย่างมีประสิทธิภาพ',
    ],
    picture: require('#/images/spark/sleep_schedule.png'),
    height: 160,
    steps: [
      ['1. Health app > Browse > Sleep', '1. แอป Health > Browse > Sleep'],
      [
        '2. Scroll down to Your Schedule, then tap Full Schedule & Options',
        '2. เลื่อนไปที่ Your Schedule จากนั้นกด Full Schedule & Options',
      ],
      ['3. Tap Add Schedule', '3. กด Add Schedule'],
    ],
    open: ['OPEN HEALTH APP', 'เปิดแอป HEALTH'],
    address: 'x-apple-health://',
  },
  others: {
    text: [
      'To effectively track your sleep, we recommend downloading a companion app.',
      'แนะนำให้ดาวน์โหลดแอปที่ใช้งานร่วมกัน เพื่อให้เราติดตามการนอนหลับของคุณได้อย่างมีประสิทธิภาพ',
    ],
    picture: require('#/images/spark/sleep_tracking.png'),
    height: 110,
    steps: [
      ['1. Download your preferred Sleep Tracking app', '1. ดาวน์โหลดแอปติดตามการนอนหลับที่คุณต้องการ'],
      [
        '2. Enable automatic sleep tracking that syncs with Google Fit',
        '2. เปิดใช้งานการติดตามการนอนอัตโนมัติที่เชื่อมกับ Google Fit',
      ],
      [
        'We recommend Sleep as Android, although it is in no way affiliated with Brevola.',
        'เพื่อประสบการณ์การใช้ที่ดีบน Brevola เราแนะนำให้เปิดใช้คู่กับ Sleep สำหรับแอนดรอยด์',
      ],
    ],
    open: ['TRY SLEEP AS ANDROID', 'ลองใช้ SLEEP AS ANDROID'],
    address: 'https://play.google.com/store/apps/details?id=com.urbandroid.sleep',
  },
};

const benefits: readonly Wording[] = [
  ['1. Automatic sleep tracking.', '1. ติดตามการนอนหลับแบบอัตโนมัติ'],
  ['2. Consistent reminders for bedtime.', '2. เตือนเวลาเข้านอนอย่างสม่ำเสมอ'],
  ['3. Wake up with gentle alarms.', '3. ปลุกคุณยามเช้าแบบซอฟต์ๆ'],
];

/** Explains how to track sleep, for users whose phone has steps but no sleep data. */
export function HealthConnected({ onClose }: { onClose: () => void }) {
  const say = useSay();
  const advice = advices[Platform.OS === 'ios' ? 'ios' : 'others'];
  const open = () => {
    openPage(advice.address);
    onClose();
  };
  return (
    <HealthDialog
      title={say(`${healthStoreName} Connected`, `เชื่อมต่อกับ ${healthStoreName} แล้ว`)}
      accept={say(...advice.open)}
      dismiss={say('MAYBE LATER', 'ไว้คราวหน้า')}
      onAccept={open}
      onDismiss={onClose}
    >
      <Line>{say(...advice.text)}</Line>
      <Line bold>{say('Benefits', 'ประโยชน์')}</Line>
      {benefits.map((benefit) => (
        <Line key={benefit[0]}>{say(...benefit)}</Line>
      ))}
      <Picture source={advice.picture} width="100%" height={advice.height} />
      <Line bold>{say('Steps to Set Up', 'วิธีตั้งค่า')}</Line>
      {advice.steps.map((step) => (
        <Line key={step[0]}>{say(...step)}</Line>
      ))}
    </HealthDialog>
  );
}
