// The package's own entry needs a tslib that Metro can't load. This build holds all that it needs.
declare module 'pdf-lib/dist/pdf-lib.min.js' {
  export * from 'pdf-lib';
}
