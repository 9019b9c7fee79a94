import { toFormFile, type FormFile } from '@/platform/formFile';

type Part =
  { name: string; as: 'text' | 'cipher' | 'cipherUri'; value: unknown } | { name: string; as: 'file'; value: FormFile };

// The first screen does without the cipher's code.
const encrypt = async (value: unknown) => (await import('./FieldCipher')).FieldCipher.encrypt(value);

const written: Record<'text' | 'cipher' | 'cipherUri', (value: unknown) => Promise<string> | string> = {
  text: String,
  cipher: encrypt,
  cipherUri: async (value) => encodeURIComponent(await encrypt(value)),
};

/**
 * The ordered parts of a request. The server sees order, encoding and the difference between an
 * absent part, an empty one and the text "null": a part whose value is undefined is left out,
 * and null travels as the text "null".
 */
export class Form {
  constructor(readonly parts: readonly Part[] = []) {}

  text = (name: string, value: unknown) => this.with({ name, as: 'text', value });
  cipher = (name: string, value: unknown) => this.with({ name, as: 'cipher', value });
  cipherUri = (name: string, value: unknown) => this.with({ name, as: 'cipherUri', value });
  file = (name: string, value: FormFile) => this.with({ name, as: 'file', value });

  /** The parts of another form, after these. */
  and = (other: Form) => new Form([...this.parts, ...other.parts]);

  valuesOf = (...names: string[]) => this.parts.filter(({ name }) => names.includes(name)).map(({ value }) => value);

  get isEmpty() {
    return this.parts.length === 0;
  }

  get hasFiles() {
    return this.parts.some((part) => part.as === 'file');
  }

  async toRecord(): Promise<Record<string, string>> {
    const record: Record<string, string> = {};
    for (const part of this.parts) if (part.as !== 'file') record[part.name] = await written[part.as](part.value);
    return record;
  }

  async toFormData(): Promise<FormData> {
    const data = new FormData();
    for (const part of this.parts) {
      if (part.as === 'file') data.append(part.name, (await toFormFile(part.value)) as Blob, part.value.name);
      else data.append(part.name, await written[part.as](part.value));
    }
    return data;
  }

  private with(part: Part) {
    return part.value === undefined ? this : new Form([...this.parts, part]);
  }
}
