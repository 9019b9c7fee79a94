import type { AnnouncementRow } from '@/app/replies/information';
import { byLanguage } from '@/app/texts/byLanguage';

/** The rows of a reply, when they are fit to show: the first one tells. */
export function acceptAnnouncements(rows: AnnouncementRow[]): AnnouncementRow[] {
  const [first] = rows;
  return first?.AnnouncementsEN != null && first.AnnouncementsAR != null ? rows : [];
}

export const announcementText = ({ AnnouncementContentAR, AnnoncementContentEN }: AnnouncementRow) =>
  (byLanguage(AnnoncementContentEN, AnnouncementContentAR) ?? '').trim();
