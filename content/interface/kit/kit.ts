import type { KitPicture } from '../names';
import type { Draw } from '../paint';
import { buttons } from './buttons';
import { controls } from './controls';
import { hud } from './hud';
import { itemPictures } from './items';
import { surfaces } from './surfaces';

/** How each common picture is drawn. */
export const kit: Record<KitPicture, Draw> = { ...surfaces, ...buttons, ...controls, ...itemPictures, ...hud };
