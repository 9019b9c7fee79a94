import { View } from 'react-native';

import { createStyles } from '@/ui/theme/stylesheet';

import { CommentsTab } from './CommentsTab';

type Props = { isEditTask?: boolean; clickCommentButton: () => void };

/** The tab at the edge of a screen that opens the comments on a request that was sent back. */
export function CommentToggleButton({ isEditTask, clickCommentButton }: Props) {
  if (!isEditTask) return null;
  return (
    <View style={styles.edge}>
      <CommentsTab isOpen={false} onPress={clickCommentButton} />
    </View>
  );
}

const styles = createStyles(() => ({ edge: { position: 'absolute', top: '50%', end: 0 } }));
