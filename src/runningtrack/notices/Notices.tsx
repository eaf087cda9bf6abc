import { GuideCard } from '../GuideCard';
import { Banners } from './Banners';
import { noticeCards } from './noticeCards';
import { useNoticeCard } from './useNoticeCard';
import { useVillageMarkers } from './useVillageMarkers';

/** What the track has to tell its runner: new rules first, then the day's news. */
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
