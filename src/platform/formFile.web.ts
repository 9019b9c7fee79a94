export type FormFile = { uri: string; name: string; type: string };

export const toFormFile = async ({ uri, name, type }: FormFile): Promise<unknown> =>
  new File([await (await fetch(uri)).blob()], name, { type });
