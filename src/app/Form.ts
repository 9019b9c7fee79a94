import { toFormFile, type FormFile } from '../platform/formFile';
import { FieldCipher } from './FieldCipher';

type Part =
  { name: string; as: 'text' | 'cipher' | 'cipherUri'; value: unknown } | { name: string; as: 'file'; value: FormFile };

const written: Record<'text' | 'cipher' | 'cipherUri', (value: unknown) => string> = {
  text: String,
  cipher: (value) => FieldCipher.encrypt(value),
  cipherUri: (value) => encodeURIComponent(FieldCipher.encrypt(value)),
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

  get isEmpty() {
    return this.parts.length === 0;
  }

  get hasFiles() {
    return this.parts.some((part) => part.as === 'file');
  }

  toRecord(): Record<string, string> {
    return Object.fromEntries(
      this.parts.flatMap((part) => (part.as === 'file' ? [] : [[part.name, written[part.as](part.value)]])),
    );
  }

  async toFormData(): Promise<FormData> {
    const data = new FormData();
    for (const part of this.parts) {
      if (part.as === 'file') data.append(part.name, (await toFormFile(part.value)) as Blob, part.value.name);
      else data.append(part.name, written[part.as](part.value));
    }
    return data;
  }

  private with(part: Part) {
    return part.value === undefined ? this : new Form([...this.parts, part]);
  }
}
