import { GuideCard } from '../GuideCard';
import { Banners } from './Banners';
import { noticeCards } from './noticeCards';
import { useNoticeCard } from './useNoticeCard';
import { useVillageMarkers } from './useVillageMarkers';

/** Shows cards that explain news, and banners about today's events. */
export function Notices({ showAvatar }: { showAvatar: (avatar: string) => void }) {
  useVillageMarkers();
  const [card, close] = useNoticeCard();
  return (
    <>
      <Banners showAvatar={showAvatar} />
      {card && <GuideCard {...noticeCards[card]} onPress={close} onClose={close} onBackdropPress={close} />}
    </>
  );
}
