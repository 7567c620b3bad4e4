import { skinned } from '#kit/skins/skinned';
import { MapButton } from './MapButton';

/** A map of the dice king. */
export class TouWangMapBtn extends skinned(MapButton, 'TouWangTiaoZhanItemSkin') {}
