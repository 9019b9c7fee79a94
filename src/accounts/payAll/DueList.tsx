/*
 * Lists what is due for each account and narrows the list by a search. The typed text and the text
 * searched for are separate states, the second following the first after a pause. Ticks and
 * amounts are not kept here; they arrive in dues, and changes go out through the callbacks.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { FlatList, Keyboard, View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { GlyphButton } from '@/ui/components/buttons/GlyphButton';
import { EmptyStateMessage } from '@/ui/components/content/EmptyStateMessage';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { TextField } from '@/ui/components/fields/TextField';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { DueRow, type DueEvents } from './DueRow';
import { findDues, type Due } from './dues';

type Props = DueEvents & { dues: Due[]; isSelectAllChecked: boolean; onSelectAll: () => void };

/** The list follows the search once the typing pauses, so that no key waits for its rows. */
const PAUSE = 150;

/**
 * Kept outside DueList so that it stays the same component between renders and isn't mounted anew
 * each time.
 */
const NothingFound = () => <EmptyStateMessage msg={Strings.err_msg_no_search_results_found} iconName="search" />;

/** The accounts of a group under their search. */
export function DueList({ dues, isSelectAllChecked, onSelectAll, onToggle, onAmount }: Props) {
  // None while the search is closed.
  const [searchText, setSearchText] = useState<string>();
  const [wanted, setWanted] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setWanted(searchText), PAUSE);
    // Each key cancels the timer before it. Typing 1, 2 and 3 within 100 ms of each other leads to
    // one search, for 123.
    return () => clearTimeout(timer);
  }, [searchText]);
  // An empty text filters nothing, so opening or clearing the search shows all the accounts.
  const found = useMemo(() => (wanted ? findDues(dues, wanted) : dues), [dues, wanted]);

  // Called with '' it empties the field and leaves it open. Called without a value it closes the
  // search and brings back the box that selects all.
  const endSearch = (rest?: string) => {
    Keyboard.dismiss();
    setSearchText(rest);
  };
  // Keeps its identity while typing, so the rows needn't be drawn for every key. That holds only
  // if the owner passes stable onToggle and onAmount.
  const renderRow = useCallback(
    ({ item }: { item: Due }) => <DueRow due={item} onToggle={onToggle} onAmount={onAmount} />,
    [onToggle, onAmount],
  );

  return (
    <>
      <View style={styles.bar}>
        {searchText === undefined ? (
          <>
            <CheckBoxWithLabel labelText={Strings.select_all} isOn={isSelectAllChecked} onCheckChange={onSelectAll} />
            <GlyphButton glyph="search" label={Strings.search} onPress={() => setSearchText('')} />
          </>
        ) : (
          <TextField
            autoFocus
            name={Strings.search_account}
            placeholder={Strings.search_account}
            keyboardType="number-pad"
            maxLength={12}
            value={searchText}
            onTextChange={setSearchText}
            boxStyle={CommonStyles.container}
            before={<GlyphButton glyph="close" label={Strings.close} onPress={() => endSearch()} />}
            after={!!searchText && <GlyphButton glyph="cancel" label={Strings.clear} onPress={() => endSearch('')} />}
          />
        )}
      </View>
      <FlatList
        tabIndex={0}
        data={found}
        renderItem={renderRow}
        initialNumToRender={4}
        maxToRenderPerBatch={2}
        windowSize={3}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={NothingFound}
      />
    </>
  );
}

const styles = createStyles(() => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: rem(58),
    paddingHorizontal: rem(12),
  },
}));
