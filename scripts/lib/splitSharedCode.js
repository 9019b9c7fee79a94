const { createHash } = require('node:crypto');
const { posix, relative, sep } = require('node:path');

/** The part that a module goes into: its package, its family of requests, or its folder of `src`. */
function partOf(path) {
  const name =
    path.match(/.*node_modules\/((?:@[^/]+\/)?[^/]+)/) ??
    path.match(/^src\/((?:requests\/)?[^/]+)\//) ??
    path.match(/(.*)/);
  return name[1].replace(/\W+/g, '-').replace(/^-/, '');
}

const dependenciesOf = (module, asyncType) =>
  [...module.dependencies.values()]
    .filter(({ absolutePath, data }) => absolutePath && (data.data.asyncType ?? null) === asyncType)
    .map(({ absolutePath }) => absolutePath);

/** A module and all that it needs at once. */
function closureOf(path, graph) {
  const paths = new Set([path]);
  for (const one of paths) {
    const module = graph.dependencies.get(one);
    if (module) for (const next of dependenciesOf(module, null)) paths.add(next);
  }
  return paths;
}

/**
 * Expo puts whatever two later pages share into one file of the first load, which would grow with every screen. This
 * cuts it into parts and adds a list of the parts that each `import()` needs, which asyncRequire.js reads.
 */
function splitSharedCode({ artifacts, index, shared }, graph, { createModuleId, projectRoot }) {
  const nameBy = (name, source) =>
    `${posix.dirname(shared.filename)}/${name}-${createHash('md5').update(source).digest('hex')}.js`;
  const addScript = (name, source) => {
    const filename = nameBy(`shared-${name}`, source);
    artifacts.push({ filename, originFilename: filename, type: 'js', metadata: { isAsync: true }, source });
    return `/${filename}`;
  };

  // Modules are written in the order of their ids, each from the start of a line.
  const paths = [...shared.metadata.modulePaths].sort((a, b) => createModuleId(a) - createModuleId(b));
  const sources = shared.source.replace(/^\/\/# .*/gm, '').split(/^(?=__d\()/m);
  if (sources.length !== paths.length) throw new Error('The shared code could not be cut into its modules.');

  const partByPath = new Map(paths.map((path) => [path, partOf(relative(projectRoot, path).split(sep).join('/'))]));
  const names = [...new Set(partByPath.values())];
  const parts = names.map((name) =>
    addScript(name, sources.filter((_, i) => partByPath.get(paths[i]) === name).join('')),
  );

  const needs = {};
  for (const path of new Set([...graph.dependencies.values()].flatMap((module) => dependenciesOf(module, 'async')))) {
    const needed = new Set([...closureOf(path, graph)].map((one) => partByPath.get(one)));
    needs[createModuleId(path)] = names.flatMap((name, part) => (needed.has(name) ? [part] : []));
  }
  const list = addScript('list', `Object.assign(sharedCode,${JSON.stringify({ parts, needs })});`);

  // An `import()` of a shared module still names this file.
  shared.source = '';
  shared.metadata.isAsync = true;

  index.source = `globalThis.sharedCode=${JSON.stringify({ list })};${index.source}`;
  index.filename = nameBy('index', index.source);
}

module.exports = { splitSharedCode };
