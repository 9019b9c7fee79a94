/*
 * Draws one map tile as an SVG string from the country outlines and the gazetteer. Coordinates
 * become shares of the world's side and then pixels within the tile, where outlines are cut to
 * size. Streets and houses come from layOut, which splits squares of land recursively with seeded
 * pseudo-random numbers. Nothing is remembered between calls: neighbouring tiles fit together
 * because each derives the same streets by itself.
 */
import { countries } from './countries';
import { gazetteer, type Place } from './gazetteer';

const SIZE = 256;
/**
 * Pixels drawn beyond each side of the tile. The widest street is 18 pixels with its edge and
 * reaches 9 to either side, so whatever is cut off at the margin stays out of sight.
 */
const MARGIN = 16;

type Point = [x: number, y: number];
type Box = { x: number; y: number; width: number; height: number };

const themes = {
  standard: {
    sea: '#b8dbe6',
    land: '#f1eee6',
    border: '#b9b3c6',
    road: '#ffffff',
    roadEdge: '#d6d1c4',
    house: '#e4dfd2',
    text: '#40525a',
    halo: '#ffffff',
  },
  satellite: {
    sea: '#1d4a5c',
    land: '#b6a07a',
    border: '#e9dfc9',
    road: '#9b8a6b',
    roadEdge: '#a8956f',
    house: '#d9ccb0',
    text: '#ffffff',
    halo: '#3b3a33',
  },
};

type MapTheme = keyof typeof themes;

/** Web Mercator, with the world as a square of side 1. */
const project = (longitude: number, latitude: number): Point => {
  const sine = Math.sin((latitude * Math.PI) / 180);
  return [longitude / 360 + 0.5, 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)];
};

const outlines = Object.entries(countries).map(([code, rings]) => ({
  code,
  rings: rings.map((ring) => {
    const points: Point[] = [];
    for (let i = 0; i < ring.length; i += 2) points.push(project(ring[i], ring[i + 1]));
    return points;
  }),
}));

/**
 * Landmarks are left out, or streetDepth would grow a town around Jebel Shams.
 */
const settlements = gazetteer
  .filter(({ kind }) => kind !== 'landmark')
  .map(({ longitude, latitude }) => project(longitude, latitude));

const firstZoom: Record<Place['kind'], number> = { city: 5, town: 8, quarter: 12, landmark: 14 };

/** A calm stand-in for a street map: true coasts, borders and towns, invented streets. */
export function drawTile(zoom: number, column: number, row: number, theme: MapTheme): string {
  const colors = themes[theme];
  const scale = 2 ** zoom * SIZE;
  // At zoom 1 the world is 512 pixels wide, so x = 0.75 lies at 384, which in column 1 is pixel
  // 128.
  const toTile = ([x, y]: Point): Point => [x * scale - column * SIZE, y * scale - row * SIZE];

  const shapes = outlines.map(({ code, rings }) => ({
    code,
    path: rings.map((ring) => toPath(clip(ring.map(toTile)))).join(''),
  }));
  const land = shapes.map(({ path }) => path).join('');
  const { roads, houses } = layOut(zoom, column, row);
  const edge = (width: number) => width + 2;

  // SVG paints in this order, the later over the earlier. All street edges come before any street
  // surface, or the edge of one street would cut across another at a crossing. The land also clips
  // houses and streets, which layOut spreads over the sea as well.
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}">`,
    `<clipPath id="land"><path d="${land}"/></clipPath>`,
    `<rect width="${SIZE}" height="${SIZE}" fill="${colors.sea}"/>`,
    `<path d="${land}" fill="${colors.land}"/>`,
    `<g clip-path="url(#land)"><path d="${houses}" fill="${colors.house}"/><g stroke-linecap="round">`,
    ...roads.map(([width, path]) => `<path d="${path}" stroke="${colors.roadEdge}" stroke-width="${edge(width)}"/>`),
    ...roads.map(([width, path]) => `<path d="${path}" stroke="${colors.road}" stroke-width="${width}"/>`),
    '</g></g>',
    ...shapes
      .filter(({ path }) => path)
      .map(({ path }) => `<path d="${path}" fill="none" stroke="${colors.border}" stroke-width="1"/>`),
    `<g font-family="sans-serif" font-weight="600" text-anchor="middle" fill="${colors.text}" stroke="${colors.halo}"`,
    ' stroke-width="3" stroke-linejoin="round" paint-order="stroke">',
    ...gazetteer.filter(({ kind }) => zoom >= firstZoom[kind]).map((place) => label(place, toTile)),
    '</g></svg>',
  ].join('');
}

function label({ name, kind, longitude, latitude }: Place, toTile: (point: Point) => Point) {
  const [x, y] = toTile(project(longitude, latitude)).map(Math.round);
  // Text is centred on its place, so a label may reach in from a neighbouring tile. Each tile
  // draws such places too and shows its own part.
  if (x < -SIZE / 2 || x > SIZE * 1.5 || y < -40 || y > SIZE + 40) return '';
  const size = kind === 'city' ? 14 : 12;
  const line = (text: string, offset: number) => `<text x="${x}" y="${y + offset}" font-size="${size}">${text}</text>`;
  return line(name.en, -4) + line(name.ar, size);
}

const round = (value: number) => Math.round(value * 10) / 10;
/**
 * Fewer than three points enclose nothing. Their empty path lets drawTile skip the borders of
 * countries outside the tile.
 */
const toPath = (points: Point[]) =>
  points.length > 2 ? `M${points.map((point) => point.map(round).join(' ')).join('L')}Z` : '';

/** Cuts a ring to the tile and a margin, since far corners are beyond what a browser draws exactly. */
function clip(ring: Point[]): Point[] {
  const [low, high] = [-MARGIN, SIZE + MARGIN];
  const cut = (points: Point[], axis: 0 | 1, limit: number, side: 1 | -1) => {
    const isInside = (point: Point) => (point[axis] - limit) * side >= 0;
    return points.flatMap((point, index) => {
      // For the first point, index -1 gives the last one, which closes the ring.
      const previous = points.at(index - 1) as Point;
      if (isInside(point) === isInside(previous)) return isInside(point) ? [point] : [];
      // The two points lie on different sides of the limit, so the divisor is not zero. From x =
      // -40 to 24 with the limit at -16 the share is 24 / 64 = 0.375, and y is taken at the same
      // share of its way.
      const share = (limit - previous[axis]) / (point[axis] - previous[axis]);
      const crossing = previous.map((value, i) => value + (point[i] - value) * share) as Point;
      return isInside(point) ? [crossing, point] : [crossing];
    });
  };
  return cut(cut(cut(cut(ring, 0, low, 1), 0, high, -1), 1, low, 1), 1, high, -1);
}

const FIRST_STREETS = 11;

/** Streets divide the land again and again, finely in towns; what is left between them are plots. */
function layOut(zoom: number, column: number, row: number) {
  const roads = new Map<number, string>();
  const houses: string[] = [];
  if (zoom < FIRST_STREETS) return { roads: [], houses: '' };

  // Lengths are in tiles of the zoom level at which the streets begin.
  const scale = 2 ** (zoom - FIRST_STREETS);
  const tile = { x: column / scale, y: row / scale, width: 1 / scale, height: 1 / scale };
  const margin = MARGIN / SIZE / scale;
  const pixels = (length: number) => length * scale * SIZE;
  const toX = (x: number) => round(pixels(x - tile.x));
  const toY = (y: number) => round(pixels(y - tile.y));

  const addRoad = (depth: number, x1: number, y1: number, x2: number, y2: number) => {
    // Deeper streets are narrower: at zoom 11 depth 0 gives 4 pixels, depth 3 gives 1.3, and depth
    // 4 only 0.4, which is not drawn until one zooms in.
    const width = Math.min(16, round((zoom - 9) * 2 - depth * 0.9));
    if (width < 1) return;
    const [left, right] = [tile.x - margin, tile.x + tile.width + margin];
    const [top, bottom] = [tile.y - margin, tile.y + tile.height + margin];
    // Streets run along an axis, so limiting their ends only shortens those that cross the tile.
    // One that passes beside it is moved to the margin, still out of sight.
    const within = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));
    const from = `${toX(within(x1, left, right))} ${toY(within(y1, top, bottom))}`;
    const to = `${toX(within(x2, left, right))} ${toY(within(y2, top, bottom))}`;
    roads.set(width, `${roads.get(width) ?? ''}M${from}L${to}`);
  };

  // Splits a block in two, adds the street between and goes on with both parts. Their seeds come
  // from the parent's seed alone, so skipping unseen blocks does not change the streets of the
  // others.
  const divide = (block: Box, depth: number, seed: number) => {
    const isSeen =
      block.x < tile.x + tile.width + margin &&
      block.x + block.width > tile.x - margin &&
      block.y < tile.y + tile.height + margin &&
      block.y + block.height > tile.y - margin;
    if (!isSeen) return;
    const { x, y, width, height } = block;
    if (depth >= streetDepth(block)) {
      const isHouse = depth >= TOWN && zoom >= 16 && random(seed + 0.5) < 0.8;
      if (isHouse) {
        const [left, top] = [toX(x + width * 0.22), toY(y + height * 0.22)];
        houses.push(`M${left} ${top}h${round(pixels(width * 0.56))}v${round(pixels(height * 0.56))}H${left}Z`);
      }
      return;
    }
    const share = 0.38 + 0.24 * random(seed);
    const [first, second] = [seed * 2 + 1, seed * 2 + 2];
    // The longer side is split; the factor of 0.9 to 1.1 leaves the choice to chance where a block
    // is nearly square.
    if (width * (0.9 + 0.2 * random(seed + 0.25)) > height) {
      const middle = x + width * share;
      addRoad(depth, middle, y, middle, y + height);
      divide({ ...block, width: width * share }, depth + 1, first);
      divide({ ...block, x: middle, width: width * (1 - share) }, depth + 1, second);
    } else {
      const middle = y + height * share;
      addRoad(depth, x, middle, x + width, middle);
      divide({ ...block, height: height * share }, depth + 1, first);
      divide({ ...block, y: middle, height: height * (1 - share) }, depth + 1, second);
    }
  };

  for (let x = Math.floor(tile.x - margin); x <= tile.x + tile.width + margin; x++) {
    for (let y = Math.floor(tile.y - margin); y <= tile.y + tile.height + margin; y++) {
      // A square adds its top and left sides; the other two belong to the next squares.
      addRoad(0, x, y, x + 1, y);
      addRoad(0, x, y, x, y + 1);
      // There are 2048 squares to a side, so x * 4096 + y differs for each. The seed ignores the
      // zoom, which keeps streets in place when the map is zoomed.
      divide({ x, y, width: 1, height: 1 }, 1, random(x * 4096 + y) * 1000);
    }
  }
  return { roads: [...roads].sort(([a], [b]) => a - b), houses: houses.join('') };
}

const TOWN = 16;

/**
 * Measures from the block's centre to the nearest settlement, in squares of zoom 11. These are
 * about 18 kilometres wide near Muscat, so 0.35 is some 6 kilometres. No corner is more than 0.71
 * from its block's centre, so a block that holds a town is within 0.8 and divided to depth 8 at
 * least.
 */
function streetDepth({ x, y, width, height }: Box) {
  const world = 2 ** FIRST_STREETS;
  const [centerX, centerY] = [(x + width / 2) / world, (y + height / 2) / world];
  const distance =
    Math.min(...settlements.map(([townX, townY]) => Math.hypot(townX - centerX, townY - centerY))) * world;
  if (distance < 0.35) return TOWN;
  return distance < 0.8 ? 8 : 2;
}

/** Between 0 and 1, and always the same for one seed, so that neighbouring tiles agree. */
function random(seed: number) {
  const value = Math.sin(seed * 12.9898 + 78.233) * 43758.5453;
  return value - Math.floor(value);
}
