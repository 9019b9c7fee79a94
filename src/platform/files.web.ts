/** A browser keeps no copies of what is picked or viewed. */
export function emptyOwnFolder() {}

export const discardFile = (uri: string) => URL.revokeObjectURL(uri);

export const readAsBase64 = async (uri: string) => {
  const blob = await (await fetch(uri)).blob();
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });
};
