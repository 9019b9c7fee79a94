/*
 * Steps through the rows on a timer and shows one at a time as HTML, with dots below when there
 * are several. One position picks both the row and the filled dot.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import type { AnnouncementRow } from '@/app/replies/information';
import { PageDots } from '@/dashboard/common/PageDots';
import { announcementText } from '@/dashboard/information/announcements';
import { HtmlText } from '@/ui/components/content/HtmlText';
import { colorGreyLight, colorMainBlue, colorMainWhite } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/**
 * In milliseconds.
 */
const EACH_FOR = 5000;

/** Shows the announcements in turn. It keeps the height of the tallest, so that the page stands still. */
export function AnnouncementCard({ rows }: { rows: AnnouncementRow[] }) {
  const [position, setPosition] = useState(0);
  // Only grows: after heights of 120 and 80 it stays at 120.
  const [minHeight, setMinHeight] = useState(0);

  useEffect(() => {
    // The remainder leads from the last row back to the first: 0, 1, 2, 0 with three rows. It
    // needs at least one row, as a remainder by 0 is NaN.
    const timer = setInterval(() => setPosition((last) => (last + 1) % rows.length), EACH_FOR);
    // Stops the old timer when the card goes or other rows arrive, so that two never run at once.
    return () => clearInterval(timer);
  }, [rows]);

  return (
    <View style={styles.card}>
      <View style={{ minHeight }}>
        <View onLayout={({ nativeEvent }) => setMinHeight((last) => Math.max(last, nativeEvent.layout.height))}>
          <HtmlText html={announcementText(rows[position])} />
        </View>
      </View>
      {rows.length > 1 && <PageDots count={rows.length} current={position} color={colorMainBlue} />}
    </View>
  );
}

const styles = createStyles(() => ({
  card: {
    gap: rem(12),
    padding: rem(16),
    borderWidth: 1,
    borderColor: colorGreyLight,
    borderRadius: rem(12),
    backgroundColor: colorMainWhite,
  },
}));
