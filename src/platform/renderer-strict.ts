/** Loaded only where the page's rules forbid code made from text: strict pages and mini-game hosts. */
import 'pixi.js/unsafe-eval';
