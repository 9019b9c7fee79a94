export type FormFile = { uri: string; name: string; type: string };

// The platform's form encoder reads the file itself, straight from its address.
export const toFormFile = async (file: FormFile): Promise<unknown> => file;
