import { BagEquipRender } from '#ui/slots/BagEquipRender';

/** A thing in a frame of its own. */
export class SanRiHaoLiItemRenderer extends BagEquipRender {
    protected override readonly shape = { frame: 'bg_reward_1', frameSize: [96, 96] } as const;
}
