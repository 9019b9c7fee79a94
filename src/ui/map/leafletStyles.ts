/** The part of Leaflet's style sheet that the maps need (BSD-2-Clause), and the looks of the credit line. */
export const leafletStyles = `
.leaflet-pane, .leaflet-tile, .leaflet-marker-icon, .leaflet-tile-container, .leaflet-pane > svg, .leaflet-layer {
  position: absolute; left: 0; top: 0;
}
.leaflet-container {
  overflow: hidden; isolation: isolate; direction: ltr; background: #e9eef0;
  -webkit-tap-highlight-color: transparent;
}
.leaflet-container:focus-visible { outline: 3px solid #79D2DE; outline-offset: -3px; }
.leaflet-tile, .leaflet-marker-icon { user-select: none; -webkit-user-drag: none; pointer-events: none; }
.leaflet-tile { visibility: hidden; max-width: none; mix-blend-mode: plus-lighter; }
.leaflet-tile-loaded { visibility: inherit; }
.leaflet-touch-drag.leaflet-touch-zoom { touch-action: none; }
.leaflet-pane { z-index: 400; }
.leaflet-tile-pane { z-index: 200; }
.leaflet-marker-pane { z-index: 600; }
.leaflet-marker-icon svg { width: 100%; height: 100%; }
.leaflet-pane > svg { pointer-events: none; max-width: none; }
.leaflet-bottom { position: absolute; bottom: 0; right: 0; z-index: 800; }
.leaflet-zoom-animated { transform-origin: 0 0; }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
.leaflet-zoom-anim .leaflet-tile, .leaflet-pan-anim .leaflet-tile { transition: none; }
.leaflet-grab { cursor: grab; }
.leaflet-dragging .leaflet-grab { cursor: grabbing; }
.leaflet-control-attribution {
  padding: 1px 6px; font-size: 10px; color: #2a374e; background: rgba(255, 255, 255, 0.8);
}
`;
