import { useMemo } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { UserManager } from '@/app/session/UserManager';
import { directedBox, directedText, linkTo, type Direction } from '@/platform/text';
import { Text } from '@/ui/components/Text';
import { directionOf } from '@/ui/html/direction';
import { parseHtml, type Block, type Cell, type Look, type Paragraph } from '@/ui/html/parseHtml';
import { colorGreyLight, colorLightestGrey, colorMainBlue, colorTextNormal } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { html?: string | null; style?: StyleProp<TextStyle> };

/** Draws HTML that officers or the server wrote: its texts, lists, tables and links, and nothing that acts. */
export function HtmlText({ html, style }: Props) {
  const blocks = useMemo(() => parseHtml(html ?? ''), [html]);
  const direction = directionOf(blocks) ?? (UserManager.isLangRTL() ? 'rtl' : 'ltr');
  return (
    <View {...directedBox(direction)}>
      <Blocks blocks={blocks} direction={direction} style={style} />
    </View>
  );
}

/** What all parts of a page are drawn with: its direction and the look of its text. */
type Page = { direction: Direction; style?: StyleProp<TextStyle> };

function Blocks({ blocks, ...page }: Page & { blocks: Block[] }) {
  return (
    <View style={styles.blocks}>
      {blocks.map((block, index) => {
        if (block.kind === 'paragraph') return <ParagraphText key={index} {...block} {...page} />;
        if (block.kind === 'table') return <Table key={index} rows={block.rows} {...page} />;
        return (
          <View key={index} style={styles.item}>
            <Text style={[styles.text, styles.marker, page.style]}>{block.marker}</Text>
            <View style={styles.itemText}>
              <Blocks blocks={block.blocks} {...page} />
            </View>
          </View>
        );
      })}
    </View>
  );
}

function ParagraphText({ heading, isCentred, direction, style, ...paragraph }: Paragraph & Page) {
  const { style: ownDirection, ...props } = directedText(directionOf([paragraph]) ?? direction);
  const fontSize = StyleSheet.flatten([styles.text, style])?.fontSize ?? rem(13);
  const scale = Math.max(...paragraph.runs.map(({ look }) => look.scale ?? 1));
  return (
    <Text
      {...props}
      {...(heading && { role: 'heading', 'aria-level': heading })}
      style={[styles.text, { lineHeight: LINE * scale * fontSize }, ownDirection, style, isCentred && styles.centred]}
    >
      {paragraph.runs.map(({ text, look }, index) => (
        <Text key={index} {...(look.link && linkTo(look.link))} style={styleOf(look, fontSize)}>
          {text}
        </Text>
      ))}
    </Text>
  );
}

function styleOf(
  { bold, italic, underline, strike, color, background, scale, link }: Look,
  fontSize: number,
): StyleProp<TextStyle> {
  const lines = [(underline || link) && 'underline', strike && 'line-through'].filter(Boolean).join(' ');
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

/** Fills the width, and scrolls sideways when its columns need more. */
function Table({ rows, ...page }: Page & { rows: Cell[][] }) {
  const columns = Math.max(...rows.map((cells) => cells.reduce((sum, { span }) => sum + span, 0)));
  return (
    <ScrollView horizontal contentContainerStyle={styles.tableSpace}>
      <View role="table" style={[styles.table, { minWidth: columns * rem(COLUMN_WIDTH) }]}>
        {rows.map((cells, row) => (
          <View key={row} role="row" style={[styles.row, row > 0 && styles.nextRow]}>
            {cells.map(({ blocks, span, isHeader, background }, index) => (
              <View
                key={index}
                role={isHeader ? 'columnheader' : 'cell'}
                style={[
                  styles.cell,
                  { flexGrow: span },
                  index > 0 && styles.nextCell,
                  isHeader && styles.header,
                  !!background && { backgroundColor: background },
                ]}
              >
                <Blocks blocks={blocks} {...page} />
              </View>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const LINE = 1.5;
const COLUMN_WIDTH = 90;

const styles = createStyles(({ fontRegular, fontBold }) => ({
  blocks: { gap: rem(8) },
  text: { fontSize: rem(13), color: colorTextNormal, fontFamily: fontRegular },
  centred: { textAlign: 'center' },
  bold: { fontFamily: fontBold },
  italic: { fontStyle: 'italic' },
  link: { color: colorMainBlue },
  item: { flexDirection: 'row', gap: rem(8), paddingStart: rem(4) },
  marker: { lineHeight: LINE * rem(13) },
  itemText: { flex: 1 },
  tableSpace: { flexGrow: 1 },
  table: { flexGrow: 1, borderWidth: 1, borderColor: colorGreyLight },
  row: { flexDirection: 'row' },
  nextRow: { borderTopWidth: 1, borderColor: colorGreyLight },
  cell: { flexBasis: 0, padding: rem(6) },
  nextCell: { borderStartWidth: 1, borderColor: colorGreyLight },
  header: { backgroundColor: colorLightestGrey },
}));
