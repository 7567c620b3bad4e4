import { cm } from '#core/cm';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { XunBaoGailvRender } from './XunBaoGailvRender';

/** How likely the prizes of a hunt are; it is opened with the activity. */
export class XunbaoGailvPop extends skinned(PopUpBase, 'XunbaoGailvPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_gailv.itemRenderer = XunBaoGailvRender;
    }

    override refr(): void {
        super.refr();
        const groups = Object.values(cm.treasureProbability[Number(this.opd.data)] ?? {});
        this.list_gailv.items = groups.map(group => Object.values(group));
        this.txt_none.visible = groups.length === 0;
    }
}
