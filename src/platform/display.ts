/** The display library's classes; every other folder takes them from here. */
import './old-devices';
import 'pixi.js/events';
import 'pixi.js/filters';
import 'pixi.js/graphics';
import 'pixi.js/sprite-nine-slice';
import 'pixi.js/sprite-tiling';
import 'pixi.js/text';
import 'pixi.js/text-bitmap';

export {
    AbstractBitmapFont,
    BitmapText,
    type BLEND_MODES,
    BlurFilter,
    Cache,
    CanvasTextMetrics,
    ColorMatrixFilter,
    Container,
    type ContainerChild,
    type DestroyOptions,
    DOMAdapter,
    type FederatedPointerEvent,
    type FederatedWheelEvent,
    type Filter,
    Graphics,
    GraphicsContext,
    ImageSource,
    Matrix,
    NineSliceSprite,
    Point,
    type PointData,
    Rectangle,
    RenderTexture,
    Sprite,
    Text,
    TextStyle,
    type TextStyleOptions,
    Texture,
    TextureSource,
    TilingSprite,
} from 'pixi.js';
