import type { Values } from './wizard';

const isRecord = (value: unknown): value is Values => Object.prototype.toString.call(value) === '[object Object]';

/** What was filled in, but for what has changed since the form was `untouched`. A group of fields counts field by field. */
export function keepTyped(untouched: Values, typed: Values, filled: Values): Values {
  const changed = Object.keys(typed).filter((name) => typed[name] !== untouched[name]);
  const kept = changed.map((name) => {
    const isGroup = [untouched, typed, filled].every((form) => isRecord(form[name]));
    return [name, isGroup ? keepTyped(untouched[name], typed[name], filled[name]) : typed[name]];
  });
  return { ...filled, ...Object.fromEntries(kept) };
}
