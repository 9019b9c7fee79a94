import { parseDocument } from 'htmlparser2';

import { parseStyle, readColor, readFontTagScale, readScale } from './inlineStyle';

/** How a stretch of text looks. */
export type Look = {
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  strike?: boolean;
  color?: string;
  background?: string;
  /** Its size against the text around. */
  scale?: number;
  link?: string;
};

export type Run = { text: string; look: Look };

export type Paragraph = { kind: 'paragraph'; runs: Run[]; heading?: number; isCentred?: boolean };
type ListItem = { kind: 'item'; marker: string; blocks: Block[] };
export type Cell = { blocks: Block[]; isHeader: boolean; span: number; background?: string };
export type Table = { kind: 'table'; rows: Cell[][] };
export type Block = Paragraph | ListItem | Table;

type Node = ReturnType<typeof parseDocument>['childNodes'][number];
type Element = Extract<Node, { attribs: object }>;

/** What text takes from the tags around it. */
type Setting = { look: Look; heading?: number; isCentred?: boolean };

const names = (text: string) => new Set(text.split(' '));

/** Their content is never text for a reader. Any other unknown tag loses only itself. */
const SILENT = names(
  'head title script style template noscript iframe frameset noframes object embed applet svg math canvas audio video select textarea',
);

const PARAGRAPHS = names(
  'p div h1 h2 h3 h4 h5 h6 ul ol dl dt dd blockquote pre center section article header footer hr',
);

const LOOKS = new Map<string, Look>([
  ['b', { bold: true }],
  ['strong', { bold: true }],
  ['th', { bold: true }],
  ['i', { italic: true }],
  ['em', { italic: true }],
  ['u', { underline: true }],
  ['s', { strike: true }],
  ['h1', { bold: true, scale: 1.5 }],
  ['h2', { bold: true, scale: 1.35 }],
  ['h3', { bold: true, scale: 1.2 }],
  ['h4', { bold: true, scale: 1.1 }],
  ['h5', { bold: true }],
  ['h6', { bold: true }],
]);

const SAFE_LINK = /^(https?:\/\/|mailto:|tel:)/i;

// Nobody writes so deep, and a page that does must not exhaust the stack.
const MAX_DEPTH = 100;
const MAX_SPAN = 20;

/** Reads HTML that others wrote into the few kinds of text that the app draws, and leaves out all else. */
export function parseHtml(html: string): Block[] {
  return readBlocks(parseDocument(html).childNodes, { look: {} }, 0);
}

function readBlocks(nodes: Node[], setting: Setting, depth: number): Block[] {
  const blocks: Block[] = [];
  let runs: Run[] = [];

  const endParagraph = ({ heading, isCentred }: Setting) => {
    const text = withoutBlankEnd(runs);
    if (text.length)
      blocks.push({ kind: 'paragraph', runs: text, ...(heading && { heading }), ...(isCentred && { isCentred }) });
    runs = [];
  };

  const read = (children: Node[], outer: Setting, level: number) => {
    if (level > MAX_DEPTH) return;
    let itemNumber = 0;
    for (const node of children) {
      if (node.type === 'text') addText(runs, node.data, outer.look);
      if (!isDrawn(node)) continue;

      const inner = settingOf(node, outer);
      if (node.name === 'br') {
        if (runs.length) runs.push({ text: '\n', look: outer.look });
      } else if (node.name === 'li') {
        endParagraph(outer);
        const marker = markerOf(node, itemNumber++);
        blocks.push({ kind: 'item', marker, blocks: readBlocks(node.childNodes, inner, level + 1) });
      } else if (node.name === 'table') {
        endParagraph(outer);
        const rows = readRows(node.childNodes, inner, level + 1);
        if (rows.length) blocks.push({ kind: 'table', rows });
      } else if (PARAGRAPHS.has(node.name)) {
        endParagraph(outer);
        read(node.childNodes, inner, level + 1);
        endParagraph(inner);
      } else {
        read(node.childNodes, inner, level + 1);
      }
    }
  };

  read(nodes, setting, depth);
  endParagraph(setting);
  return blocks;
}

function readRows(nodes: Node[], outer: Setting, depth: number): Cell[][] {
  if (depth > MAX_DEPTH) return [];
  const rows = nodes.filter(isDrawn).flatMap((node) => {
    const inner = settingOf(node, outer);
    return node.name === 'tr'
      ? [readCells(node.childNodes, inner, depth + 1)]
      : readRows(node.childNodes, inner, depth + 1);
  });
  return rows.filter((cells) => cells.some(({ blocks }) => blocks.length));
}

function readCells(nodes: Node[], outer: Setting, depth: number): Cell[] {
  return nodes.filter(isDrawn).map((node) => {
    const { look, ...setting } = settingOf(node, outer);
    const { background, ...rest } = look;
    return {
      blocks: readBlocks(node.childNodes, { ...setting, look: rest }, depth + 1),
      isHeader: node.name === 'th',
      span: Math.min(Math.max(parseInt(node.attribs.colspan, 10) || 1, 1), MAX_SPAN),
      ...(background && { background }),
    };
  });
}

const isDrawn = (node: Node): node is Element => 'attribs' in node && !SILENT.has(node.name);

function markerOf(item: Element, index: number) {
  const list = item.parent;
  if (!list || !('attribs' in list) || list.name !== 'ol') return '•';
  return `${(parseInt(list.attribs.start, 10) || 1) + index}.`;
}

function settingOf({ name, attribs }: Element, outer: Setting): Setting {
  const style = parseStyle(attribs.style);
  const isFont = name === 'font';
  const own: Look = {
    ...LOOKS.get(name),
    ...present({
      bold: style['font-weight'] && /^(bold|[6-9]00)/.test(style['font-weight']),
      italic: style['font-style'] === 'italic',
      underline: style['text-decoration']?.includes('underline'),
      strike: style['text-decoration']?.includes('line-through'),
      color: readColor(style.color) ?? (isFont && readColor(attribs.color)),
      background: readColor(style['background-color'] ?? style.background) ?? readColor(attribs.bgcolor),
      scale: readScale(style['font-size']) ?? (isFont && readFontTagScale(attribs.size)),
      link: name === 'a' && safeLink(attribs.href),
    }),
  };
  const isCentred = name === 'center' || (style['text-align'] ?? attribs.align) === 'center';
  return {
    look: Object.keys(own).length ? { ...outer.look, ...own } : outer.look,
    heading: /^h[1-6]$/.test(name) ? Number(name[1]) : outer.heading,
    isCentred: isCentred || outer.isCentred,
  };
}

const present = (look: Record<keyof Look, unknown>): Look =>
  Object.fromEntries(Object.entries(look).filter(([, value]) => value));

/** Browsers skip blanks and control characters in an address, so they can't hide its kind here. */
function safeLink(href = '') {
  const address = href.replace(/[\u0000-\u0020]/g, '');
  return SAFE_LINK.test(address) ? address : undefined;
}

function addText(runs: Run[], text: string, look: Look) {
  const before = runs[runs.length - 1];
  let words = text.replace(/[ \t\r\n\f]+/g, ' ');
  if (!before || /[ \n]$/.test(before.text)) words = words.replace(/^ /, '');
  if (before?.look === look) before.text += words;
  else if (words) runs.push({ text: words, look });
}

/** Nothing is left of a text without a visible character. */
function withoutBlankEnd(runs: Run[]): Run[] {
  const last = runs.findLastIndex(({ text }) => text.trim());
  return runs.slice(0, last + 1).map((run, index) => (index === last ? { ...run, text: run.text.trimEnd() } : run));
}
