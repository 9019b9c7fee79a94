import { newQueue } from './newQueue';

test('work waits for what came before it, also when that fails, and for no other queue', async () => {
  const seen: string[] = [];
  const inTurn = newQueue();
  const work =
    (name: string, fails = false) =>
    async () => {
      seen.push(`${name} begins`);
      await new Promise((done) => setTimeout(done));
      seen.push(`${name} ends`);
      if (fails) throw new Error(name);
      return name;
    };
  const first = inTurn(work('first', true));
  const second = inTurn(work('second'));
  await newQueue()(async () => seen.push('elsewhere'));

  await expect(first).rejects.toThrow('first');
  expect(await second).toBe('second');
  expect(seen).toEqual(['first begins', 'elsewhere', 'first ends', 'second begins', 'second ends']);
});
