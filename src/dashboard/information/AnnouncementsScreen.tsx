/*
 * Asks the server for announcements once the screen is mounted and lists them as HTML texts. The
 * reply passes through acceptAnnouncements before it reaches the state, and announcementText picks
 * the text of each row as it is drawn. An undefined array means nothing has arrived, an empty one
 * that the reply held nothing fit to show, and the empty view of the list depends on that
 * difference.
 */
import { FlatList, View } from 'react-native';

import type { AnnouncementRow } from '@/app/replies/information';
import { Strings } from '@/app/texts/Strings';
import { EmptyStateMessage } from '@/ui/components/content/EmptyStateMessage';
import { HtmlText } from '@/ui/components/content/HtmlText';
import { NotLoaded } from '@/ui/components/content/NotLoaded';
import { dialogState, Screen, type DialogState } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorGreyLight } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { acceptAnnouncements, announcementText } from './announcements';

/** The list is missing until it has arrived. */
type State = { arrayAnnouncements?: AnnouncementRow[] };

export class AnnouncementsScreen extends Screen<object, State> {
  state: State & DialogState = { ...dialogState };

  componentDidMount() {
    this._apiCallGetAnnouncements();
  }

  _apiCallGetAnnouncements = () =>
    this.callServer({
      operation: 'GET_ANOUNCEMENTS',
      failures: 'quiet',
      failed: 'some error',
      expired: 'silent',
      // A reply whose first row lacks either title becomes an empty array, so it leads to the
      // empty message and not to the retry view.
      onSuccess: (rows) => this.setState({ arrayAnnouncements: acceptAnnouncements(rows) }),
    });

  _renderNone() {
    // While the request runs the array is still undefined, so without this test the retry view
    // would show during the first load.
    if (this.state.isLoading) return undefined;
    if (!this.state.arrayAnnouncements) return <NotLoaded onRetry={this._apiCallGetAnnouncements} />;
    return <EmptyStateMessage msg={Strings.err_msg_empty_announcements} />;
  }

  render() {
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.announcements} scrolls={false}>
        <FlatList
          data={this.state.arrayAnnouncements}
          keyExtractor={(_, position) => String(position)}
          renderItem={({ item }) => (
            <View style={styles.row}>
              <HtmlText html={announcementText(item)} />
            </View>
          )}
          ListEmptyComponent={this._renderNone()}
        />
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  row: { padding: rem(16), borderBottomWidth: 1, borderColor: colorGreyLight },
}));
