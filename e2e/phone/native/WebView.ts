// A web view that loads pages, follows their redirections and sends their forms. It runs no scripts.
import { Component, createElement } from 'react';

import type { Request } from '../http';
import { transmit } from './network';

type Props = {
  source: { uri: string; method?: string; headers?: Record<string, string>; body?: string };
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  onError?: () => void;
  onHttpError?: () => void;
  onNavigationStateChange?: (state: { url: string }) => void;
};

const attribute = (tag: string, name: string) => new RegExp(`\\b${name}="([^"]*)"`).exec(tag)?.[1];

export class WebView extends Component<Props, { html: string }> {
  state = { html: '' };

  componentDidMount() {
    const { uri, ...request } = this.props.source;
    this.load({ url: uri, ...request });
  }

  componentDidUpdate({ source }: Props) {
    if (JSON.stringify(source) !== JSON.stringify(this.props.source)) this.componentDidMount();
  }

  private async load(request: Request) {
    this.props.onLoadStart?.();
    let next: string | undefined;
    try {
      let reply = await transmit(request);
      while (reply.headers.location) reply = await transmit({ url: new URL(reply.headers.location, reply.url).href });
      const html = reply.body.toString();
      next = /http-equiv="refresh" content="0;url=([^"]+)"/.exec(html)?.[1];
      this.setState({ html });
      if (reply.status >= 400) this.props.onHttpError?.();
      this.props.onNavigationStateChange?.({ url: reply.url });
    } catch {
      this.props.onError?.();
    }
    this.props.onLoadEnd?.();
    if (next) this.load({ url: next });
  }

  /** Sends the page's form as it stands, by its button of that value. */
  private submit = (value: string) => {
    const tags = this.state.html.match(/<(form|input|button)\b[^>]*>/g) ?? [];
    const isSent = (tag: string) =>
      tag.startsWith('<button') ? attribute(tag, 'value') === value : !/^<form|type="radio"(?!.*checked)/.test(tag);
    const fields = tags.filter(isSent).map((tag) => [attribute(tag, 'name')!, attribute(tag, 'value')!]);
    const headers = { 'content-type': 'application/x-www-form-urlencoded' };
    this.load({
      method: 'POST',
      url: attribute(tags[0]!, 'action')!,
      headers,
      body: String(new URLSearchParams(fields)),
    });
  };

  render() {
    return createElement('WebView', { ...this.props, html: this.state.html, submit: this.submit });
  }
}
