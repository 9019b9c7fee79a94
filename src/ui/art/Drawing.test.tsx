import { render, screen } from '@testing-library/react-native';

import { Drawing } from './Drawing';

const svg = '<svg viewBox="0 0 24 24" color="#01474d" stroke="currentColor"><path d="M4 12h16"/></svg>';

test('a drawing speaks only when it has a label', () => {
  render(<Drawing svg={svg} width={24} height={24} />);
  expect(screen.queryByRole('img')).toBeNull();

  render(<Drawing svg={svg} width={24} height={24} label="Water bill" />);
  expect(screen.getByRole('img', { name: 'Water bill' })).toBeTruthy();
});

test.each([
  ['its own colour', undefined, '#01474d'],
  ['the colour asked for', '#ffffff', '#ffffff'],
])('a drawing shows in %s', (_, color, shown) => {
  render(<Drawing svg={svg} width={24} height={24} color={color} />);
  expect(JSON.stringify(screen.toJSON())).toContain(`"color":"${shown}"`);
});
