/*
 * Turns an HTML string into native views. `parseHtml` yields a tree of blocks, and `Blocks` draws
 * each as a paragraph, a table or a list item. List items and table cells hold blocks of their
 * own, so `Blocks` is entered again for them, as deep as the tree goes. The caller's `style` is
 * handed down unchanged at each level, which makes text in a cell look like text outside it. Only
 * the runs inside a paragraph add looks of their own.
 */
import { useMemo } from 'react';
import { ScrollView, StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';

import { UserManager } from '../../app/UserManager';
import { directed, linkTo } from '../../platform/text';
import { parseHtml, type Block, type Cell, type Look, type Paragraph } from '../html/parseHtml';
import { colorGreyLight, colorLightestGrey, colorMainBlue, colorTextNormal } from '../theme/Colors';
import { createStyles, rem } from '../theme/stylesheet';

type Props = { html?: string | null; style?: StyleProp<TextStyle> };

/** Draws HTML that officers or the server wrote: its texts, lists, tables and links, and nothing that acts. */
export function HtmlText({ html, style }: Props) {
  // Parsing is repeated when `html` changes, not when only the style does. Null and undefined are
  // parsed as an empty string.
  const blocks = useMemo(() => parseHtml(html ?? ''), [html]);
  return <Blocks blocks={blocks} style={style} />;
}

type BlocksProps = { blocks: Block[]; style?: StyleProp<TextStyle> };

function Blocks({ blocks, style }: BlocksProps) {
  return (
    <View style={styles.blocks}>
      {blocks.map((block, index) => {
        if (block.kind === 'paragraph') return <ParagraphText key={index} {...block} style={style} />;
        if (block.kind === 'table') return <Table key={index} rows={block.rows} style={style} />;
        // What is left is a list item: its marker stands beside its nested blocks, which take the
        // rest of the row so that long lines wrap next to the marker and not under it.
        return (
          <View key={index} style={styles.item}>
            <Text style={[styles.text, style]}>{block.marker}</Text>
            <View style={styles.itemText}>
              <Blocks blocks={block.blocks} style={style} />
            </View>
          </View>
        );
      })}
    </View>
  );
}

function ParagraphText({ runs, heading, isCentred, style }: Paragraph & { style?: StyleProp<TextStyle> }) {
  // The runs are joined first because the first letter may stand in a later run than the first.
  // `style` is split off from the other props, as the `style` given below would otherwise replace
  // it.
  const { style: direction, ...props } = directed(directionOf(runs.map(({ text }) => text).join('')));
  // Flattening finds the font size that wins, the caller's or the usual 13 rem, as a number to
  // multiply. With a size of 20 and a run scaled by 1.5, that run is drawn at 30 and the
  // paragraph's line height is 1.5 * 1.5 * 20 = 45.
  const { fontSize = rem(13) } = StyleSheet.flatten([styles.text, style]);
  // The largest run sets the line height of the whole paragraph, so that it isn't cut. This counts
  // on at least one run, since `Math.max` of nothing is -Infinity.
  const scale = Math.max(...runs.map(({ look }) => look.scale ?? 1));
  return (
    <Text
      {...props}
      {...(heading && { role: 'heading', 'aria-level': heading })}
      style={[styles.text, { lineHeight: 1.5 * scale * fontSize }, direction, style, isCentred && styles.centred]}
    >
      {runs.map(({ text, look }, index) => (
        <Text key={index} {...(look.link && linkTo(look.link))} style={styleOf(look, fontSize)}>
          {text}
        </Text>
      ))}
    </Text>
  );
}

const LATIN = /[a-z\u00c0-\u024f]/i;
/**
 * The first range also holds Arabic digits and punctuation, so these settle the direction just as
 * letters do.
 */
const ARABIC = /[\u0600-\u06ff\u0750-\u077f\ufb50-\ufdff\ufe70-\ufeff]/;

/** The direction of the first letter; of the app for a text without letters. */
function directionOf(text: string) {
  // `search` gives -1 where nothing matches. "12 km" gives 3 and -1, so left to right; "12" gives
  // -1 twice and takes the app's direction.
  const [latin, arabic] = [text.search(LATIN), text.search(ARABIC)];
  if (latin < 0 && arabic < 0) return UserManager.isLangRTL() ? 'rtl' : 'ltr';
  // The `latin < 0` test has to come first, as -1 would otherwise pass for the earlier position.
  return arabic >= 0 && (latin < 0 || arabic < latin) ? 'rtl' : 'ltr';
}

function styleOf({ bold, italic, underline, strike, color, background, scale, link }: Look, fontSize: number): StyleProp<TextStyle> {
  // Both lines must go into one value, because a second `textDecorationLine` would replace the
  // first. A struck link gives "underline line-through".
  const lines = [(underline || link) && 'underline', strike && 'line-through'].filter(Boolean).join(' ');
  // Later entries win, so a run's own colour replaces the blue of a link.
  return [
    bold && styles.bold,
    italic && styles.italic,
    link && styles.link,
    !!lines && { textDecorationLine: lines as TextStyle['textDecorationLine'] },
    !!color && { color },
    !!background && { backgroundColor: background },
    !!scale && { fontSize: scale * fontSize },
  ];
}

/**
 * The least width of one column, in rem.
 */
const COLUMN_WIDTH = 90;

/** Fills the width, and scrolls sideways when its columns need more. */
function Table({ rows, style }: { rows: Cell[][]; style?: StyleProp<TextStyle> }) {
  // The widest row counts, with spans added up: cells spanning 2 and 1 make 3 columns, so the
  // table is at least 270 rem wide.
  const columns = Math.max(...rows.map((cells) => cells.reduce((sum, { span }) => sum + span, 0)));
  return (
    <ScrollView horizontal contentContainerStyle={styles.tableSpace}>
      <View role="table" style={[styles.table, { minWidth: columns * rem(COLUMN_WIDTH) }]}>
        {rows.map((cells, row) => (
          <View key={row} role="row" style={styles.row}>
            {cells.map(({ blocks, span, isHeader, background }, index) => (
              <View
                key={index}
                role={isHeader ? 'columnheader' : 'cell'}
                style={[
                  styles.cell,
                  { flexGrow: span },
                  isHeader && styles.header,
                  !!background && { backgroundColor: background },
                ]}
              >
                <Blocks blocks={blocks} style={style} />
              </View>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * A cell's `flexBasis` of 0 makes its width depend on its span and not on its content, which is
 * what lines up columns from row to row. `flexGrow` on `tableSpace` lets a narrow table fill the
 * screen.
 */
const styles = createStyles(({ fontRegular, fontBold }) => ({
  blocks: { gap: rem(8) },
  text: { fontSize: rem(13), color: colorTextNormal, fontFamily: fontRegular },
  centred: { textAlign: 'center' },
  bold: { fontFamily: fontBold },
  italic: { fontStyle: 'italic' },
  link: { color: colorMainBlue },
  item: { flexDirection: 'row', gap: rem(8), paddingStart: rem(4) },
  itemText: { flex: 1 },
  tableSpace: { flexGrow: 1 },
  table: { flexGrow: 1, borderWidth: 1, borderColor: colorGreyLight },
  row: { flexDirection: 'row' },
  cell: { flexBasis: 0, padding: rem(6), borderWidth: 0.5, borderColor: colorGreyLight },
  header: { backgroundColor: colorLightestGrey },
}));
