import { BagEquipRenderBg } from './BagEquipRenderBg';

/** For the destiny of spirit roots. */
export class BagEquipRenderBgTianMing extends BagEquipRenderBg {}
