/** Whether the server sent a message to show: a text that is neither blank nor the word "null". */
export const isRealText = (value: unknown): value is string =>
  typeof value === 'string' && value.trim() !== '' && value !== 'null';
