import { UserManager } from '../../app/UserManager';

export type AnnouncementRow = {
  AnnouncementsEN?: string | null;
  AnnouncementsAR?: string | null;
  AnnoncementContentEN?: string | null;
  AnnouncementContentAR?: string | null;
};

/** The rows of a reply, when they are fit to show: the first one tells. */
export function acceptAnnouncements(rows: AnnouncementRow[]): AnnouncementRow[] {
  const [first] = rows;
  return first?.AnnouncementsEN != null && first.AnnouncementsAR != null ? rows : [];
}

export const announcementText = ({ AnnouncementContentAR, AnnoncementContentEN }: AnnouncementRow) =>
  ((UserManager.isLangRTL() ? AnnouncementContentAR : AnnoncementContentEN) ?? '').trim();
