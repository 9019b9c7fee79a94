import type { AnnouncementRow } from '@/app/replies/information';
import { UserManager } from '@/app/session/UserManager';

/** The rows of a reply, when they are fit to show: the first one tells. */
export function acceptAnnouncements(rows: AnnouncementRow[]): AnnouncementRow[] {
  const [first] = rows;
  return first?.AnnouncementsEN != null && first.AnnouncementsAR != null ? rows : [];
}

export const announcementText = ({ AnnouncementContentAR, AnnoncementContentEN }: AnnouncementRow) =>
  ((UserManager.isLangRTL() ? AnnouncementContentAR : AnnoncementContentEN) ?? '').trim();
