import type { Direction } from '@/platform/text';

import type { Block } from './parseHtml';

const LETTER = /([a-z\u00c0-\u024f])|[\u0600-\u065f\u066e-\u06ef\u06fa-\u077f\ufb50-\ufdff\ufe70-\ufeff]/i;

/** The direction of the first letter, when there is one. */
export function directionOf(blocks: Block[]): Direction | undefined {
  for (const block of blocks) {
    const direction =
      block.kind === 'paragraph'
        ? directionOfText(block.runs.map(({ text }) => text).join(''))
        : directionOf(block.kind === 'item' ? block.blocks : block.rows.flat().flatMap((cell) => cell.blocks));
    if (direction) return direction;
  }
}

function directionOfText(text: string): Direction | undefined {
  const letter = LETTER.exec(text);
  return letter ? (letter[1] ? 'ltr' : 'rtl') : undefined;
}
