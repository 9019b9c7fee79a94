// The debug log holds banners, addresses without their query, and statuses; never a value.
export const log = (...lines: unknown[]) => {
  if (__DEV__) console.log(...lines);
};

export const withoutQuery = (url: string) => url.split('?')[0];
