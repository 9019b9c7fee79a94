/** Adds rules to a browser's page. */
export const addStyle = (textContent: string) =>
  document.head.append(Object.assign(document.createElement('style'), { textContent }));
