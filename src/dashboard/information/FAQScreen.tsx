/*
 * Loads the frequent questions on mount and shows them as numbered accordion entries under a
 * search bar. The full reply stays in the state, and the search result is worked out from it at
 * each render, so clearing the text brings the whole list back without another request. Loading,
 * typing and opening entries each change their own part of the state, and render combines the
 * three.
 */
import { Pressable, View } from 'react-native';

import { giveEmptyIfNullOrEmpty } from '@/app/helpers/JsonHelpers';
import type { FaqEntry } from '@/app/replies/information';
import { UserManager } from '@/app/session/UserManager';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { Accordion } from '@/ui/components/content/Accordion';
import { EmptyStateMessage } from '@/ui/components/content/EmptyStateMessage';
import { TextField } from '@/ui/components/fields/TextField';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import {
  colorLightestGrey,
  colorMainBlue,
  colorMainWhite,
  colorTextGreyDark,
  colorTextNormal,
} from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/**
 * The columns a search looks through; a hit in one of them is enough to keep the entry.
 */
const fields = ['QuestionEN', 'QuestionAR', 'AnswerEN', 'AnswerAR'] as const;

/** Digits have no direction of their own: without this mark the dot stands before an Arabic question's number. */
const RIGHT_TO_LEFT = '\u200F';

type State = { arrayFAQ: FaqEntry[]; searchText: string; arrayFAQExpanded: number[] };

/** The frequent questions. They are searched in both languages, whichever is on show. */
export class FAQScreen extends Screen<object, State> {
  state: State & typeof dialogState = { ...dialogState, arrayFAQ: [], searchText: '', arrayFAQExpanded: [] };

  componentDidMount() {
    this._apiCallFAQ();
  }

  _apiCallFAQ() {
    this.callServer({
      operation: 'GET_FAQ',
      failures: 'sessionless',
      // Anything but an array is stored as an empty list, because filter and map are called on it
      // later.
      onSuccess: (rows) => this.setState({ arrayFAQ: Array.isArray(rows) ? rows : [] }),
    });
  }

  _onSearchText = (searchText: string) => this.setState({ searchText });

  /**
   * Text made of blanks alone doesn't count as a search, so the full list stays and the field
   * keeps its idle look.
   */
  get isSearching() {
    return this.state.searchText.trim() !== '';
  }

  /**
   * The typed text is trimmed and both sides are put in lower case: " Bill " becomes "bill" and
   * finds "How is my BILL made?". A column that is null counts as empty text, so it can't break
   * the comparison.
   */
  get arraySearchedFAQ() {
    const wanted = this.state.searchText.trim().toLowerCase();
    return this.state.arrayFAQ.filter((entry) =>
      fields.some((field) => (entry[field] ?? '').toLowerCase().includes(wanted)),
    );
  }

  render() {
    const { arrayFAQ, arrayFAQExpanded } = this.state;
    const rows = this.isSearching ? this.arraySearchedFAQ : arrayFAQ;
    // The bar depends on the loaded list and not on the hits. If it went by the rows on show, a
    // search with one hit or none would take away the field needed to change it. The message for
    // no results is likewise kept to a running search, so a list that is empty before the reply
    // doesn't show it.
    return (
      <ScreenFrame screen={this} state={this.state} isWide title={Strings.faq} background={colorLightestGrey}>
        {arrayFAQ.length > 1 && this._renderSearchBar()}
        <View style={[CommonStyles.column, styles.page]}>
          {this.isSearching && rows.length === 0 ? (
            <EmptyStateMessage msg={Strings.err_msg_no_search_results_found} iconName="search" />
          ) : (
            <Accordion
              entries={rows.map(toAccordionEntry)}
              openEntries={arrayFAQExpanded}
              onChange={(open) => this.setState({ arrayFAQExpanded: open })}
            />
          )}
        </View>
      </ScreenFrame>
    );
  }

  _renderSearchBar() {
    const color = this.isSearching ? colorMainBlue : colorTextGreyDark;
    return (
      <View style={styles.band}>
        <View style={[CommonStyles.column, styles.search]}>
          <TextField
            name={Strings.search_faq}
            placeholder={Strings.search_faq}
            value={this.state.searchText}
            onTextChange={this._onSearchText}
            boxStyle={this.isSearching && styles.searching}
            before={<Glyph name="search" size={rem(21)} color={color} style={styles.magnifier} />}
            after={
              this.isSearching && (
                <Pressable
                  role="button"
                  aria-label={Strings.clear}
                  onPress={() => this._onSearchText('')}
                  style={styles.clear}
                >
                  <Glyph name="close" size={rem(19)} color={color} />
                </Pressable>
              )
            }
          />
        </View>
      </View>
    );
  }
}

/**
 * Question and answer go through byLanguage as a pair, so both come from the same language. The
 * number is the position among the rows on show, plus one: the seventh question of the full list
 * reads "1." when it is the first hit of a search.
 */
function toAccordionEntry(entry: FaqEntry, position: number) {
  const [question, answer] = byLanguage([entry.QuestionEN, entry.AnswerEN], [entry.QuestionAR, entry.AnswerAR]);
  return {
    title: giveEmptyIfNullOrEmpty(question).trim(),
    before: <Text style={styles.number}>{`${UserManager.isLangRTL() ? RIGHT_TO_LEFT : ''}${position + 1}.`}</Text>,
    // The body is a function, so the answer is put together when the accordion asks for it.
    renderBody: () => <Text style={styles.answer}>{giveEmptyIfNullOrEmpty(answer).trim()}</Text>,
  };
}

const styles = createStyles(({ fontRegular, fontSemiBold }) => ({
  band: { backgroundColor: colorMainWhite },
  search: { paddingHorizontal: rem(12), paddingVertical: rem(10) },
  searching: { borderColor: colorMainBlue },
  magnifier: { marginStart: rem(10) },
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  page: { padding: rem(10) },
  number: { fontSize: rem(13), color: colorMainBlue, fontFamily: fontSemiBold },
  answer: { fontSize: rem(13), lineHeight: rem(20), color: colorTextNormal, fontFamily: fontRegular },
}));
