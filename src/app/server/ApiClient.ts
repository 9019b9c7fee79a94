import { log, logError, withoutQuery } from '@/platform/log';
import { isOnline } from '@/platform/network';

import { Form } from './Form';

/** The envelope in which the server answers. The status code decides the outcome, not the HTTP status. */
export type ApiResponse<Data = unknown> = { StatusCode: number; Data: Data; Message?: string };

export type Values = Record<string, unknown>;
type OnSuccess<Reply> = (reply: Reply) => void;
type OnError = (error: unknown) => void;

export class RequestFailure extends Error {
  name = 'RequestFailure';

  constructor(
    message: string,
    readonly status?: number,
    readonly body?: unknown,
  ) {
    super(message);
  }
}

const TIME_LIMIT = 60_000;
/** Since the last progress: nobody knows how long somebody's files take. */
const UPLOAD_SILENCE = 300_000;
/** No upload comes near it. With no limit at all, iOS gives up after a minute of silence. */
const LONGEST_UPLOAD = 24 * 60 * 60_000;

type Request = {
  banner: string;
  errorBanner?: string;
  method?: 'GET' | 'POST';
  url: string;
  headers?: Record<string, string>;
  body?: string | Form;
  /** Multipart and body-less calls hand on every JSON body, whatever its HTTP status. */
  needsJson?: boolean;
  onStart?: (cancel: () => void) => void;
};

async function send<Reply>(request: Request, onSuccess: OnSuccess<Reply>, onError: OnError) {
  const { url, body, needsJson, banner, errorBanner = '=======ERROR=======' } = request;
  log(banner, withoutQuery(url));
  if (body instanceof Form) log('=======PARAMS=======', body.parts.map((part) => part.name).join(', '));
  try {
    const { status, text } = await transmit(request);
    const parsed = parse(text);
    log('======RESPONSE======', withoutQuery(url), parsed.json?.StatusCode ?? status);
    if (needsJson && !parsed.isJson) throw new RequestFailure('The reply is not JSON', status);
    if (!needsJson && (status < 200 || status > 299)) {
      throw new RequestFailure(`Request failed with status code ${status}`, status, parsed.json ?? text);
    }
    onSuccess(parsed.isJson ? parsed.json : text);
  } catch (error) {
    logError(`${errorBanner} ${withoutQuery(url)}`, error);
    onError(error);
  }
}

function parse(text: string) {
  try {
    return { isJson: true, json: JSON.parse(text) };
  } catch {
    return { isJson: false, json: undefined };
  }
}

/** Android refuses a multipart body without parts: an empty form goes without a body. */
const toMultipart = (form: Form) => (form.isEmpty ? undefined : form.toFormData());

/** Ends a request of which nothing has moved for too long. */
function endAtSilence(xhr: XMLHttpRequest, onSilence: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      onSilence();
      xhr.abort();
    }, UPLOAD_SILENCE);
  };
  xhr.upload.onprogress = wait;
  xhr.onloadend = () => clearTimeout(timer);
  wait();
}

async function transmit({ method = 'POST', url, headers = {}, body, onStart }: Request) {
  const payload = body instanceof Form ? await toMultipart(body) : body;
  return new Promise<{ status: number; text: string }>((resolve, reject) => {
    const xhr = new XMLHttpRequest();
    xhr.open(method, url);
    const isUpload = body instanceof Form && body.hasFiles;
    xhr.timeout = isUpload ? LONGEST_UPLOAD : TIME_LIMIT;
    Object.entries(headers).forEach(([name, value]) => xhr.setRequestHeader(name, value));
    xhr.onload = () => resolve({ status: xhr.status, text: xhr.responseText });
    xhr.onerror = () => reject(new RequestFailure('Network Error'));
    const onTimeout = () => reject(new RequestFailure('The server did not answer in time'));
    xhr.ontimeout = onTimeout;
    xhr.onabort = () => reject(new RequestFailure('canceled'));
    onStart?.(() => xhr.abort());
    if (isUpload) endAtSilence(xhr, onTimeout);
    xhr.send(payload);
  });
}

const urlEncoded = { 'Content-Type': 'application/x-www-form-urlencoded' };
const bearer = (token: string) => ({ Authorization: `Bearer ${token}` });

const encodeValues = (values: Values, encode = true) => {
  const write = (text: unknown) => (encode ? encodeURIComponent(String(text)) : String(text));
  return Object.entries(values)
    .map(([name, value]) => `${write(name)}=${write(value)}`)
    .join('&');
};

let cancelPreviousGet: (() => void) | undefined;

/**
 * The seven ways in which a request leaves the app. They interpret nothing: a parsed body goes to
 * the success callback, a failure to the error callback, and so does an exception of the former.
 */
export const ApiClient = {
  getRequest<Reply>(url: string, query: Values, onSuccess: OnSuccess<Reply>, onError: OnError) {
    if (cancelPreviousGet) {
      log('=====Cancelling Previous Request======');
      cancelPreviousGet();
    }
    const onStart = (cancel: () => void) => (cancelPreviousGet = cancel);
    const address = `${url}?${encodeValues(query)}`;
    send({ banner: '======GET REQUEST======', method: 'GET', url: address, onStart }, onSuccess, onError);
  },

  postRequest<Reply>(url: string, values: Values, onSuccess: OnSuccess<Reply>, onError: OnError) {
    const headers = { 'Content-Type': 'application/json' };
    send({ banner: '======POST REQUEST======', url, headers, body: JSON.stringify(values) }, onSuccess, onError);
  },

  postRequestQueryString<Reply>(
    url: string,
    values: Values,
    onSuccess: OnSuccess<Reply>,
    onError: OnError,
    encode = true,
  ) {
    const body = encodeValues(values, encode);
    send({ banner: '======POST REQUEST======', url, headers: urlEncoded, body }, onSuccess, onError);
  },

  postRequestQueryStringToken<Reply>(
    url: string,
    values: Values,
    onSuccess: OnSuccess<Reply>,
    onError: OnError,
    token: string,
    encode = true,
  ) {
    const headers = { ...bearer(token), ...urlEncoded };
    send({ banner: '======POST REQUEST======', url, headers, body: encodeValues(values, encode) }, onSuccess, onError);
  },

  postRequestMultiplart<Reply>(url: string, form: Form, onSuccess: OnSuccess<Reply>, onError: OnError) {
    const banner = '======FORM DATA REQUEST======';
    send({ banner, errorBanner: 'Error => ', url, body: form, needsJson: true }, onSuccess, onError);
  },

  postRequestMultiplartAccessToken<Reply>(
    url: string,
    form: Form,
    onSuccess: OnSuccess<Reply>,
    onError: OnError,
    token: string,
  ) {
    const banner = '======FORM DATA REQUEST======';
    const errorBanner = '=====ERROR=====';
    send({ banner, errorBanner, url, headers: bearer(token), body: form, needsJson: true }, onSuccess, onError);
  },

  postRequestMultiplartWithoutParamAccessToken<Reply>(
    url: string,
    onSuccess: OnSuccess<Reply>,
    onError: OnError,
    token: string,
  ) {
    const banner = '======DATA REQUEST======';
    const errorBanner = '=====ERROR=====';
    const headers = { ...bearer(token), 'content-type': 'application/json' };
    send({ banner, errorBanner, url, headers, needsJson: true }, onSuccess, onError);
  },
};

export const isNetConnected = isOnline;
