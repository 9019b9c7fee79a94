const inside = (...folders) => ({ path: `^src/(${folders.join('|')})/` });
const features = 'auth|dashboard|accounts|payments|tracking|readings|bookings|requests';

/**
 * Who may import whom: platform < app < ui < shared < requests/common < features < root. Features know
 * the services of other folders through src/services, which imports their records and nothing else of them.
 */
module.exports = {
  forbidden: [
    {
      name: 'no-cycles',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only', 'dynamic-import'] } },
    },
    {
      name: 'platform-stands-alone',
      severity: 'error',
      from: inside('platform'),
      to: { path: '^src/', pathNot: '^src/platform/' },
    },
    {
      name: 'app-below-ui',
      severity: 'error',
      from: { path: '^src/app/', pathNot: '^src/app/openers/' },
      to: { path: '^src/', pathNot: '^src/(app|platform)/' },
    },
    {
      name: 'openers-only-name-types-of-screens',
      severity: 'error',
      from: inside('app/openers'),
      to: { path: '^src/', pathNot: '^src/app/', dependencyTypesNot: ['type-only'] },
    },
    {
      name: 'calls-go-through-their-screen',
      severity: 'error',
      from: { pathNot: ['^src/ui/screen/Screen\\.tsx$', '\\.test\\.tsx?$'] },
      to: { path: '^src/app/server/callServer', dependencyTypesNot: ['type-only'] },
    },
    {
      name: 'ui-below-features',
      severity: 'error',
      from: inside('ui'),
      to: { path: '^src/', pathNot: '^src/(ui|app|platform)/' },
    },
    {
      name: 'shared-below-features',
      severity: 'error',
      from: inside('shared'),
      to: { path: '^src/', pathNot: '^src/(shared|ui|app|platform)/' },
    },
    {
      name: 'no-feature-imports-another',
      severity: 'error',
      from: { path: `^src/(${features})/`, pathNot: '^src/requests/' },
      to: { path: `^src/(${features}|root|gallery)/`, pathNot: ['^src/$1/', '^src/requests/common/'] },
    },
    {
      name: 'wizards-stand-apart',
      severity: 'error',
      from: { path: '^src/requests/([^/]+)/' },
      to: { path: `^src/(${features}|root|gallery)/`, pathNot: ['^src/requests/$1/', '^src/requests/common/'] },
    },
    {
      name: 'kit-below-services',
      severity: 'error',
      from: inside('requests/common'),
      to: inside('services'),
    },
    {
      name: 'services-are-known-by-their-records',
      severity: 'error',
      from: inside('services'),
      to: { path: `^src/(${features}|root)/`, pathNot: '/service\\.ts$' },
    },
    {
      name: 'records-load-their-screens-later',
      severity: 'error',
      from: { path: '^src/.+/(service|screens)\\.ts$', pathNot: '^src/root/' },
      to: { path: '^src/', pathNot: '^src/app/', dependencyTypesNot: ['type-only', 'dynamic-import'] },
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
