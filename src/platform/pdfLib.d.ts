// The package's own entry needs a tslib that Metro can't load. This build holds all that it needs.
declare module 'pdf-lib/dist/pdf-lib.esm.min.js' {
  export * from 'pdf-lib';
}
