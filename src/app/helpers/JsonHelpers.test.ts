import {
  convertXmlToJson,
  fetchValue,
  giveEmptyIfNullOrEmpty,
  isJsonEmpty,
  isSame,
  isSet,
  isUnset,
  type XmlElement,
} from './JsonHelpers';

const read = (xml: string) =>
  new Promise<Record<string, XmlElement> | undefined>((resolve) => convertXmlToJson(xml, resolve));

test('XML becomes lists of children and texts', async () => {
  const tree = await read(
    '<?xml version="1.0"?><Bill><billPrint><no>0012</no><no/><name>A &amp; B</name><part><x>1</x></part><part><x>2</x></part></billPrint></Bill>',
  );
  const [billPrint] = tree!.Bill.billPrint as XmlElement[];
  expect(billPrint.no).toEqual(['0012', '']);
  expect(fetchValue(billPrint, 'name')).toBe('A & B');
  expect(fetchValue(billPrint, 'missing')).toBe('');
  expect((billPrint.part as XmlElement[]).map((part) => fetchValue(part, 'x'))).toEqual(['1', '2']);
});

test.each(['<Bill><no>1</Bill>', 'no XML', ''])('%p gives no tree', async (text) => {
  expect(await read(text)).toBeUndefined();
});

test('an exception of the callback stays here, and the callback is not called again', async () => {
  const callback = jest.fn(() => {
    throw new Error('drawing');
  });
  await expect(convertXmlToJson('<a/>', callback)).resolves.toBeUndefined();
  expect(callback).toHaveBeenCalledTimes(1);
});

test('only absent values and records without fields are empty', () => {
  const values = [undefined, null, {}, { a: undefined }, { a: null }, [], '', 0, new Date()];
  expect(values.map(isJsonEmpty)).toEqual([true, true, true, true, false, false, false, false, false]);
});

test('texts that mean nothing become empty, others stay untrimmed', () => {
  expect([null, undefined, '  ', 'null', 'undefined', ' a ', 0].map(giveEmptyIfNullOrEmpty)).toEqual([
    '',
    '',
    '',
    '',
    '',
    ' a ',
    0,
  ]);
});

test.each([
  [1, 'set'],
  ['1', 'set'],
  [true, 'set'],
  ['true', 'set'],
  [0, 'unset'],
  ['0', 'unset'],
  [false, 'unset'],
  ['false', 'unset'],
  [2, 'neither'],
  ['', 'neither'],
  [null, 'neither'],
  [undefined, 'neither'],
])('a flag that comes as %p is %s', (flag, state) => {
  expect([isSet(flag), isUnset(flag)]).toEqual([state === 'set', state === 'unset']);
});

test.each([
  [490, 490, true],
  ['490', 490, true],
  ['A1', 'A1', true],
  ['0490', 490, false],
  ['', 0, false],
  [null, 0, false],
  [undefined, undefined, false],
])('the codes %p and %p are the same: %p', (one, other, expected) => {
  expect([isSame(one, other), isSame(other, one)]).toEqual([expected, expected]);
});
