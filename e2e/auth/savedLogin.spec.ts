import { expect, inEachLanguage, test } from '../support/test';

inEachLanguage(() => {
  test(
    'a label stands above what the browser has filled in, and comes down when that has gone',
    { tag: '@browser' },
    async ({ page, texts }) => {
      await page.goto('/');
      const label = page.getByText(texts.password, { exact: true });
      const heightOf = async () => (await label.boundingBox())!.y;
      const atRest = await heightOf();

      const tools = await page.context().newCDPSession(page);
      await tools.send('DOM.enable');
      await tools.send('CSS.enable');
      const { root } = await tools.send('DOM.getDocument');
      const { nodeId } = await tools.send('DOM.querySelector', { nodeId: root.nodeId, selector: '[type=password]' });
      const fillIn = (...forcedPseudoClasses: string[]) =>
        tools.send('CSS.forcePseudoState', { nodeId, forcedPseudoClasses });

      await fillIn('autofill');
      await expect.poll(heightOf).toBeLessThan(atRest - 15);
      await fillIn();
      await expect.poll(heightOf).toBe(atRest);
    },
  );
});
