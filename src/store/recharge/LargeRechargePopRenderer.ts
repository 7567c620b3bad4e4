import { RechargePopRenderer } from './RechargePopRenderer';

/** What is sold for money on a page that has only a few. */
export class LargeRechargePopRenderer extends RechargePopRenderer {
    static override readonly skin: string = 'LargeRechargePopRendererSkin';
}
