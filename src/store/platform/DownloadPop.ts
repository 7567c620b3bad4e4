import { programAddress } from '#core/settings';
import { skinned } from '#kit/skins/skinned';
import { host } from '#platform/host';
import { PopUpBase } from '#ui/PopUpBase';

/** Offers the desktop program; opened with the name of a picture, or without. */
export class DownloadPop extends skinned(PopUpBase, 'DownloadPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.download, this.btn_download);
    }

    override refr(): void {
        super.refr();
        const { data } = this.opd;
        this.img_bg.source = typeof data === 'string' && data ? data : 'panel';
        this.btn_download.visible = programAddress() !== '';
        this.txt_none.visible = programAddress() === '';
    }

    private download(): void {
        if (host.openPage(programAddress())) this.closeUI();
    }
}
