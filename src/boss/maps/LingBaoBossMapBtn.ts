import { skinned } from '#kit/skins/skinned';
import { MapButton } from './MapButton';

/** A trial map. */
export class LingBaoBossMapBtn extends skinned(MapButton, 'LingBaoBossMapBtnSkin') {}
