const inside = (...folders) => ({ path: `^src/(${folders.join('|')})/` });
const features = 'auth|dashboard|accounts|payments|tracking|readings|bookings|requests';

/** Who may import whom: platform < app < ui < requests/common < features < root. */
module.exports = {
  forbidden: [
    { name: 'no-cycles', severity: 'error', from: {}, to: { circular: true, dependencyTypesNot: ['type-only'] } },
    {
      name: 'platform-stands-alone',
      severity: 'error',
      from: inside('platform'),
      to: { path: '^src/', pathNot: '^src/platform/' },
    },
    {
      name: 'app-below-ui',
      severity: 'error',
      from: inside('app'),
      to: { path: '^src/', pathNot: '^src/(app|platform)/' },
    },
    {
      name: 'ui-below-features',
      severity: 'error',
      from: inside('ui'),
      to: { path: '^src/', pathNot: '^src/(ui|app|platform)/' },
    },
    {
      name: 'no-feature-imports-another',
      severity: 'error',
      from: { path: `^src/(${features})/`, pathNot: '^src/requests/' },
      to: { path: `^src/(${features}|root)/`, pathNot: ['^src/$1/', '^src/requests/common/'] },
    },
    {
      name: 'wizards-stand-apart',
      severity: 'error',
      from: { path: '^src/requests/([^/]+)/' },
      to: { path: `^src/(${features}|root)/`, pathNot: ['^src/requests/$1/', '^src/requests/common/'] },
    },
    {
      name: 'sandbox-deciphers-by-itself',
      severity: 'error',
      from: { path: '^sandbox/' },
      to: { path: '^src/', pathNot: '^src/app/(tables/endpoints|replies/)' },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: { extensions: ['.ts', '.tsx', '.js', '.json'] },
  },
};
