import { requireOptionalNativeModule } from 'expo';

type Retriever = {
  addListener: (event: 'onMessage', read: (message: { text: string }) => void) => { remove: () => void };
};

/** From `modules/sms-retriever`. iOS has none: its keyboard offers the code. */
const retriever = requireOptionalNativeModule<Retriever>('SmsRetriever');

/** Reads the text messages that end with this app's hash, until what this returns is called. */
export function onTextMessage(read: (text: string) => void): () => void {
  const subscription = retriever?.addListener('onMessage', ({ text }) => read(text));
  return () => subscription?.remove();
}
