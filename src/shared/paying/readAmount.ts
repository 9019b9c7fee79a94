const WITH_THOUSANDS = /^[1-9]\d{0,2}(,\d{3})+\.\d*$/;

/** A typed amount without the commas of its thousands, which a point must follow: some write 12.5 as 12,500. */
export function readAmount(typed: string) {
  const text = typed.trim();
  return WITH_THOUSANDS.test(text) ? text.replaceAll(',', '') : text;
}
