import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { showPageOver } from './showPageOver';

/** Shows a page to pay on. */
export class QrWebPop extends skinned(PopUpBase, 'QrWebPopSkin') {
    override refr(): void {
        super.refr();
        this.hold(showPageOver((this.opd.data as { url: string }).url, this.group_grou));
    }
}
