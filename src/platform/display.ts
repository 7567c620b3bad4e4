/** The display library's classes; every other folder takes them from here. */
import './old-devices';
import 'pixi.js/events';
import 'pixi.js/filters';
import 'pixi.js/graphics';
import 'pixi.js/sprite-nine-slice';

export {
    type BLEND_MODES,
    ColorMatrixFilter,
    Container,
    DOMAdapter,
    type FederatedPointerEvent,
    type FederatedWheelEvent,
    type Filter,
    Graphics,
    GraphicsContext,
    ImageSource,
    NineSliceSprite,
    Rectangle,
    Sprite,
    Texture,
} from 'pixi.js';
