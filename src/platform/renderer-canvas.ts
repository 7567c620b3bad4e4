/** Loaded only where there is no WebGL: old desktop pages, and tests without a browser. */
export { CanvasRenderer } from 'pixi.js';
