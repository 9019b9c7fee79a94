import outlines from './countries.json';

/** Rings of longitude and latitude in turn, by country code. From Natural Earth, which is in the public domain. */
export const countries: Record<string, number[][]> = outlines;

/** The code of the country at a point; none at sea. */
export function countryAt(latitude: number, longitude: number): string | undefined {
  const isInside = (ring: number[]) => {
    let inside = false;
    for (let i = 0, j = ring.length - 2; i < ring.length; j = i, i += 2) {
      const [x1, y1, x2, y2] = [ring[i], ring[i + 1], ring[j], ring[j + 1]];
      if (y1 > latitude !== y2 > latitude && longitude < ((x2 - x1) * (latitude - y1)) / (y2 - y1) + x1)
        inside = !inside;
    }
    return inside;
  };
  // Oman first: some of its towns lie within a neighbour's outline.
  return ['OM', ...Object.keys(countries)].find((code) => countries[code].some(isInside));
}
