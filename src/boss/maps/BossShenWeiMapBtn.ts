import { skinned } from '#kit/skins/skinned';
import { MapButton } from './MapButton';

export class BossShenWeiMapBtn extends skinned(MapButton, 'BossShenWeiMapBtnSkin') {}
