/** Without it the app would draw nothing at first, and the page's splash would give way to an empty window. */
export const firstMetrics = {
  frame: { x: 0, y: 0, width: innerWidth, height: innerHeight },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};
