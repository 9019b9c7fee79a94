// A picture that is asked about its loading tells whether its file could be had. Nothing is decoded.
import { existsSync } from 'node:fs';

import { fire, eventAt, viewsIn } from '../views';
import { pathOf } from './files';
import { transmit } from './network';

const loaded = new WeakMap<object, string>();

async function isThere(uri: string) {
  if (uri.startsWith('http')) return (await transmit({ url: uri })).status < 300;
  return uri.startsWith('data:') || existsSync(pathOf(uri));
}

export function loadPictures() {
  for (const view of viewsIn()) {
    const uri = view.type === 'Image' && (view.props.onLoad || view.props.onError) && view.props.source?.uri;
    if (!uri || loaded.get(view.identity) === uri) continue;
    loaded.set(view.identity, uri);
    const tell = (isLoaded: boolean) => fire(view, isLoaded ? 'onLoad' : 'onError', eventAt(view.identity));
    isThere(uri).then(tell, () => tell(false));
  }
}
