import type { Operation } from '@/app/tables/endpoints';

/**
 * What `Data` holds when an operation succeeds. Each file of this folder adds the operations of its
 * subject; screens and the sandbox are both held to it. Nothing checks it at run time.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Replies {}

/** An operation can't be called or answered before its reply is declared. */
export type DeclaredOperation = Operation & keyof Replies;

/** A number that may come as a text. */
export type Numeric = number | string;

/** Of an operation whose status code says it all. */
export type Nothing = '';
