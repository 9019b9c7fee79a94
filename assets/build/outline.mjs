import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import PathKitInit from 'pathkit-wasm/bin/pathkit.js';

const wasmBinary = readFileSync(createRequire(import.meta.url).resolve('pathkit-wasm/bin/pathkit.wasm'));
const PathKit = await PathKitInit({ wasmBinary });

/** The contours of a path: each a list of points [x, y], every second one a control point of a quadratic curve. */
const contoursOf = (path) => {
  const contours = [];
  for (const [verb, ...numbers] of path.toCmds()) {
    const contour = contours.at(-1);
    const to = numbers.slice(-2);
    if (verb === PathKit.MOVE_VERB) contours.push([to]);
    else if (verb === PathKit.LINE_VERB) contour.push(middle(contour.at(-1), to), to);
    else if (verb === PathKit.QUAD_VERB) contour.push(numbers.slice(0, 2), to);
    else if (verb !== PathKit.CLOSE_VERB) throw new Error('Only lines and quadratic curves are expected');
  }
  return contours;
};

const middle = ([x1, y1], [x2, y2]) => [(x1 + x2) / 2, (y1 + y2) / 2];

/** The points that lie on the contour itself. */
const polygonOf = (contour) =>
  contour.map((point, i) => (i % 2 ? middle(point, middle(contour[i - 1], contour[i + 1])) : point));

const edgesOf = (polygon) => polygon.map((point, i) => [point, polygon[(i + 1) % polygon.length]]);

const runsClockwise = (polygon) =>
  edgesOf(polygon).reduce((area, [[x1, y1], [x2, y2]]) => area + x1 * y2 - x2 * y1, 0) > 0;

const holds = (polygon, [x, y]) =>
  edgesOf(polygon).filter(([[x1, y1], [x2, y2]]) => y1 > y !== y2 > y && x < x1 + ((y - y1) * (x2 - x1)) / (y2 - y1))
    .length %
    2 ===
  1;

/** `place` maps a point of the drawing to a point of the result. */
const pathDataOf = (contour, place) =>
  contour.reduce((data, point, i) => {
    const at = place(point).map(Math.round).join(' ');
    if (i === 0) return `M${at}`;
    if (i % 2 === 0) return `${data}${at}`;
    const isStraight = `${point}` === `${middle(contour[i - 1], contour[i + 1])}`;
    return isStraight ? `${data}L` : `${data}Q${at} `;
  }, '');

/**
 * The outline of an icon drawn in round strokes, as path data without overlaps.
 * Holes run against their surroundings, as fonts want it.
 */
export const outlineStrokes = (svg, place) => {
  const path = PathKit.FromSVGString([...svg.matchAll(/ d="([^"]+)"/g)].map(([, d]) => d).join(''));
  path.stroke({
    width: Number(svg.match(/stroke-width="([\d.]+)"/)[1]),
    cap: PathKit.StrokeCap.ROUND,
    join: PathKit.StrokeJoin.ROUND,
    res_scale: 40,
  });
  path.simplify();

  // Going through text turns arcs into quadratic curves.
  const contours = contoursOf(PathKit.FromSVGString(path.toSVGString()));
  const polygons = contours.map(polygonOf);
  return contours
    .map((contour, i) => {
      const depth = polygons.filter((polygon, j) => j !== i && holds(polygon, contour[0])).length;
      const isRight = runsClockwise(polygons[i]) === (depth % 2 === 0);
      return `${pathDataOf(isRight ? contour : contour.toReversed(), place)}Z`;
    })
    .join('');
};
