import { FlatList, View } from 'react-native';

import type { AnnouncementRow } from '@/app/replies/information';
import { Strings } from '@/app/texts/Strings';
import { EmptyStateMessage } from '@/ui/components/content/EmptyStateMessage';
import { HtmlText } from '@/ui/components/content/HtmlText';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorGreyLight } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { acceptAnnouncements, announcementText } from './announcements';

type State = { arrayAnnouncements: AnnouncementRow[] };

export class AnnouncementsScreen extends Screen<object, State> {
  state = { ...dialogState, arrayAnnouncements: [] as AnnouncementRow[] };

  componentDidMount() {
    this.callServer({
      operation: 'GET_ANOUNCEMENTS',
      failures: 'quiet',
      failed: 'some error',
      expired: 'silent',
      onSuccess: (rows) => this.setState({ arrayAnnouncements: acceptAnnouncements(rows) }),
    });
  }

  render() {
    const { arrayAnnouncements, isLoading } = this.state;
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.announcements} scrolls={false}>
        <FlatList
          data={arrayAnnouncements}
          keyExtractor={(_, position) => String(position)}
          renderItem={({ item }) => (
            <View style={styles.row}>
              <HtmlText html={announcementText(item)} />
            </View>
          )}
          ListEmptyComponent={isLoading ? null : <EmptyStateMessage msg={Strings.err_msg_empty_announcements} />}
        />
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  row: { padding: rem(16), borderBottomWidth: 1, borderColor: colorGreyLight },
}));
